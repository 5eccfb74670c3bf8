using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// Callers live inside the academy, where the manager and what it names exist.
public partial class ZTGameManager
{
    /// <summary>The manager of the loaded scenes, or null outside the academy.</summary>
    public static new ZTGameManager? Instance => Scenes.Find(ref instance);

    // These two come with scenes that are loaded and left, so a lost one is looked for.
    public static CameraController CameraController => Scenes.Find(ref Instance!.cameraController)!;
    public static MainHudController MainHud => Scenes.Find(ref Instance!.mainHudController)!;

    public static ZTTutorialController ZTTutorialController => Instance!.ztTutorialController!;
    public static UserIdolsManager UserIdolsManager => Instance!.userIdolsManager!;
    public static RiroDatabaseManager RiroDatabaseManager => Instance!.riroDatabaseManager!;
    public static ConsumablesDatabaseManager ConsumablesDatabaseManager => Instance!.consumablesDatabaseManager!;
    public static FurnitureDatabaseManager FurnitureDatabaseManager => Instance!.furnitureDatabaseManager!;
    public static DressingDatabaseManager DressingDatabaseManager => Instance!.dressingDatabaseManager!;
    public static RequestManager RequestManager => Instance!.requestManager!;
    public static RoomsManager RoomsManager => Instance!.roomsManager!;
    public static ConcertManager ConcertManager => Instance!.concertManager!;
    public static CurrencyController CurrencyController => Instance!.currencyController!;
    public static BFD_Manager BFDManager => Instance!.BFDmanager!;
    public static BalanceManager BalanceManager => Instance!.balanceManager!;
    public static SessionManager SessionManager => Instance!.sessionManager!;
    public static ParticlesManager ParticlesManager => Instance!.particlesManager!;
    public static DecorationManager DecorationManager => Instance!.decorationManager!;
    public static QuestManager QuestManager => Instance!.questManager!;
    public static ProgressPassManager ProgressPassManager => Instance!.progressPassManager!;
    public static Canvas MainCanvas => Instance!.mainCanvas!;
    public static GachalDatabaseManager GachalDatabaseManager => Instance!.gachaDatabaseManager!;
    public static VizevazManager VizevazManager => Instance!.vizevazManager!;
    public static AdTappersManager AdTappersManager => Instance!.adTappersManager!;
    public static DailyRewardsManager DailyRewardManager => Instance!.dailyRewardManager!;
    public static AdCharactersManager AdCharactersManager => Instance!.adCharactersManager!;
    public static SeasonsManager SeasonsManager => Instance!.seasonsManager!;
    public static StarterPackManager StarterPackManager => Instance!.starterPackManager!;
    public static WorldInputManager WorldInputManager => Instance!.worldInputManager!;
    public static bool TestingMode => testingMode;
    public static bool EasyRoadToFameMode => roadToFameMode;
}
