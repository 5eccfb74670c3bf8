/*
 * Checks how long toasts and other short-lived notices stay, by running the host's time and
 * reading what is showing. One test queues toasts behind each other; the other takes the focus
 * from the window and gives it back.
 */
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

public sealed class ToastTests : GameRun
{
    [Fact]
    public void A_toast_hurries_for_the_next_and_the_last_has_all_its_time()
    {
        Toast.Show("info", "First", Toast.Long);
        // First has had 3 s when two more are queued, so it must give way within the next half
        // second, although it was asked to stay long.
        Host.Run(3);
        Toast.Show("info", "Second");
        Toast.Show("info", "Third");

        Host.Run(0.5f);
        Assert.Equal("Second", Toast.Showing);
        Host.Run(1.5f);
        Assert.Equal("Third", Toast.Showing);
        Host.Run(2);
        Assert.Equal("Third", Toast.Showing);
        Host.Run(1.5f);
        Assert.Null(Toast.Showing);
    }

    [Fact]
    public void Nothing_that_leaves_by_itself_does_so_while_the_player_is_at_another_window()
    {
        ScreenTable.EnterAcademy(Host);
        Toast.Show("info", "First");
        ZTGameManager.MainHud.PopUpInfo.Tell("Station_PopClocks");
        ZTGameManager.BFDManager.BFD_Mailbox!.Play(static () => { });
        Host.Run(1);
        Host.Focused = false;
        // Twenty seconds without focus must not count; the six seconds after it returns are enough
        // for all three to go.
        Host.Run(20);
        Assert.Equal("First True True", Seen());
        Host.Focused = true;
        Host.Run(6);
        // An absent toast is null and prints as nothing, hence the leading space.
        Assert.Equal(" False False", Seen());

        static string Seen() => $"{Toast.Showing} {ZTGameManager.MainHud.PopUpInfo.isEnabled} {ZTGameManager.BFDManager.BFD_Mailbox!.Object.Active}";
    }
}
