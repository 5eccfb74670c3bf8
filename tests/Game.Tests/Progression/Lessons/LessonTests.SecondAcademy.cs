using Encore.Engine;

namespace Encore.Game.Tests;

// The lesson that comes with the second academy, which the end of a stage brings.
public sealed partial class LessonTests
{
    private static VizevazData Second => ZTGameManager.VizevazManager.AcademiesDatas[1];

    /// <param name="left">Where the player quits: at the cards, the contract or the talk that follow.</param>
    /// <param name="isSameRun">Since the lessons. Else their steps are no longer under way.</param>
    [Theory]
    [InlineData("cards", true), InlineData("contract", false), InlineData("talk", true), InlineData("talk", false)]
    public void The_way_to_the_second_academy_that_was_cut_short_is_shown_with_the_next_start(string left, bool isSameRun)
    {
        PlayOnAfterTheLessons(isSameRun);
        var pass = ZTGameManager.ProgressPassManager;
        pass.PassLevel = pass.passLevelDatas.FindIndex(static stage => StageRewards.AcademyOf(stage) is not null);
        pass.FinishProgressStage();
        host.Run(1);
        if (left != "cards") host.Press(Key.Escape);
        host.Run(1);
        while (left == "talk" && Scenes.Find<ZevraSayDialog>() is null)
        {
            host.Press(Key.Escape);
            host.Run(1);
        }
        var newcomer = ZTGameManager.UserIdolsManager.MyIdols[^1].id;
        host.Quit();
        Restart();
        host.Run(4);
        Assert.Equal(Second.id, ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(newcomer)!.vizevazID);

        TakeGifts();
        ActUntil(static () => ZTGameManager.VizevazManager.CurrentVizevazData == Second);
        Assert.Equal(Second.id, ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(newcomer)!.vizevazID);
        host.Run(15);
        host.Quit();
        Restart();
        host.Run(20);
        Assert.False(Scenes.Find<TutorialNewLocationBlock>() is { IsLeading: true });
        host.AssertNoErrors();
    }
}
