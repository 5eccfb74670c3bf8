using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The pace of sessions and fans, at every venue that has none of its own.</summary>
public class StageSettings : DataAsset
{
    /// <summary>Minutes after which the fans tire.</summary>
    public float sessionDuration;
    public ConcertCurves concertCurves = new();

    /// <summary>The music of a stage on which nobody plays.</summary>
    public string basicSound = "";

    /// <summary>World units a second.</summary>
    public float fanSpeed;

    /// <summary>Seconds until a served fan may ask again, until it leaves, and until an impatient one gives up.</summary>
    public float cooldownRequest, waitTimeToExit, timeToCancel;

    public static StageSettings Current => Assets.Load<StageSettings>("Idle/Stage");
}
