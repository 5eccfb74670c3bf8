using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class EndPanelTests : ShowRun
{
    private readonly PopupEndConcert panel;

    public EndPanelTests()
    {
        EnterClub();
        var coins = Put(ConcertTapperRewards.Coins);
        coins.SetBaseReward(10);
        Pop(coins);
        Game.FinishGame();
        panel = Game.EndPopup;
        // These were still meant for the crowd.
        for (var i = 0; i < 11; i++)
        {
            Host.Run(0.3f);
            Host.Click(panel.ExitButton.Object);
        }
        Assert.True(panel.ExitButton.Interactable);
    }

    [Fact]
    public void Whoever_never_stops_tapping_leaves_too()
    {
        for (var i = 0; i < 3 && panel.ExitButton.Interactable; i++)
        {
            Host.Run(0.4f);
            Host.Click(panel.ExitButton.Object);
        }
        Host.WaitForHome();
    }

    [Fact]
    public void The_most_that_a_strong_line_up_collects_stays_on_its_field()
    {
        panel.ShowWinnings(new(1234, 12, 128), withPresent: true);
        Host.Run(0.1f);
        var row = panel.wonCoins.Object.Parent!.Parent!;
        Assert.InRange(ScreenPoints.AreaOf(panel.wonFame.Object).Right, 0, ScreenPoints.AreaOf(row).Right);
    }

    [Fact]
    public void A_video_adds_its_share_once()
    {
        Host.Run(0.8f);
        Assert.Equal("+10", panel.wonCoins.Text);
        Assert.StartsWith("+2 ", panel.textReward.Text, StringComparison.Ordinal);
        Host.Click(panel.AdButton.Object);
        Host.LeaveCommercial();
        Assert.Equal((10, true), (ConcertManager.WinningsOf(Club).Coins, panel.ExitButton.Interactable));

        Host.Click(panel.AdButton.Object);
        Host.WatchCommercial();
        panel.WatchAd(new PlacementReward("", "", 0), true);
        Game.GetRewards();
        Assert.Equal(12, ConcertManager.WinningsOf(Club).Coins);
        Host.WaitForHome();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_may_leave_without(bool byKey)
    {
        Host.Run(0.8f);
        for (var i = 0; i < 2; i++)
        {
            if (byKey) Host.Press(Key.Escape);
            else Host.Click(panel.ExitButton.Object);
        }
        Assert.Equal(10, ConcertManager.WinningsOf(Club).Coins);
        Host.WaitForHome();
        Host.AssertNoErrors();
    }
}
