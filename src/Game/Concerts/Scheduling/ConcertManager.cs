using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The academy's concerts: starts them, knows when they are over, and pays.</summary>
public partial class ConcertManager : Component
{
    /// <summary>Nobody visits or speaks up in the academy meanwhile.</summary>
    public static bool isOnConcert;

    /// <summary>Venues rest after a start.</summary>
    public bool useCoolDown = true;

    /// <summary>Every venue; numbers of venues count in this order.</summary>
    public List<ConcertData> concertDatas = [];

    /// <summary>The venue of the first lesson.</summary>
    public ConcertData? tutorialConcert;
    public ConcertSettings concertSettings = new();

    /// <summary>Names of the songs that sound while a concert runs.</summary>
    public List<string> concertSongs = ["Loop_Concert_Test", "Song_Sparkle", "Song_Neon", "Song_Comet"];

    /// <summary>The button in the dock pays what is ready, instead of showing the list first.</summary>
    public bool claimConcertsShortcut = true;
    public ConcertState concertsState;

    /// <summary>The venue that is being started, visited or paid.</summary>
    public ConcertData? currentConcert;

    /// <summary>Runs once, at the next start of a line-up or the next reward.</summary>
    public Action? OnUseConcert;

    private bool canShow = true;

    /// <summary>What the button in the dock shows.</summary>
    public enum ConcertState
    {
        None = 0,
        Running = 1,
        ReadyToClaim = 2,
    }

    public class ConcertSettings
    {
        public int FansPerFame = 3, BaseHearts = 10;

        /// <summary>Idols that the player must have before concerts run by themselves.</summary>
        public int IdolsToAutoConcert = 1;

        /// <summary>The share of the reward that an unwatched stage pays, as far as the preview tells.</summary>
        public float PercentRewardAutoConcert = 1;
    }

    public bool CanShow => canShow;
    public bool UserCooldown => useCoolDown;
    public bool IsOnConcert => isOnConcert;
    public bool ReturnToShow => returnToShow;
    public List<ConcertData> ConcertDatas => concertDatas;
    public ConcertData? TutorialConcert => tutorialConcert;
    public ConcertData? CurrentConcert => currentConcert;
    public ConcertSettings ConcertSetting => concertSettings;
    public ConcertState ConcertsState => concertsState;
    public bool CanUseAutoConcert => ZTGameManager.UserIdolsManager.MyIdols.Count >= concertSettings.IdolsToAutoConcert;

    /// <summary>Who goes on stage: an entry for each place, null for an empty one. Set it before <see cref="LoadShow"/>.</summary>
    public IReadOnlyList<RiroInventoryItemData?> RiroOrders { get; set; } = [];

    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    private static MainHudController Hud => ZTGameManager.MainHud;

    protected override void OnCreate() => Scenes.SceneLoaded += OnSceneLoaded;

    protected override void OnDestroy()
    {
        isOnConcert = false;
        Scenes.SceneLoaded -= OnSceneLoaded;
    }

    protected override void OnStart() => StartRoutine(Begin());

    /// <summary>The venue whose turn it is: the next one after each concert, as far as they are open.</summary>
    public ConcertData? GetCurrentConcert()
    {
        if (concertDatas.Count == 0) return null;
        if (!concertDatas[CurrentConcertIndex].IsUnlocked) CurrentConcertIndex = 0;
        return concertDatas[CurrentConcertIndex];
    }

    public void SetSelectedIndex(ConcertData concert) => currentConcert = concert;

    public void ConcertFinished()
    {
        var next = CurrentConcertIndex + 1;
        CurrentConcertIndex = next < concertDatas.Count && concertDatas[next].IsUnlocked ? next : 0;
    }

    private void RaiseUse()
    {
        var waiting = OnUseConcert;
        OnUseConcert = null;
        waiting?.Invoke();
    }
}
