using Encore.Engine;

namespace Encore.Game;

// What idols wish for, and how it is shown.
public partial class RequestManager
{
    /// <summary>Pictures of items that somebody may ask for by name.</summary>
    public ItemData datas = new();

    public Picture? AnyFoodIcon = Kit.IconPicture("food"), AnyFurnitureIcon = Kit.IconPicture("decorate"), AnyTrainIcon = Kit.IconPicture("training"),
        AnyWorkIcon = Kit.IconPicture("work"), AnyStoryIcon = Kit.IconPicture("chat"), EnvolveIcon = Kit.IconPicture("level-up"),
        ConcertIcon = Kit.IconPicture("microphone"), StoryIcon = Kit.IconPicture("heart"), RestIcon = Kit.IconPicture("rest"),
        SleepIcon = Kit.IconPicture("sleep"), CleanIcon = Kit.IconPicture("bath"), TimeIcon = Kit.IconPicture("clock");

    /// <summary>For the idol's bubble: its open requests. One that never had any may get its first here.</summary>
    public List<RiroIdleRequest.RiroRequest> GetRequests(int CharacterID)
    {
        if (leftRequests >= 0 && FirstOf(CharacterID) is null)
        {
            CreateRequest(CharacterID);
            Save();
        }
        return LookAtRequests(CharacterID);
    }

    /// <summary>An idol's open requests. Looking at them brings none about.</summary>
    public List<RiroIdleRequest.RiroRequest> LookAtRequests(int CharacterID) =>
        [.. currentRequest.Where(r => r.CharacterID == CharacterID && !r.isCompleted).Select(r => new RiroIdleRequest.RiroRequest { request = r, requestSprte = IconOf(r) })];

    /// <summary>A request for a lesson: it is in no list.</summary>
    public RiroIdleRequest.RiroRequest GenerateRequestTutorial(int CharacterID, RequestTypes type)
    {
        var request = new Request { Type = type, CharacterID = CharacterID };
        var isShownAsItself = type is RequestTypes.Chat or RequestTypes.Furniture or RequestTypes.Food or RequestTypes.LevelUp or RequestTypes.Envolve;
        return new() { request = request, requestSprte = isShownAsItself ? IconOf(request) : AnyTrainIcon };
    }

    public Picture? GetIconRequestType(RequestTypes type) => type switch
    {
        RequestTypes.Food => AnyFoodIcon,
        RequestTypes.Sleep => SleepIcon,
        RequestTypes.Rest => RestIcon,
        RequestTypes.Clean => CleanIcon,
        RequestTypes.Training => AnyTrainIcon,
        RequestTypes.Concert => ConcertIcon,
        RequestTypes.Work => AnyWorkIcon,
        _ => null,
    };

    /// <summary>How many idols at home, and not at a station, wish for something.</summary>
    public int LessRequests() => CountWishing(static _ => true);

    /// <summary>As <see cref="LessRequests"/>, without those who wish for a concert.</summary>
    public int LessRequestsConcert() => CountWishing(static r => r.Type != RequestTypes.Concert);

    /// <summary>1 if the idol wishes for something, else 0. A concert counts only with <paramref name="getAll"/>.</summary>
    public int RiroRequestCount(int ID, bool getAll) =>
        FirstOf(ID) is { isCompleted: false } open && (getAll || open.Type != RequestTypes.Concert) ? 1 : 0;

    /// <summary>Lets all bubbles fetch their requests now.</summary>
    public void ActiveRequests()
    {
        foreach (var (id, idol) in Roster.UserIdolsGameObjects.ToList())
        {
            Log.Info(idol.Name);
            BubbleOf(id)?.GenerateManualRequest();
        }
    }

    private int CountWishing(Func<Request, bool> counts)
    {
        var wishing = 0;
        foreach (var idol in Roster.MyIdols)
            if (idol is { isAtHome: true, isAtStation: false } && FirstOf(idol.id) is { isCompleted: false } open && counts(open)) wishing++;
        return wishing;
    }

    private Request? FirstOf(int idol)
    {
        foreach (var request in currentRequest)
            if (request.CharacterID == idol) return request;
        return null;
    }

    private static RiroIdleRequest? BubbleOf(int idol) =>
        Roster.UserIdolsGameObjects.GetValueOrDefault(idol).OrNone()?.GetInChildren<RiroIdleRequest>(includeInactive: true);

    private Picture? IconOf(Request request) => request.Type switch
    {
        RequestTypes.Food => PictureOf(request.ItemID) ?? AnyFoodIcon,
        RequestTypes.Furniture => PictureOf(request.ItemID) ?? AnyFurnitureIcon,
        RequestTypes.Chat => AnyStoryIcon,
        RequestTypes.Story => StoryIcon,
        RequestTypes.LevelUp or RequestTypes.Envolve => EnvolveIcon,
        var type => GetIconRequestType(type),
    };

    private Picture? PictureOf(string item) => Array.Find(datas.items, i => i.InventoryVar == item)?.sprite;
}
