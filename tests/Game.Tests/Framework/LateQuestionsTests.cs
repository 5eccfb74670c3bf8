/*
 * Starts the whole game at the splash screen for a twelve-year-old, once with the consent question
 * open and once answered. An open question has to wait in the academy with the splash still
 * standing, and both ways must end in the same state.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class LateQuestionsTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_academy_asks_what_the_start_picture_left_for_it(int hasAgreed)
    {
        using var host = new HeadlessHost(EncoreGame.Definition with
        {
            Declare = static () =>
            {
                // The game's own declarations have to come first, because they supply the setup
                // data that the next line changes.
                EncoreGame.Definition.Declare();
                BasicSetupData.Current!.showPopupsInNextScene = true;
            },
        });
        Preferences.SetInt(CCPA.AgeKey, 12);
        Preferences.SetInt(GDPRPopUp.AnswerKey, hasAgreed);
        host.Start("splash");
        host.Run(3, 0.05f);
        Assert.NotNull(ZTGameManager.Instance);
        Assert.Equal(hasAgreed == 0, Scenes.Find("Splash") is not null);
        // Does nothing when the question was answered beforehand and no popup exists.
        Scenes.Find<GDPRPopUp>()?.AcceptAndKill();
        host.Run(1, 0.05f);
        Assert.Null(Scenes.Find("Splash"));
        Assert.Equal(2, Preferences.GetInt("MySessions"));
        Assert.True(EngineAnalytics.LimitUserTracking);
        Assert.Same(Zevra.AudioManager, ZevraManager.GetManager<ToolAudioManager>());
        host.AssertNoErrors();
    }
}
