using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Leads to all managers of the hall. It lives as long as its scene; those of the academy are behind <see cref="TheAcademy"/>.</summary>
public class ZTGameManager : Component
{
    private static ZTGameManager? instance;

    public GameBalance? gameBalance;
    public UserDataController? userData;
    public CurrencyController? currencyController;
    public StoresManager? storesManager;
    public SessionManager? sessionManager;
    public ConcertManager? concertManager;
    public RequestDatabase? requestDatabase;
    public BonusTimeLoveUI? bonusTimeLoveUI;
    public MainHudController? mainHudController;
    public IdolsDatabaseManager? idolsDatabase;
    public GachalDatabaseManager? gachalDatabase;
    public IdolsManager? idolsManager;
    public ZTTutorialController? ztTutorialController;
    public ParticlesManager? particlesManager;
    public AdsController? adsController;
    public PermanentUpgradesManager? upgradesManager;
    public TransitionController? transitionController;

    /// <summary>Raised once in each visit. Who still listens when the hall is left is forgotten.</summary>
    public static event Action? onLoadedStage;

    /// <summary>Null outside the hall.</summary>
    public static ZTGameManager? Instance => instance.OrNone();

    /// <summary>The venue stands and its stores are set up.</summary>
    public static bool IsAllDataLoaded { get; private set; }

    /// <summary>Whether the hall buys and collects by itself.</summary>
    public static bool IdleMode => false;

    public static GameBalance GameBalance => instance!.gameBalance!;
    public static UserDataController UserData => instance!.userData!;
    public static CurrencyController CurrencyController => instance!.currencyController!;
    public static StoresManager StoresManager => instance!.storesManager!;
    public static SessionManager SessionManager => instance!.sessionManager!;
    public static ConcertManager ConcertManager => instance!.concertManager!;
    public static RequestDatabase RequestDatabase => instance!.requestDatabase!;
    public static BonusTimeLoveUI BonusTimeLoveUI => instance!.bonusTimeLoveUI!;
    public static MainHudController MainHudController => instance!.mainHudController!;
    public static IdolsDatabaseManager IdolsDatabase => instance!.idolsDatabase!;
    public static GachalDatabaseManager GachalDatabase => instance!.gachalDatabase!;
    public static IdolsManager IdolsManager => instance!.idolsManager!;
    public static ZTTutorialController ZTTutorialController => instance!.ztTutorialController!;
    public static ParticlesManager ParticlesManager => instance!.particlesManager!;
    public static AdsController AdsController => instance!.adsController!;
    public static PermanentUpgradesManager UpgradesManager => instance!.upgradesManager!;
    public static TransitionController TransitionController => instance!.transitionController!;

    protected override void OnCreate()
    {
        instance = this;
        IsAllDataLoaded = false;
        UserData.Initialize();
        CurrencyController.Initialize();
    }

    // The accessors still answer, so that the others can take their leave in any order.
    protected override void OnDestroy()
    {
        if (instance != this) return;
        IsAllDataLoaded = false;
        onLoadedStage = null;
    }

    public virtual void AllDataLoaded()
    {
        IsAllDataLoaded = true;
        onLoadedStage?.Invoke();
    }
}
