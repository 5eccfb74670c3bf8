/*
 * Connects the framework to the engine in one call. Declare hands over save variables, assets made
 * in code, callbacks for the first loaded scene, an empty scene and the sound hook, mostly as
 * delegates that run later.
 */
using Encore.Engine;
using Encore.Game.VedudovivorManager;

namespace Encore.Game;

/// <summary>The framework's resources that are made in code, and what it does when the first scene stands.</summary>
internal static class FrameworkResources
{
    public static void Declare()
    {
        SaveVariables.Declare();
        Assets.Declare(OldSave.TablePath, OldSave.MakeTable);
        // Passed as a method and not called here, so this line does not load the inventory
        // database.
        SaveVariables.AddContent(InventoryItemStoredDataInitializator.Variables);
        Scenes.OnFirstLoad(SaveManager.Initialize);
        Scenes.OnFirstLoad(InventoryItemStoredDataInitializator.Initialize);
        Scenes.OnFirstLoad(DisableAnalyticsOnStartup.OnRuntimeMethodLoad);
        // Gives the basic setup asset a second path.
        Assets.Declare(GameNameData.AssetPath, static () => Assets.Load<BasicSetupData>(BasicSetupData.AssetPath));
        Scenes.Define(new SceneDefinition(SaveReplacement.EmptyScene, -1, static () => []));
        Assets.Declare(ZevraObjects.FlyingIconPath, ZevraObjects.DeclareFlyingIcon);
        Assets.Declare<ScreenMaterial>(TransitionController.MaterialPath, () => new StarWipe());
        // The audio manager is looked up at each call, so a sound requested while there is none is
        // dropped.
        Control.PlaySound = static name => Zevra.AudioManager?.PlaySFXByName(name);
    }
}
