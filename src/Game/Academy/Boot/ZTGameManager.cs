using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The academy's game manager: boots the academy and hands out its managers.</summary>
public class ZTGameManager : NGameManager
{
    private static ZTGameManager? instance;

    public ZTTutorialController? ztTutorialController;
    public CameraController? cameraController;
    public UserIdolsManager? userIdolsManager;
    public RiroDatabaseManager? riroDatabaseManager;
    public ConsumablesDatabaseManager? consumablesDatabaseManager;
    public FurnitureDatabaseManager? furnitureDatabaseManager;
    public DressingDatabaseManager? dressingDatabaseManager;
    public MainHudController? mainHudController;
    public ZevraFlowchart? flowchart;
    public RequestManager? requestManager;
    public RoomsManager? roomsManager;
    public ConcertManager? concertManager;
    public CurrencyController? currencyController;
    public BFD_Manager? BFDmanager;
    public BalanceManager? balanceManager;
    public SessionManager? sessionManager;
    public ParticlesManager? particlesManager;
    public DecorationManager? decorationManager;
    public QuestManager? questManager;
    public ProgressPassManager? progressPassManager;
    public Canvas? mainCanvas;
    public GachalDatabaseManager? gachaDatabaseManager;
    public VizevazManager? vizevazManager;
    public AdTappersManager? adTappersManager;
    public DailyRewardsManager? dailyRewardManager;
    public AdCharactersManager? adCharactersManager;
    public SeasonsManager? seasonsManager;
    public StarterPackManager? starterPackManager;
    public WorldInputManager? worldInputManager;
    public SceneObject? currentActivity;
    public bool testingMode;
    public bool roadToFameMode;

    /// <summary>The manager of the loaded scenes, or null outside the academy.</summary>
    public static new ZTGameManager? Instance
    {
        get
        {
            if (!instance.IsAlive()) instance = Scenes.Find<ZTGameManager>();
            return instance;
        }
    }

    // Callers live inside the academy, where the manager and what it names exist.
    public static CameraController CameraController => Found(ref Instance!.cameraController);
    public static MainHudController MainHud => Found(ref Instance!.mainHudController);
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
    public static WorldInputManager WorldInputManager => Instance!.worldInputManager!;
    public static StarterPackManager StarterPackManager => Instance!.starterPackManager!;
    public static bool TestingMode => Instance!.testingMode;
    public static bool EasyRoadToFameMode => Instance!.roadToFameMode;

    private static T Found<T>(ref T? held) where T : Component
    {
        if (!held.IsAlive()) held = Scenes.Find<T>();
        return held!;
    }

    public void InitializeManagers() { }

    public void InitializeMainManagers() { }

    public void PlayMusic() { }

    public void SetTestingMode() => testingMode = true;

    public void SetEasyRoadToFameMode() => roadToFameMode = true;
}
