using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

public sealed class ResultVideoTests : GameRun
{
    [Fact]
    public void The_button_on_the_results_plays_a_video_that_pays_the_coins_again()
    {
        ScreenTable.EnterAcademy(Host);
        ScreenTable.All.Single(static screen => screen.Name == "Rhythm game").Open(Host);
        var (game, purse) = (TapBeat.MinigameManager.Instance!, ZTGameManager.CurrencyController);
        var before = purse.Coins;
        game.BeatController.ResetTrack();
        for (var i = 0; i < 60; i++) game.InvokePerfectHit();
        game.OpenResultsPopup();
        Host.Run(4);
        var paid = purse.Coins - before;
        Assert.True(paid > 0);

        Host.Click(Scenes.Find<MinigameResultsPopup>()!.Object.FindDeep("Double")!);
        Host.WatchCommercial();
        Assert.Equal(before + 2 * paid, purse.Coins);
        Assert.Equal(Localization.GetFormat("Rhythm_Doubled", 2 * paid), Toast.Showing);
        Host.AssertNoErrors();
    }
}
