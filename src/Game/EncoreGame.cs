using Encore.Engine;

namespace Encore.Game;

/// <summary>What the game consists of.</summary>
public static class EncoreGame
{
    public static GameDefinition Definition { get; } = new()
    {
        Title = "Encore Academy",
        SaveFolder = "EncoreAcademy",
        Icon = "art/ui/icon",
        Cover = "art/ui/splash-hall",
        Declare = Declare,
        WordRefusal = SaveMessages.Refuse,
        Code = typeof(EncoreGame).Assembly,
    };

    private static void Declare()
    {
        SaveCulture.Install();
        Label.Translate = static key => Localization.Get(key);
        Preferences.Tell = SaveMessages.Tell;
        FrameworkResources.Declare();
        NarrativeResources.Declare();
        ShellResources.Declare();
        WorldLayers.Declare();
        WorldResources.Declare();
        AcademyPeople.Declare();
        AcademyResources.Declare();
        ConcertResources.Declare();
        DadaZererazo.IdleResources.Declare();
        ProgressionResources.Declare();
        StoreResources.Declare();
        OnlineResources.Declare();
        MonetisationResources.Declare();
        DeveloperResources.Declare();
        StartScenes.Define(ServiceSettings.Current.startScene);
    }
}
