using Encore.Engine;

namespace Encore.Game;

// Who gets which requests.
public partial class RequestManager
{
    private static readonly RequestTypes[] Needs = [RequestTypes.Food, RequestTypes.Sleep, RequestTypes.Rest, RequestTypes.Clean];
    private static readonly RequestTypes[] Rising = [RequestTypes.Envolve];

    /// <summary>Spreads what the draw may make over the idols, in random order.</summary>
    public void GenerateIdolsRequests()
    {
        Log.Info("GenNewRequest");
        var idols = Roster.MyIdols.ToList();
        idols.Shuffle();
        Log.Info($"MY RANDOM IDOLS ARE {string.Join(", ", idols.Select(static i => i.id))}");
        totalIdols = idols.Count;
        BringUpStory();
        idols.RemoveAll(HasStory);
        foreach (var idol in idols)
        {
            if (leftRequests < 1) break;
            // Somebody gets a second one only while enough is left for all others.
            var spare = Math.Min(leftRequests - totalIdols, maxRequests + 1);
            for (var count = Chance.Range(1, Math.Max(spare, 2)); count > 0; count--) CreateRequest(idol.id);
        }
        Save();
    }

    /// <summary>A story that the player has missed comes up again, one at a time.</summary>
    private void BringUpStory()
    {
        var here = IdolsHere;
        if (here.Exists(HasStory)) return;
        here.Shuffle();
        if (here.Find(static idol => idol.Entry!.HasStory && LoveStories.NextOf(idol) is not null) is { } idol)
            currentRequest.Add(new Request { Type = RequestTypes.Story, CharacterID = idol.id });
    }

    private static List<RiroData> IdolsHere => ZTGameManager.VizevazManager.CurrentVizevazData.MyIdolsVizevaz;

    private bool HasStory(RiroData idol) => currentRequest.Exists(r => r.CharacterID == idol.id && IsUntold(r));

    private static bool IsUntold(Request request) => request is { Type: RequestTypes.Story, isCompleted: false };

    /// <summary>One more wish of an idol that it does not have yet. The caller saves.</summary>
    public void CreateRequest(int riroID)
    {
        var held = currentRequest.FindAll(r => r.CharacterID == riroID);
        var rises = UseLevelUp && Roster.GetUserRiroDataByInventoryID(riroID)?.CanLevelUp() == true;
        var wishes = (rises ? Rising : Needs).Where(type => !held.Exists(r => r.Type == type)).ToList();
        if (held.Count >= (UseTraning ? 7 : 6) || wishes.Count == 0)
        {
            Log.Info("USE ALL REQUEST");
            return;
        }
        var wish = Chance.Pick(wishes);
        Log.Info("Request generated");
        leftRequests--;
        var name = ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(riroID)?.Name ?? "";
        Log.Info($"REQUEST RECIVED to {name} type {wish}");
        ZTAnalytics.Send("Request_Received", new() { ["Ruzu"] = name, ["RequestType"] = wish.ToString() });
        currentRequest.Add(new Request { Type = wish, CharacterID = riroID });
    }

    /// <summary>Replaces everything that an idol wishes for, but no story that waits.</summary>
    public void AddRequestToRiro(int CharacterID, RequestTypes type)
    {
        currentRequest.RemoveAll(r => r.CharacterID == CharacterID && (r.Type == type || !IsUntold(r)));
        currentRequest.Add(new Request { Type = type, CharacterID = CharacterID });
        Log.Info("Added " + type);
        Save();
    }

    /// <summary>Everybody wishes for the same thing.</summary>
    public void GenerateTypeRequest(RequestTypes type)
    {
        BeginDraw();
        foreach (var idol in Roster.MyIdols) AddRequestToRiro(idol.id, type);
        StartCountdown();
        if (ZTTutorialController.Finished) Roster.ToggleIdols(true);
    }

    public void GenerateFoodRequest() => GenerateTypeRequest(RequestTypes.Food);

    public void GenerateTraningRequest() => GenerateTypeRequest(RequestTypes.Training);

    public void GenerateRestRequest() => GenerateTypeRequest(RequestTypes.Rest);

    public void GenerateSleepRequest() => GenerateTypeRequest(RequestTypes.Sleep);

    public void GenerateLevelUpRequest() => GenerateTypeRequest(RequestTypes.Envolve);

    /// <summary>Beginners only eat and rest.</summary>
    public RequestTypes GetRequestByLevel(int lvl) => Chance.Range(0, Math.Clamp(lvl + 1, 2, 4)) switch
    {
        0 => RequestTypes.Food,
        1 => RequestTypes.Rest,
        2 => RequestTypes.Clean,
        _ => RequestTypes.Sleep,
    };

    /// <summary>Gives idols that come home from a concert something to wish for.</summary>
    /// <param name="idols">They are taken from the list as they are dealt with.</param>
    public void GenerateRequestsAfterConcert(List<RiroData> idols) => StartRoutine(WelcomeHome(idols));

    private IEnumerator<Wait> WelcomeHome(List<RiroData> idols)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        Log.Info("After concert Request generated");
        idols.RemoveAll(idol => currentRequest.Exists(r => r.CharacterID == idol.id && !r.isCompleted));
        Log.Info("Available idols requests " + idols.Count);
        if (idols.Count == 0) yield break;

        var isTrainingFree = Scenes.FindAll<InteractionFurniture>().Any(static s => s is { Type: StationType.Training, IsAvailable: true });
        if (isTrainingFree && !currentRequest.Exists(static r => r is { Type: RequestTypes.Training, isCompleted: false }))
        {
            Log.Info("Available training ");
            idols.Shuffle();
            if (idols.Find(CanTrainHere) is { } pupil)
            {
                Replace(pupil, RequestTypes.Training);
                idols.Remove(pupil);
            }
        }
        foreach (var idol in idols) Replace(idol, GetRequestByLevel(idol.level));
        Save();
    }

    private static bool CanTrainHere(RiroData idol) =>
        idol is { isAtHome: true, IsFullyTrained: false } && idol.trainingLevel < idol.GetTrainingPointsRequired() && idol.evolutionLevel < idol.GetMaxLevelCap();

    private void Replace(RiroData idol, RequestTypes type)
    {
        if (FirstOf(idol.id) is { } first) currentRequest.Remove(first);
        currentRequest.Add(new Request { Type = type, CharacterID = idol.id });
        Log.Info("init idol request " + type);
        BubbleOf(idol.id)?.Init(idol);
    }
}
