using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>A run of the game's own declarations on an empty stage. Derive a test class from it.</summary>
public abstract class GameRun : IDisposable
{
    protected GameRun()
    {
        Host = new HeadlessHost(EncoreGame.Definition with
        {
            Declare = () =>
            {
                TutorialManager.TeachesNewPlayers = HasLessons;
                EncoreGame.Definition.Declare();
                Scenes.Define(new SceneDefinition("stage", -2, () => []));
                Declare();
            },
        });
        Host.Start("stage");
        // Somebody who has been here before: the academy need not ask who it is.
        SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, """{"position":{"x":-1,"y":1.8,"z":10},"myName":"Robin"}""");
        // Nor does the first gift open over what is tested.
        SaveManager.SetPersistentVariable(SaveVariables.DaysRewarded, 1);
    }

    protected HeadlessHost Host { get; }

    /// <summary>Whether the player is shown around. Otherwise the lessons are over.</summary>
    protected virtual bool HasLessons => false;

    public virtual void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Declares what the test needs besides the game's own content. Runs before the constructor; fields are ready.</summary>
    protected virtual void Declare()
    {
    }

    protected static void AddToScene(params IEnumerable<Component> components)
    {
        var stage = new SceneObject("Stage");
        foreach (var component in components) stage.Add(component);
        Scenes.Current.Add(stage);
    }
}
