using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

/// <summary>The cheats of the academy. Without one they say so and do nothing.</summary>
[CheatClass("93F37494-DA6B-4816-99D6-4C5703B7CA78", "Ingame Cheats")]
public sealed class ZTCheats : CheatDefinition
{
    /// <summary>An idol's number plus this is its number in the inventory.</summary>
    private const int IdolNumbers = 300000;

    private static UserIdolsManager Idols => ZTGameManager.UserIdolsManager;

    [CheatMethod("A02B4F53-28FB-4045-B8E6-C6FEE2C51D88", "EXP Reward")]
    public static void AddExperience(int integer) => Add(CurrencyType.Exp, integer);

    [CheatMethod("65141D15-09AC-4E9F-B105-5D529A556918", "Coins Reward")]
    public static void AddCoins(int integer) => Add(CurrencyType.Coins, integer);

    [CheatMethod("A1CCB841-C8C6-483A-A244-E712F855C47A", "Shards Reward")]
    public static void AddShards(int integer) => Add(CurrencyType.Cash, integer);

    [CheatMethod("1174123A-F1FE-406E-8D6D-CD08B1AF3F18", "Season currency Reward")]
    public static void AddSeasonCurrency(int integer) => Add(CurrencyType.Season, integer);

    [CheatMethod("8D72EEC7-AF14-4F17-98C3-92F3A7C2245D", "Give Season Set from 1 - 12")]
    public static void GiveSeasonSet(int integer) => InAcademy(() =>
    {
        if (ZTGameManager.SeasonsManager.decoPackCalendar.ElementAtOrDefault(integer - 1) is not { decoPacks: [var pack, ..] }) return;
        List<InventoryItemData> items = [.. pack.furnitureUnlockeables, .. pack.dressUnlockeables.Select(static dress => dress.inventoryItemData!)];
        GiveOneOfEach(items);
        // The reveal would play behind the panel.
        Zevra.PopUp?.CloseAll();
        ZTGameManager.BFDManager.BFD_Items?.OpenBFD(items, null, null);
    });

    [CheatMethod("3B09EEBD-60EF-4705-B475-92786CECAB36", "Set Season from 0 - 11")]
    public static void SetSeason(int integer) => WithAcademy(() => ZTGameManager.SeasonsManager.SetCurrentMonth(integer));

    [CheatMethod("570DBECC-B1C8-4BEB-BDD5-17076B9347A2", "Ruzu Reward from 1 - 18")]
    public static void AddRiro(int integer) => InAcademy(() =>
    {
        Log.Info("Add idol " + Numbers.Plain(integer));
        Zevra.PopUp?.CloseAll();
        UnlockRiroBFD(integer);
    });

    [CheatMethod("F4C5B8F4-FF19-4E82-92EA-41079DE62F35", "Get all idols")]
    public static void UnlockAllIdols() => InAcademy(static () =>
    {
        foreach (var idol in AllIdols().OrderBy(static idol => idol.id)) UnlockRiroID(idol.id - IdolNumbers);
    });

    [CheatMethod("A22AC95B-0B72-4CE3-95AF-34AD7BE4198A", "Removes every item from all rooms back to inventory")]
    public static void ResetRooms() => InAcademy(DecorationManager.ResetRoomsInHouse);

    [CheatMethod("3F0F0A5C-9688-43CE-94D7-71E61B085573", "Gives all foods")]
    public static void AddFood() => WithAcademy(static () => GiveOneOfEach(ZTGameManager.ConsumablesDatabaseManager.consumablesStore.GetAllInventoryItems()));

    [CheatMethod("9b016418-28f2-4b42-ab19-7e54a19ee280", "Generate new Requests")]
    public static void NewRequest() => InAcademy(static () =>
    {
        ZTGameManager.RequestManager.ReloadRequest();
        Idols.ToggleIdols(true);
    });

    [CheatMethod("efbf71e1-0fc0-416a-ba1a-47d4862f012c", "Set Gacha Uses to 0")]
    public static void ResetGachaUses() => WithAcademy(static () =>
    {
        foreach (var banner in ZTGameManager.GachalDatabaseManager.gachaSaveData.gachas) banner.GachaUses = 0;
        ZTGameManager.GachalDatabaseManager.SaveGacha();
    });

    [CheatMethod("66564344-d773-4a74-85b9-f45bb8f902a8", "Change Current Gacha Pack")]
    public static void RotateGacha() => WithAcademy(static () => ZTGameManager.GachalDatabaseManager.RotateGacha());

    [CheatMethod("88ff6e02-34aa-4e49-8a00-4d1c38f232da", "LevelUp")]
    public static void UnlockLevel() => WithAcademy(static () => ZTGameManager.CurrencyController.Experience = ZTGameManager.CurrencyController.CurrentExpPerFame);

    [CheatMethod("471adbdf-fad9-4d58-a094-984defb029eb", "Reset Default Material to Floors and Walls")]
    public static void ResetFloorAndWalls() => InAcademy(DecorationManager.ResetFloorAndWalls);

    [CheatMethod("de81514e-22fe-4dbb-ae39-a907c904b4e8", "Unlock All Academies")]
    public static void UnlockAllAcademies() => WithAcademy(static () =>
    {
        foreach (var academy in ZTGameManager.VizevazManager.academiesDatas) ZTGameManager.VizevazManager.UnlockVizevaz(academy);
    });

    [CheatMethod("93e6402f-a5d2-449d-87d4-108b3aff077d", "Reset Idols to try recover in academy")]
    public static void ResetIdols() => InAcademy(static () => Idols.RestoreIdolsCheat());

    [CheatMethod("3135beca-7bff-49b7-a2d1-2a3b1c0aaa62", "Give one Random Ruzu")]
    public static void UnlockRandomRiro() => InAcademy(static () => Idols.UnlockRiroList(AllIdols()));

    [CheatMethod("dec2c134-9fc8-49b2-bde7-a775eaafe4d8", "Unlock All Furniture")]
    public static void UnlockAllFurniture() => WithAcademy(static () => GiveOneOfEach(TradingManager.GetStore("003_AllFurnitureStore")!.GetAllInventoryItems()));

    [CheatMethod("a25e9c28-5388-4768-bdee-617e3b6aa85f", "Unlock All Dressing")]
    public static void UnlockAllDressing() => WithAcademy(static () => GiveOneOfEach(TradingManager.GetStore("028_AllDressingStore")!.GetAllInventoryItems()));

    [CheatMethod("4422409e-3161-47c3-afa2-2139298eeb25", "Reduce timers")]
    public static void SetTestingMode() => WithAcademy(static () => ZTGameManager.Instance!.SetTestingMode());

    [CheatMethod("a668f2c7-5ab2-4658-98ec-81bd7f7a4aca", "Testing Road To Fame")]
    public static void EasyRoadToFameMode() => WithAcademy(static () => ZTGameManager.Instance!.SetEasyRoadToFameMode());

    [CheatMethod("1a31f7b7-74ea-47ee-a18e-fcd020609396", "Trigger Rate Us")]
    public static void TriggerRateUs() => WithAcademy(static () => Zevra.RateMe?.AskForReviewNow());

    [CheatMethod("eff7c097-852b-4d02-a104-8453bca08368", "Give StarterPack")]
    public static void GiveStarterPack() => InAcademy(static () =>
    {
        Zevra.PopUp?.CloseAll();
        ZTGameManager.StarterPackManager.TryFullBuy();
    });

    /// <summary>A new idol joins the academy, one who is there gains a duplicate. Null for a number without an idol.</summary>
    public static RiroData? UnlockRiroID(int ID) =>
        ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(IdolNumbers + ID) is { } entry ? Idols.UnlockRiroList([entry]) : null;

    public static void UnlockRiroBFD(int ID)
    {
        if (UnlockRiroID(ID) is { } idol) ZTGameManager.BFDManager.Introduce(idol, idol.duplicates == 0 ? null : static () => Log.Info("End contract"));
    }

    private static void Add(CurrencyType type, int amount) => WithAcademy(() => ZTGameManager.CurrencyController.AddTo(type, amount, 0, 0, SortingLayers.WorldUI));

    private static List<RiroInventoryItemData> AllIdols() => [.. ZTGameManager.RiroDatabaseManager.idolsStore.GetAllInventoryItems().OfType<RiroInventoryItemData>()];

    private static void GiveOneOfEach(List<InventoryItemData> items)
    {
        foreach (var item in items) item.ChangeAmount(1);
    }

    /// <summary>For what needs only the academy's managers, which travel along to concerts.</summary>
    private static void WithAcademy(Action cheat) => Run(ZTGameManager.Instance is not null, cheat);

    /// <summary>For what needs its rooms and its HUD too.</summary>
    private static void InAcademy(Action cheat) => Run(ZTGameManager.Instance is not null && Scenes.Current.Name == AcademyScene.Name, cheat);

    private static void Run(bool isPossible, Action cheat)
    {
        const string Why = "This cheat works only in the academy.";
        if (isPossible)
        {
            cheat();
            return;
        }
        Toast.Show("warning", Why);
        CheatsManager.TriggerResultNotification(Why);
    }
}
