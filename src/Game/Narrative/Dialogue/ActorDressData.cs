using Encore.Engine;

namespace Encore.Game;

/// <summary>What an actor wears: names of visual configurations.</summary>
public class ActorDressData : DataAsset
{
    public List<string> visualConfigNames = [];

    public List<string> VisualConfigNames { get => visualConfigNames; set => visualConfigNames = value; }
}

/// <summary>The clothes of a character, with those for certain days.</summary>
public class ActorDressDataCollection : DataAsset
{
    public ActorDressData? defaultDressData;
    public List<ActorDressDataEvent> dressDataEvents = [];

    public List<ActorDressDataEvent> DressDataEvents { get => dressDataEvents; set => dressDataEvents = value; }

    /// <summary>The clothes of the first event that is on, else the usual ones.</summary>
    public ActorDressData? GetCurrentEvent(DateTime currentTime) =>
        dressDataEvents.Find(e => e.IsAvailable(currentTime)) is { } current ? current.DressData : defaultDressData;
}

public class ActorDressDataEvent
{
    public string eventName = "";
    public ActorDressData? dressData;
    public NDateModifier dateModifier = new();

    public ActorDressData? DressData => dressData;

    public bool IsAvailable(DateTime currentTime) => dateModifier.TimeInRange(currentTime);
}
