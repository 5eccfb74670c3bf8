/*
 * Checks the reveal of a pull, which passes the things by first and then brings the idol. The
 * tests drive it by time, by clicks on the screen and by its skip and end buttons, and read Ended
 * to learn whether it has finished. A pull with an idol waits for ButtonHooray, while one with
 * things alone ends by itself. The waits are sums of the phases, so a change to the length of a
 * phase has to be carried over here.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class PullRevealTests : RevealRun
{
    /// <summary>
    /// Seconds. Enters is counted from the end of the half second that the curtain takes.
    /// </summary>
    private const float Enters = 6, Leaves = 0.6f;

    private BFD_GatchaRiro Reveal => Game.BFDmanager!.BFD_GatchaRiro!;

    private static List<InventoryItemData> Foods => [.. Assets.Load<InventoryData>("Inventory/Foods").items.Take(3)];

    private void Open(List<InventoryItemData>? things = null) => Reveal.OpenBFD(Lulu, things, End, buttonSkip: true);

    [Fact]
    public void Things_pass_one_after_the_other_and_faster_if_the_player_wants()
    {
        Reveal.OpenBFD(null, Foods, End, buttonSkip: true);
        // Half a second each for the curtain, the way in and the way out; then a way to the middle and two seconds for each thing.
        Host.Run(1.5f + 3 * 2.2f - 0.2f);
        // 1.5 + 6.6 - 0.2 = 7.9 seconds have passed, just short of the end. The next 1.0 second
        // carries the clock over it.
        Assert.Equal(0, Ended);
        Host.Run(0.4f + Leaves);
        Assert.Equal((1, false), (Ended, Reveal.container.Active));

        Reveal.OpenBFD(null, Foods, End, buttonSkip: true);
        Host.Run(1.3f);
        // A click cuts short the stay of the thing in the middle, so the second show is over
        // within 1.3 + 1.5 + 1.2 = 4 seconds instead of about 8.
        for (var i = 0; i < 3; i++)
        {
            Host.Click(new Vector2(960, 900));
            Host.Run(0.5f);
        }
        Host.Run(0.6f + Leaves);
        Assert.Equal(2, Ended);
    }

    [Fact]
    public void The_curtain_hides_the_idol_of_every_pull_until_its_turn()
    {
        // The second pull uses the same reveal object, so it fails if the drape isn't put back to
        // full width after the first.
        for (var pull = 0; pull < 2; pull++)
        {
            Open(Foods);
            Host.Run(1);
            Assert.Equal(1, Reveal.container.Find("Left/Drape")!.Scale.X);
            Host.Run(20);
            Host.Click(Reveal.ButtonHooray);
            Host.Run(Leaves);
        }
        Assert.Equal(2, Ended);
    }

    [Fact]
    public void The_academy_never_shines_through_between_the_things_and_the_idol()
    {
        Open(Foods);
        Host.Run(1);
        var show = Reveal.container.Get<CanvasGroup>()!;
        // The condition must stay unmet for the whole 12 seconds, which cover the change from the
        // things to the idol.
        Assert.False(Host.RunUntil(() => show.Alpha < 1, 12));
    }

    [Fact]
    public void Skipping_the_things_leads_to_the_idol_and_skipping_again_to_the_end()
    {
        Open(Foods);
        Host.Run(1.3f);
        Host.Click(Reveal.ButtonSkip);
        Host.Run(2);
        Assert.True(Reveal.newTag.Active);
        Assert.False(Reveal.dupesObject.Active);
        Host.Click(Reveal.ButtonSkip);
        Host.Run(10);
        // The second skip jumps to the final state but doesn't close the reveal; even 10 seconds
        // later it waits for ButtonHooray.
        Assert.Equal((0, false), (Ended, Reveal.ButtonSkip.Active));
        Host.Click(Reveal.ButtonHooray);
        Host.Run(Leaves);
        Assert.Equal(1, Ended);
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_copy_may_lift_the_idol_to_a_new_level()
    {
        (Lulu.level, Lulu.duplicates, Lulu.trainingLevel) = (2, Lulu.GetDupesRequired() + 1, 9);
        // Read before Open, because the pull raises the level and with it the coins. The reveal
        // must show this old value beside the new one.
        var coins = Lulu.GetCoins();
        Open();
        Host.Run(0.5f + Enters + 3);
        Assert.True(Lulu.level > 2);
        Assert.True(Reveal.LevelUpBFD.Active);
        Assert.Equal((coins.ToString(), Lulu.GetCoins().ToString()), (Reveal.coinsPrev[1].Text, Reveal.coinsNew.Text));
        Host.Run(2.5f);
        Host.Click(Reveal.ButtonHooray);
        Host.Run(Leaves);
        Assert.Equal(1, Ended);
    }

    [Fact]
    public void A_video_brings_another_copy_and_a_photo_card_before_the_end()
    {
        Entry("Lulu").SetAmount(1);
        Videos.Exist = true;
        Open();
        Host.Run(0.5f + Enters + 0.2f);
        Host.Click(Reveal.ButtonHooray);
        Host.Run(0.6f);
        Host.Click(Scenes.Find<Popup_DoubleRiro>()!.AdButton.Object);
        Host.Run(0.1f);
        // The copy and the photo card are given as soon as the video is over, while the reveal is
        // still up. End comes only after the x2 part.
        Assert.Equal((1, true, 0), (Lulu.duplicates, Reveal.x2BFD.Active, Ended));
        Assert.Single(Lulu.photocardsUnlocked);
        Host.Run(4 + Leaves);
        Assert.Equal(1, Ended);
    }
}
