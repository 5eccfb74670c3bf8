using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What the buttons do. Whatever leads somewhere else closes the menu.
public partial class RiroOptionsController
{
    /// <summary>Key of the note that all stations are taken.</summary>
    public string Info_NoStation = "Care_NoStation";

    private static MainHudController Hud => ZTGameManager.MainHud;
    private static RequestManager Requests => ZTGameManager.RequestManager;

    public void OpenRiroStats()
    {
        if (Requests.requestOpen || RiroInteractionController is not { } idol) return;
        Leave();
        idol.OpenRiroStats();
    }

    public void OpenWorkStation()
    {
        if (!Requests.requestOpen && GoToStation(StationType.Work)) Leave();
    }

    public void OpenTrainStation()
    {
        if (!IsSomebodyCaredFor && GoToStation(StationType.Training)) Leave();
    }

    public void OpenDressingMenu()
    {
        if (IsSomebodyCaredFor || RiroInteractionController?.RiroData is not { } idol) return;
        Leave();
        Hud.OpenRiroDressingPopup(idol);
    }

    public void OpenDressingMenuAvatar()
    {
        Leave();
        Hud.OpenAvatarDressingPopUp();
    }

    public void RotateRiro() => Object.GetInParents<CharacterActivityController>()?.CycleCharacterOrientation();

    /// <summary>The place is the right one.</summary>
    public void StayHere() => Leave();

    /// <summary>Sends the idol out of the academy, if it has nothing to do.</summary>
    public void StoreIdole()
    {
        if (RiroInteractionController is not { } idol) return;
        Leave();
        ZTGameManager.UserIdolsManager.SwitchRiroInHome(idol.RiroID, inHome: false, force: false, menu: true);
        ZTGameManager.UserIdolsManager.UpdateIdolsInHome(isConcert: false);
    }

    /// <summary>Feeds the idol, or sells food first if the player has none.</summary>
    public void OpenStore()
    {
        if (ZTGameManager.ConsumablesDatabaseManager.HasFood)
        {
            Log.Info("Player has consumables");
            OpenQuickDisplayConsumables();
            return;
        }
        Leave();
        if (Hud.CallModalPopupWithName<StorePopup>("Store_popup") is not { } store) return;
        store.SwitchToFood();
        RequestEndCaller.TabOf<StoreConsumables>(store)?.onBuy = () => RequestEndCaller.LeaveFor(store, OpenQuickDisplayConsumables);
    }

    public void OpenQuickDisplayConsumables()
    {
        if (RiroInteractionController is not { } idol) return;
        Leave();
        Hud.CallModalPopupWithName<PopUpQuickDisplayItems>("PopUp_QuickDisplayItems")?.Init(idol);
        Log.Info("Open normal feed");
        Hud.BottomLayoutController.HideExtraOptions();
    }

    /// <summary>Sends the idol to the nearest free station of a kind.</summary>
    /// <returns>Whether it goes, or begins anew where it is.</returns>
    public bool GoToStation(StationType type)
    {
        OnMoveToStation?.Invoke();
        if (RiroInteractionController is not { isJumping: false } idol) return false;
        // First: nobody needs a station who has nothing left to learn.
        if (type == StationType.Training && !idol.CanTrain()) return false;
        if (idol.RiroActivityController is { } activity && activity.CurrentFurniture.OrNone()?.Type == type)
        {
            activity.RestCurrentFurniture();
            Log.Info("HasCurrentFurntiure");
            return true;
        }
        if (FindNearest(station => station.Type == type) is not { } free)
        {
            Hud.PopUpInfo.Tell(NoteFor(type == StationType.Training ? "Care_NoTraining" : Info_NoStation, piece => piece.InteracctionType == type));
            Log.Info("SHOW POPUPINFO");
            return false;
        }
        idol.MoveToFurniture(free);
        return true;
    }

    /// <summary>Sends the idol to the nearest free piece of plain furniture for an activity, or lets it go on where it is.</summary>
    public InteractionFurniture? MoveToFurniture(ActivityTag tag)
    {
        if (RiroInteractionController is not { } idol) return null;
        if (idol.RiroActivityController is { } activity && activity.CurrentFurniture.OrNone() is { Type: StationType.None } own && own.Offers(tag))
        {
            activity.RestCurrentFurniture();
            return own;
        }
        if (FindNearest(piece => piece.Type == StationType.None && piece.Offers(tag)) is not { } free) return null;
        idol.MoveToFurniture(free);
        Log.Info("Selected furniture " + free.Name);
        return free;
    }

    /// <summary>The note for a player who has no free piece of a kind: whoever has one put away need not buy another.</summary>
    internal static string NoteFor(string missing, Func<PlaceableDecorationItemData, bool> isOfKind) =>
        DecorationItemsDatabase.GetAllItemsOfType<PlaceableDecorationItemData>().Exists(piece => isOfKind(piece) && DecorationItem.LeftOf(piece) > 0)
            ? "Care_PutAway" : missing;

    /// <summary>After the lesson about requests, the talk with an idol comes before anything else.</summary>
    private static bool IsSomebodyCaredFor => Requests.requestOpen && ZTTutorialController.RequestFinished;

    /// <summary>Gives up the player's attention, so that menus close and bubbles come back.</summary>
    private static void Leave() => ZTGameManager.WorldInputManager.Unfocus();

    private InteractionFurniture? FindNearest(Func<InteractionFurniture, bool> fits)
    {
        var from = Object.WorldPosition;
        return Scenes.FindAll<InteractionFurniture>()
            .Where(piece => piece.IsAvailable && fits(piece))
            .MinBy(piece => Vector3.Distance(piece.Object.WorldPosition, from));
    }
}
