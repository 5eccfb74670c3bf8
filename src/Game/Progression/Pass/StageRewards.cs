using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The items that a stage of the pass brings. With a new academy comes somebody to live there.</summary>
public sealed class StageRewards
{
    private readonly VizevazData? academy;

    public StageRewards(ProgressPassLevelData stage)
    {
        Items = [.. ItemsOf(stage).Distinct()];
        academy = AcademyOf(stage);
        if (academy is null || Items.Exists(static item => item is RiroInventoryItemData)) return;
        if (ZTGameManager.RiroDatabaseManager.GetRandomRiroUnlocked()?.GetInventoryItem() is not { } idol) return;
        Items.Add(idol);
        IsIdolRandom = true;
    }

    public List<InventoryItemData> Items { get; }

    /// <summary>The idol was drawn, not chosen by the stage.</summary>
    public bool IsIdolRandom { get; }

    /// <summary>Came with the idol, whom the player had already.</summary>
    internal (int Index, bool IsKnown)? PhotoCard { get; private set; }

    public static IEnumerable<InventoryItemData> ItemsOf(ProgressPassLevelData stage) =>
        stage.ItemsReward.Select(Find).OfType<InventoryItemData>();

    internal static void ComplainAboutUnknown(ProgressPassLevelData stage)
    {
        var place = "data/" + ((DataAsset)stage).Path;
        foreach (var title in stage.QuestsToAssign.Where(static title => QuestDatabase.GetQuestByName(title) is null)) Log.Error($"{place}: questsToAssign: there is no task \"{title}\"");
        foreach (var id in stage.ItemsReward.Where(static id => Find(id) is null)) Log.Error($"{place}: itemsReward: there is no item \"{id}\"");
    }

    public static VizevazData? AcademyOf(ProgressPassLevelData stage)
    {
        var items = ItemsOf(stage).ToList();
        return items.Count == 0 ? null : ZTGameManager.VizevazManager.AcademiesDatas.LastOrDefault(a => a.vizevazInventory is { } ticket && items.Contains(ticket));
    }

    private static InventoryItemData? Find(string id) =>
        int.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? InventoryDatabase.GetItemByID(number) : null;

    /// <summary>Makes the items the player's.</summary>
    public void Grant()
    {
        foreach (var item in Items)
        {
            Log.Info(string.Create(SaveCulture.Instance, $"Give Reward {item.id}"));
            Add(item);
            if (item is GachaInventoryData banner) ZTGameManager.GachalDatabaseManager.FindGachaPack(banner.GachaData);
            if (item is DecoPackInventoryData pack)
                foreach (var store in pack.furnitureSetToUnlock) ZTGameManager.FurnitureDatabaseManager.AddNewsetsItems(store.GetAllProducts());
            if (item is not RiroInventoryItemData idol) continue;
            var roster = ZTGameManager.UserIdolsManager;
            var owned = academy is null ? roster.UnlockRiroByInventory(idol) : roster.UnlockRiroNewVizevaz(idol, academy.id);
            if (owned is { duplicates: > 0 }) PhotoCard = BFD_Manager.GivePhotoCard(owned);
        }
    }

    /// <summary>Adds one, up to the item's limit. Idols are more than an amount: they come by the roster.</summary>
    public static void Add(InventoryItemData item)
    {
        if (item is not RiroInventoryItemData && item.GetAmount() < item.topAmount) item.ChangeAmount(1);
    }
}
