using Encore.Engine;
using Encore.Game.Tests.World;

namespace Encore.Game.Tests;

/// <summary>A house with a desk, a bed and seats in its first room, and one idol who has nothing to do.</summary>
public abstract class StationRun : HouseRun
{
    protected StationRun()
    {
        Game.adTappersManager = AdTappersManager.Declare();
        Game.mainHudController!.popUpInfo = new PopUpInfoController { tmpro = Note };
        Game.mainHudController.bottomLayoutController = new BottomLayoutController();
        // This HUD cannot tell when there is time for news.
        SaveManager.SetPersistentVariable(SaveVariables.ClocksExplained, true);
        AddToScene(Game.adTappersManager, Note, Game.mainHudController.popUpInfo, Game.mainHudController.bottomLayoutController);
        Pia = Own("Pia");
        Pia.MoveAtVizevaz(true, Home.id);
        Roster.InstantiateUserIdols();
        Host.Run(0.1f);
    }

    protected Label Note { get; } = new();
    protected RiroData Pia { get; }

    /// <summary>What shows Pia now: herself, or her stay at a station.</summary>
    protected RiroInteractionController Seen => Roster.UserIdolsGameObjects[Pia.id].Get<RiroInteractionController>()!;
    protected InteractionTimer Timer => Seen.Timer!;

    protected static InteractionFurniture Find(string name) =>
        Scenes.FindAll<InteractionFurniture>().First(station => station.PlaceableDeco!.ItemData!.Name == name);

    protected static InteractionFurniture Put(EditableRoom room, DecorationItemData item, int x, int y, PlaceableDecorationItemController.Orientation facing = default)
    {
        var corner = room.Grid.CornerOf(new Cell(x, y));
        room.LoadPlaceables([new PlaceableData { id = item.id, position = new(corner.X, corner.Y), orientation = (int)facing }]);
        return room.Object.GetAllInChildren<InteractionFurniture>()[^1];
    }

    /// <summary>Sends Pia to work by her menu, and waits until she sits at the desk.</summary>
    protected void SendToWork()
    {
        Assert.True(Seen.OptionsController!.GoToStation(StationType.Work));
        Assert.True(Host.RunUntil(() => Timer is { IsOnTimer: true }, 3));
    }
}
