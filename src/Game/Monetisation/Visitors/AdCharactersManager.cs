using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets all visitors begin anew with each start of the academy.</summary>
public class AdCharactersManager : Component
{
    public List<CharacterAdBaseData> characterAdData = VisitorTable.Current.visitors;

    /// <summary>For developers: visitors come, and go, five times as soon.</summary>
    public bool activeDebug;

    private static double secondsAway;

    public bool ActiveDebug => activeDebug;

    /// <summary>Seconds since the program's start, without those in which the player was at another window: nobody comes and goes unseen.</summary>
    internal static double SecondsHere => Time.RealNow - secondsAway;

    protected override void OnCreate()
    {
        foreach (var visitor in characterAdData) visitor.ResetValues();
    }

    protected override void OnUpdate()
    {
        if (!Zevra.IsWindowInView) secondsAway += Time.RealDelta;
    }
}
