/*
 * Checks that the framework's managers are registered and set up once, that singletons stay
 * single, and that late changes still reach the written save. Small private components play the
 * other parts of a game: one is a singleton, the other changes the save at the very moment the
 * player leaves.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class LocatorTests : GameRun
{
    [Fact]
    public void Both_registries_set_a_manager_up_once()
    {
        var setUps = 0;
        ToolAudioManager.OnAudioManagerInitialized = () => setUps++;
        Scenes.Define(new SceneDefinition("framework", -3, ZevraObjects.Declare));
        Scenes.Load("framework");
        Host.Run(0.5f);
        Assert.Equal(1, setUps);
        // Both registries have to hand out the same object, or sound settings made through one
        // would be missing in the other.
        Assert.Same(Zevra.AudioManager, ZevraManager.GetManager<ToolAudioManager>());
        Assert.NotNull(ZevraManager.GetManager<ToolAnalitycsManager>());
        Host.AssertNoErrors();
    }

    [Fact]
    public void What_others_save_as_the_player_leaves_is_written_too()
    {
        AddToScene(new Zevra());
        // Added behind Zevra, so that the save has to be written after the handlers of other
        // components too, and not just with what was set before.
        AddToScene(new LastWord());
        Host.Step();
        Host.Focused = false;
        Assert.Contains("without focus", SaveManager.CollectionPlayerPref);
        Host.Paused = true;
        Assert.Contains("paused", SaveManager.CollectionPlayerPref);
        Host.Quit();
        Assert.Contains("goodbye", SaveManager.CollectionPlayerPref);
    }

    [Fact]
    public void A_singleton_is_made_on_demand_and_a_second_one_removes_itself()
    {
        var first = OneOfAKind.Instance;
        var second = new OneOfAKind();
        AddToScene(second);
        // A singleton made on demand gets this fixed name and not that of its class.
        Assert.Equal("Controller", first.Name);
        Assert.False(second.IsAlive());
        Assert.Same(first, OneOfAKind.Instance);
    }

    private sealed class OneOfAKind : Singleton<OneOfAKind>;

    /// <summary>
    /// Each event sets the same variable to a text of its own, so the written save tells which
    /// event it reached.
    /// </summary>
    private sealed class LastWord : Component
    {
        protected override void OnFocus(bool focused) => SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, "without focus");

        protected override void OnPause(bool paused) => SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, "paused");

        protected override void OnQuit() => SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, "goodbye");
    }
}
