using Encore.Engine;
using Encore.Game.Tests.World;

namespace Encore.Game.Tests;

/// <summary>The store in a window, for a player with 1000 coins.</summary>
public abstract class StoreRun : WorldRun
{
    protected StoreRun()
    {
        Game.dressingDatabaseManager = new() { datasDefault = AcademyWardrobe.FirstItems };
        Roster.usePlayerAvatar = true;
        Game.mainHudController!.popUpInfo = new PopUpInfoController { tmpro = Note };
        Game.mainHudController.bottomLayoutController = new BottomLayoutController { dress = Tile("Dress"), furniture = Tile("Decorate") };
        AddToScene(Game.dressingDatabaseManager, Game.mainHudController.popUpInfo, Note, new TimersManager(), Game.mainHudController.bottomLayoutController);
        Purse.Coins = 1000;
        Zevra.Instance!.adsManager = Videos;
    }

    protected Label Note { get; } = new();
    protected Videos Videos { get; } = new();
    protected CurrencyController Purse => Game.currencyController!;

    protected static StorePopup Store => Scenes.Find<StorePopup>()!;

    protected static StoreConsumables Food => Store.Get<StoreConsumables>()!;
    protected static StoreFurniture Furniture => Store.Get<StoreFurniture>()!;
    protected static StoreDress Clothes => Store.dressingStore.Get<StoreDress>()!;

    protected static List<StoreCard> CardsOf(StoreTab tab) => tab.ContentItems.GetAllInChildren<StoreCard>();

    protected static List<int> ProductsOf(StoreTab tab) => CardsOf(tab).ConvertAll(static card => card.product!.inventoryId);

    /// <summary>What tasks know of the player's purchases.</summary>
    protected int Counted(Quest kind) => Game.questManager!.GetTrackedQuest(kind).allTimeProgress;

    private static ZTButton Tile(string name)
    {
        var alert = new SceneObject("Alert") { Active = false };
        Scenes.Current.Add(new SceneObject(name) { Components = { new Button(), new ZTButton { alert = alert }.As(out var tile) }, Children = { alert } });
        return tile;
    }

    protected void Open(Action? page = null)
    {
        (page ?? Game.mainHudController!.OpenStorePopup)();
        Host.Run(0.8f);
    }

    protected void Close()
    {
        Store.ClosePopUp();
        Host.Run(0.5f);
    }

    protected void Click(Button button)
    {
        Host.Click(button.Object);
        Host.Run(0.1f);
    }
}

/// <summary>Videos that have ended before anybody has seen them.</summary>
public sealed class Videos : ToolAdsManager
{
    public bool Exist { get; set; }
    public bool AreSeenToTheEnd { get; set; } = true;
    public List<string> Shown { get; } = [];

    /// <summary>What happens while one runs.</summary>
    public Action? Meanwhile { get; set; }

    public override bool IsAdAvaible() => Exist;

    public override void ShowVideoAd(Action<PlacementReward, bool>? callback, string placementName)
    {
        Shown.Add(placementName);
        Meanwhile?.Invoke();
        callback?.Invoke(new PlacementReward(placementName, "", 0), AreSeenToTheEnd);
    }
}
