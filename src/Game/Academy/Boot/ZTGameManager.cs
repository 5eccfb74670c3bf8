using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>
/// The academy's one game manager: it boots the academy when the scene is made and hands out its managers. It outlives
/// scene loads, with everything on and below its object.
/// </summary>
public partial class ZTGameManager : NGameManager
{
    private const string MainTheme = "Loop_MainTheme_Test";
    private const string CameraPreset = "Vizevaz";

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

    /// <summary>The root that <see cref="ChangeActivity"/> made, or none.</summary>
    public SceneObject? currentActivity;

    /// <summary>Switched on by cheats for the rest of the run, also for an academy that is loaded anew.</summary>
    private static bool testingMode, roadToFameMode;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this)
        {
            Object.Remove();
            return;
        }
        Object.SurviveSceneLoads();
        // The cover comes before any manager starts; on a first run the lessons lead instead.
        if (TutorialManager.Finished(TutorialKeys.Start)) StartRoutine(WaitToLoad());
        InitializeManagers();
        if (Localization.Instance.MissedLanguage is { } missed) Toast.Show("language", Localization.GetFormat("Settings_NoFont", missed), 2 * Toast.Long);
        // The start picture stays over the academy until the questions that it left are answered.
        if (Scenes.Find<LoadSplashPopupsController>() is { } questions) StartRoutine(questions.WaitToShowPopups());
    }

    /// <summary>The first half of the boot; also runs when the academy is loaded again after a concert.</summary>
    public void InitializeManagers()
    {
        Delay(PlayMusic, 0.1f);
        VizevazManager.Initilize();
        Log.Info("vizevazManager.CurrentVizevazID " + VizevazManager.CurrentVizevazID);
        LoadSceneByID(VizevazManager.CurrentVizevazID);
        InitializeMainManagers();
    }

    /// <summary>The second half; also runs after a change of academy and after the rhythm game.</summary>
    public void InitializeMainManagers()
    {
        cameraController = Scenes.Find<CameraController>();
        cameraController?.Initialize(CameraPreset);
        RoomsManager.Initialize();
        UserIdolsManager.Initialize();
        ZTTutorialController.Initialize();
        Scenes.Find(ref adTappersManager)?.Initialize();
    }

    /// <summary>Behind the academy's own cover a story scene changes without another one.</summary>
    public override void LoadSceneByID(int id)
    {
        if (NSceneManager.CurrentScene is not null && MainHud.Transition.IsTransitioning) NSceneManager.ChangeToSceneWithoutTransition(id, null, focusActivity: true);
        else base.LoadSceneByID(id);
    }

    /// <summary>Covers the screen until the academy can be seen whole.</summary>
    private IEnumerator<Wait> WaitToLoad()
    {
        MainHud.OpenTransition();
        yield return Wait.EndOfFrame;
        if (ZTTutorialController.Finished) yield return Wait.Until(AreRoomsFurnished);
        yield return Wait.EndOfFrame;
        MainHud.DoTransition(true);
    }

    /// <summary>The house has rooms, and all of them their furniture.</summary>
    internal static bool AreRoomsFurnished()
    {
        var rooms = DecorationManager.RoomsInHouse;
        if (rooms.Count == 0) return false;
        foreach (var room in rooms)
            if (!room.FurnitureLoaded) return false;
        return true;
    }

    public void PlayMusic() => Zevra.AudioManager?.EnsureMusic(MainTheme);

    /// <summary>Replaces the scene root that the last call made.</summary>
    public void ChangeActivity(int i)
    {
        var template = NActivityDatabase.Instance!.GetSceneById(i)!.sceneRootObjects[0];
        currentActivity?.Remove();
        currentActivity = template.Instantiate();
    }

    /// <summary>Shows a rewarded video that grants nothing.</summary>
    public void TapAdButton() => Zevra.Ads?.ShowVideoAd(static (_, completed) =>
    {
        if (completed) Log.Info("Ad showed");
    }, "");

    /// <summary>Concerts end early and a speed-up takes off a minute, until the program ends.</summary>
    public void SetTestingMode() => testingMode = true;

    public void SetEasyRoadToFameMode() => roadToFameMode = true;
}
