using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;

namespace Encore.Benchmarks;

/// <summary>An academy in the middle of the game: a house full of idols with their wishes, one of them at work.</summary>
internal static class Household
{
    public const string Door = "door";

    private static readonly string[] Names = ["Mimi", "Zuri", "Dante", "Vivienne", "Noel", "Lulu"];

    /// <summary>The game for somebody who has learned it, with an empty scene to begin in.</summary>
    public static GameDefinition Game { get; } = EncoreGame.Definition with
    {
        Declare = static () =>
        {
            TutorialManager.TeachesNewPlayers = false;
            EncoreGame.Definition.Declare();
            Scenes.Define(new SceneDefinition(Door, -2, static () => []));
        },
    };

    /// <summary>Says who plays, so that the academy need not ask, and has no first gift to bring.</summary>
    public static void Introduce()
    {
        SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, """{"position":{"x":-1,"y":1.8,"z":10},"myName":"Robin"}""");
        SaveManager.SetPersistentVariable(SaveVariables.DaysRewarded, 1);
    }

    public static IEnumerable<Wait> MoveIn()
    {
        Introduce();
        Scenes.Load("main");
        yield return Wait.Seconds(3);
        var academy = ZTGameManager.VizevazManager.CurrentVizevazData;
        academy.initialRiroLimit += Names.Length;
        var roster = ZTGameManager.UserIdolsManager;
        foreach (var name in Names)
            roster.userIdolsData.AddRiro(Assets.Load<RiroInventoryItemData>("Inventory/Idols/" + name)).MoveAtVizevaz(true, academy.id);
        roster.InstantiateUserIdols();
        yield return Wait.Seconds(3);
        roster.UserIdolsGameObjects.Values.First().Get<RiroInteractionController>()!.OptionsController!.GoToStation(StationType.Work);
        yield return Wait.Seconds(10);
        foreach (var wait in CloseAll()) yield return wait;
    }

    /// <summary>Closes what is open, gifts of the day for example.</summary>
    public static IEnumerable<Wait> CloseAll()
    {
        while (Zevra.PopUp!.IsAnyPopupOpen())
        {
            Zevra.PopUp.PopNavigationItem();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Moves in and opens a screen.</summary>
    public static Action<HeadlessHost> With(Action<MainHudController> open) => host =>
    {
        Script.Of(MoveIn())(host);
        open(ZTGameManager.MainHud);
        host.Run(2);
    };
}
