using System.Numerics;
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Leads a new player through the academy: one lesson after the other, each a component below this one's object.</summary>
public partial class ZTTutorialController : LessonChain
{
    /// <summary>The dock's tiles that come only with the end of the lessons.</summary>
    internal static ZTButton?[] LaterTiles => Dock is { } dock ? [dock.furniture, dock.idols, dock.dress, dock.checklist, dock.minigame] : [];

    private static BottomLayoutController? Dock => ZTGameManager.MainHud.OrNone()?.bottomLayoutController;

    /// <summary>The lessons by their keys. One that was finished in an earlier run is gone.</summary>
    public Dictionary<TutorialKeys, ZTTutorialBlock> tutorialBlocks = [];

    /// <summary>At least so many coins everybody starts with until the lesson about requests is over.</summary>
    public int CoinsTutorial = 100;
    public ZTTutorialAlertsController? alertsController;

    /// <summary>Where the player's avatar waits until there is a room for it.</summary>
    public SceneObject? avatarSpawnPos;

    /// <summary>Where idols stand who are there from the start.</summary>
    public Vector3[] riroSpawnPos = [new(-0.5f, 2.55f, 0)];

    /// <summary>What the camera looks at until the second room is repaired.</summary>
    public Vector3 tutorialCenterCamera = new(0, 4, 0);

    /// <summary>Raised once, when the lessons are over.</summary>
    public static event Action? OnFinishTutorial;

    public static bool Finished => TutorialManager.Finished(TutorialKeys.End);
    public static bool RequestFinished => TutorialManager.Finished(TutorialKeys.Request);
    public static bool ConcertFinished => TutorialManager.Finished(TutorialKeys.Concert);
    public static bool DecorateFinished => TutorialManager.Finished(TutorialKeys.Decorate);
    public static bool GachaFinished => TutorialManager.Finished(TutorialKeys.Gacha);
    public static bool RepairFinished => TutorialManager.Finished(TutorialKeys.Repair);

    /// <summary>Whether the player may go to the concerts. On a stage no lesson could go on but the one that has led there.</summary>
    public bool AreConcertsOpen
    {
        get;
        internal set
        {
            field = value;
            (Dock?.concert as ConcertAdButon)?.LetRest(!value);
        }
    } = true;

    /// <summary>As <see cref="Finished"/>, asked of the controller itself.</summary>
    public bool AllRequestFinished => Finished;
    public ZTTutorialAlertsController? AlertsController => alertsController;
    public IReadOnlyDictionary<TutorialKeys, ZTTutorialBlock> TutorialBlocks => tutorialBlocks;
    public SceneObject? AvatarSpawnPos => avatarSpawnPos;
    public Vector3[] RiroSpawnPos => riroSpawnPos;

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var lesson in tutorialBlocksList)
        {
            tutorialBlocks.Add(lesson.key, lesson);
            lesson.Init(this);
        }
        AdvancedPreferences.SetBool("TutorialFinished", Finished);
        Log.Info(Finished ? "TutorialFinished? 1" : "TutorialFinished? 0");
    }

    protected override void OnStart()
    {
        if (Finished) return;
        PopupNavigationController.AllowBackButton = false;
        var purse = ZTGameManager.CurrencyController;
        if (!RequestFinished && purse.BalanceOf(CurrencyController.CurrencyType.Coins) < CoinsTutorial)
            SaveManager.SetPersistentVariable(purse.coinsVar, CoinsTutorial);
        if (!RepairFinished) CenterToTutorial();
        TriggerNext();
    }

    /// <summary>The popups' own way back rests during the lessons. Escape still presses a cross that can be pressed.</summary>
    protected override void OnUpdate()
    {
        if (Input.BackPressed && !PopupNavigationController.AllowBackButton && !Finished && Scenes.Find<IOwnsBackKey>() is null)
            Leader.WayOut()?.Target.Get<Button>()?.Click();
    }

    public void CenterToTutorial() => ZTGameManager.CameraController.Center(tutorialCenterCamera);

    /// <summary>Runs at each load of an academy.</summary>
    public void Initialize()
    {
        alertsController?.Initialize();
        WelcomeWithoutLessons();
    }

    protected override void OnAllFinished() => ZTGameManager.RequestManager.ActiveRequests();

    /// <summary>Tells everybody that the academy is the player's own now.</summary>
    public static void RaiseFinished() => OnFinishTutorial?.Invoke();

    /// <summary>Shows or hides what new players do not need yet.</summary>
    public void ShowDock(bool isWhole)
    {
        AreConcertsOpen = isWhole;
        foreach (var tile in LaterTiles) tile?.Object.Active = isWhole;
        ZTGameManager.MainHud.OrNone()?.moreShards?.Active = isWhole;
    }
}
