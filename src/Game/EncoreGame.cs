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
        Declare = Declare,
    };

    private static void Declare()
    {
        Scenes.Define(new SceneDefinition("splash", 0, SplashScene.Declare));
    }
}
