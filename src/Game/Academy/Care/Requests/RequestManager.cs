using Encore.Engine;

namespace Encore.Game;

/// <summary>Makes, keeps and saves the idols' care requests. All of them are drawn anew every few minutes.</summary>
public partial class RequestManager : Component
{
    /// <summary>Seconds after a bubble was opened in which no new wishes are drawn: the player may be about to tap the next.</summary>
    public const double OpeningPause = 2;

    public string requestsVar = SaveVariables.Requests;
    public string nextRequestReload = SaveVariables.NextRequestReload;

    /// <summary>Keys of the notes that say what is missing.</summary>
    public string infoStationTrain = "Care_NoStation", infoChairAvailable = "Care_NoSeat", infoBedAvailable = "Care_NoBed",
        infoBathtubAvailable = "Care_NoBath";

    public float minutesRefresh = 5;

    /// <summary>The most requests that one idol gets at once.</summary>
    public int maxRequests = 2;

    /// <summary>
    /// How many requests there are for how many owned idols, and one more on top; the last row that is reached counts. From three
    /// idols on, two always wish for nothing: they have time to talk, and bring the rooms to life.
    /// </summary>
    public LimitRequest[] limitRequestsPerIdols = [new(1, 0), new(4, 1), new(5, 2), new(6, 3), new(7, 4), new(9, 6), new(12, 8)];

    /// <summary>Lets one idol hold a seventh request.</summary>
    public bool UseTraning;

    /// <summary>An idol that is ready for its next level asks for that.</summary>
    public bool UseLevelUp = true;

    /// <summary>Every idol's requests, in the order in which they were made. Bubbles hold the same records: never copy one.</summary>
    public List<Request> currentRequest = [];

    /// <summary>What the current draw may still make; one more than that is allowed.</summary>
    public int leftRequests;
    public int totalIdols, totalRequests;

    /// <summary>Raised by station timers when one opens and when one finishes.</summary>
    public Action? OnStartTime, OnEndTime;

    private RequestList cacheRequests = new();

    /// <summary>The list is in memory: nothing that is saved is newer.</summary>
    private bool isLoaded;
    private Routine? starting, refreshing, talk;

    /// <summary>The saved record.</summary>
    public class RequestList
    {
        public List<Request> requests = [];
    }

    public readonly record struct LimitRequest(int Idols, int Request);

    public DateTime NextRequestReload
    {
        get => SavedDate.Read(nextRequestReload, Period);
        set => SaveManager.SetPersistentVariable(nextRequestReload, value);
    }

    public string SavedRequests
    {
        get => SaveManager.GetPersistentVariable(requestsVar, "")!;
        set => SaveManager.SetPersistentVariable(requestsVar, value);
    }

    public bool IsRequestOpening => Time.Now - RiroIdleRequest.lastTimeOpen <= OpeningPause;

    /// <summary>An idol talks with the player about its request: others wait.</summary>
    public bool requestOpen => talk is { IsRunning: true };
    public bool ResquestOpen => requestOpen;
    public float RequestRefresh => minutesRefresh;
    public int MaxRequests => maxRequests;
    public string InfoStationTrain => infoStationTrain;
    public string InfoChairAvailable => infoChairAvailable;
    public string InfoBedAvailable => infoBedAvailable;
    public string InfoBathtubAvailable => infoBathtubAvailable;

    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    /// <summary>
    /// A talk goes on while its bubble opens, and then for as long as a speech box or a screen shows. So whatever cuts it keeps nobody waiting.
    /// </summary>
    public void ToggleRequestOpen(bool value, Routine? opening = null)
    {
        talk?.Stop();
        if (value) talk = StartRoutine(Talk(opening));
    }

    private static IEnumerator<Wait> Talk(Routine? opening)
    {
        if (opening is not null) yield return opening;
        yield return Wait.While(static () => IsCaring);
    }

    protected override void OnEnable()
    {
        Scenes.SceneLoaded += OnSceneLoaded;
        OnSceneLoaded(null);
    }

    /// <summary>Before another save comes in, the academy is put to rest and a scene loads that is none of its business.</summary>
    protected override void OnDisable() => Scenes.SceneLoaded -= OnSceneLoaded;

    private void OnSceneLoaded(Scene? scene)
    {
        starting?.Stop();
        starting = StartRoutine(Init());
    }

    private void Save()
    {
        cacheRequests.requests = currentRequest;
        SavedRequests = PlainRecord.Write(cacheRequests);
    }

    private void Load()
    {
        if (isLoaded) return;
        isLoaded = true;
        Log.Info("LOAD REQUESTS");
        if (SavedRequests.Length == 0 || !PlainRecord.TryRead(SavedRequests, out cacheRequests))
        {
            WaitToReload();
            return;
        }
        currentRequest = cacheRequests.requests;
        Log.Info("FINISH LOAD REQUEST");
    }
}
