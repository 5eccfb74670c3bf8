using Encore.Engine;

namespace Encore.Game;

// How idols come to the player. One that is owned already becomes a duplicate.
public partial class UserIdolsManager
{
    /// <summary>Draws one of the listed idols.</summary>
    public RiroData? UnlockRiroList(List<RiroInventoryItemData> list) => Welcome(Catalogue.UnlockInListRiro(list));

    public RiroData? UnlockRiroByInventory(RiroInventoryItemData entry) => Welcome(Catalogue.UnlockIdolbyData(entry));

    /// <summary>The idol moves into an academy that is not shown now.</summary>
    public RiroData? UnlockRiroNewVizevaz(RiroInventoryItemData entry, string vizevazId) =>
        Take(Catalogue.UnlockIdolbyData(entry), countsBeforeLesson: false, idol =>
        {
            idol.MoveAtVizevaz(true, vizevazId);
            Announce(idol);
        });

    /// <summary>A second copy as a reward. Before the lesson about new idols has ended there is only one.</summary>
    public RiroData? UnlockRiroByData(RiroInventoryItemData entry, bool save)
    {
        if (!ZTTutorialController.GachaFinished && GetUserRiroDataByInventoryID(entry.id) is { duplicates: > 0 } rewarded) return rewarded;
        return Take(Catalogue.UnlockIdolbyData(entry), countsBeforeLesson: true, idol =>
        {
            if (MyIdols.Count >= LimitIdols || userIdolsGameObjects.ContainsKey(idol.id)) return;
            idol.MoveAtHome(true);
            Register(idol, InstantiateSingleRiro(idol, ForceNormal: false, place: true));
        }, save);
    }

    public void UnlockRiro() => Take(Catalogue.UnlockRandomRiro(), countsBeforeLesson: true, idol =>
    {
        if (MyIdols.Count > LimitIdols) return;
        idol.MoveAtHome(true);
        var spawned = InstantiateSingleRiro(idol, ForceNormal: false, place: false);
        spawned?.Get<CharacterDragingController>()?.PlaceOnAvailableCell(random: false);
        Register(idol, spawned);
    });

    private RiroData? Welcome(ProductObject? product) => Take(product, countsBeforeLesson: false, idol =>
    {
        FindPlace(idol);
        Announce(idol);
    });

    /// <summary>Takes an idol from the store.</summary>
    /// <param name="product">What was drawn, or none.</param>
    /// <param name="countsBeforeLesson">Owned idols become duplicates even before the lesson about new idols has ended.</param>
    /// <param name="settle">Finds a home for an idol that is new.</param>
    /// <param name="save">Whether the roster is saved at the end.</param>
    private RiroData? Take(ProductObject? product, bool countsBeforeLesson, Action<RiroData> settle, bool save = true)
    {
        if (product?.GetInventoryItem() is not RiroInventoryItemData entry) return null;
        var idol = GetUserRiroDataByInventoryID(entry.id);
        var isOwned = entry.IsUnlocked();
        if (isOwned && idol is not null && (countsBeforeLesson || ZTTutorialController.GachaFinished))
        {
            idol.SetDuplicate(idol.duplicates + 1);
        }
        // What is owned but has no record was paid for before.
        else if (isOwned && idol is null || Catalogue.IdolsStore.buyProduct(product, 1))
        {
            idol = userIdolsData.AddRiro(entry);
            settle(idol);
        }
        else
        {
            Log.Error("Error buying idol");
            idol = null;
        }
        if (save) SaveProgress();
        return idol;
    }

    /// <summary>A new idol lives here, else in another academy with room, else it waits outside.</summary>
    private void FindPlace(RiroData idol)
    {
        var current = ZTGameManager.VizevazManager.CurrentVizevazData;
        if (current.PlacesLeft > 0)
        {
            idol.MoveAtVizevaz(true, current.id);
            Register(idol, InstantiateSingleRiro(idol, ForceNormal: false, place: true));
            return;
        }
        if (AssingVizevaz(idol, menu: false))
        {
            Log.Info("CAN SET VIZEVAZ SUCESSFUL");
            return;
        }

        Log.Info("CAN NOT SET VIZEVAZ TRY TO MOVE OUTSIDE");
        if (GetRiroOutside() is { } other)
        {
            other.MoveOutside(false);
            DestroyRiro(other.id);
        }
        WaitOutside(idol);
        if (!ZTTutorialController.Finished || Scenes.Find<GatchaStore>(includeInactive: true) is not { } gacha) return;
        gacha.onGacha = () =>
        {
            if (userIdolsGameObjects.GetValueOrDefault(idol.id).OrNone() is { } waiting) ZTGameManager.CameraController.Center(waiting.WorldPosition);
            TellFull(seconds: 7);
            ZTGameManager.RoomsManager.ShowRoom(isFull: true);
        };
    }

    private void Announce(RiroData idol)
    {
        if (ZTTutorialController.Finished) ZTGameManager.QuestManager.OverrideQuestProgress(Quest.IdolsUnlocked, MyIdols.Count);
        ZTAnalytics.Send("Riro_Unlock", new() { ["Ruzu"] = idol.Entry!.Name });
    }
}
