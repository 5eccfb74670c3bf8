using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class AcademySplashTests : GameRun
{
    private readonly SceneObject consent = new("Consent") { Active = false };
    private readonly SceneObject age = new("Age") { Active = false };
    private readonly CanvasGroup picture = new();

    protected override void Declare() => Scenes.Define(new SceneDefinition("game", 77, () => [new SceneObject("Game")]));

    private void Begin(double utcOffset)
    {
        Host.UtcOffset = TimeSpan.FromHours(utcOffset);
        Scenes.Current.Add(consent);
        Scenes.Current.Add(age);
        AddToScene(picture, new ZTSplashScreenController { GDPR = consent, ageGate = age, gameSplashImage = picture, sceneToLoad = 77 });
        Host.Run(1);
    }

    private static bool IsGameThere => Scenes.Find("Game") is not null;

    [Theory]
    [InlineData(3, true)]
    [InlineData(-2.5, true)]
    [InlineData(-3, false)]
    [InlineData(5.5, false)]
    public void A_new_player_is_asked_first_for_consent_then_for_the_age(double utcOffset, bool isEuropean)
    {
        Begin(utcOffset);
        Assert.Equal(isEuropean, consent.Active);
        Assert.Equal(isEuropean ? "EU" : "WW", SaveManager.GetPersistentVariable(SaveVariables.UserType, ""));
        consent.Active = false;
        Host.Run(2);
        Assert.True(age.Active);
        Assert.False(IsGameThere);
        age.Active = false;
        Host.Run(2);
        Assert.True(IsGameThere);
        Assert.True(picture.Alpha <= 0);
        Assert.Null(Scenes.Find<ZTSplashScreenController>());
    }

    [Fact]
    public void Whoever_has_answered_gets_into_the_game_at_once()
    {
        new GDPRPopUp().AcceptAndKill();
        SaveManager.SetPersistentVariable(SaveVariables.PlayerAge, 14);
        Begin(1);
        Host.Run(0.5f);
        Assert.True(IsGameThere);
        Assert.False(consent.Active || age.Active);
        Assert.True(CCPA.isMinor());
    }
}
