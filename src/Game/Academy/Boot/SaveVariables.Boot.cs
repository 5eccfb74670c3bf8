namespace Encore.Game;

// Play sessions and the answers of the first start.
public static partial class SaveVariables
{
    public static readonly string TimeOfExit = Date("Session", "TimeOfExit");
    public static readonly string TimeOfStart = Date("Session", "TimeOfStart");

    /// <summary>Until when the academy was played, in universal time: the save may come to another time zone.</summary>
    public static readonly string PlayedUntil = Date("Session", "PlayedUntil");

    /// <summary>The same as earlier versions noted it: by the player's clock, and by how many minutes that was ahead of universal time.</summary>
    public static readonly string LastPlay = Date("Session", "LastPlay");
    public static readonly string LastPlayOffset = Text("Session", "LastPlayOffset");
    public static readonly string SessionUses = Int("Session", "Uses");

    /// <summary>The latest moment that the game's clock had shown when the save was written, and when it last went back.</summary>
    public static readonly string LatestTime = Date("Session", "LatestTime");
    public static readonly string ClockSetBack = Date("Session", "ClockSetBack");

    /// <summary>What the device's clock said last, and a "*" for each time it was set back.</summary>
    public static readonly string LastDeviceTime = Date("Session", "LastDeviceTime");
    public static readonly string SetBackMark = Text("Session", "SetBackMark");

    /// <summary>999: not asked yet.</summary>
    public static readonly string PlayerAge = Int("User", "PlayerAge", 999);

    /// <summary>"EU" or "WW".</summary>
    public static readonly string UserType = Text("User", "UserType", "WW");

    /// <summary>Not 0 once the player has answered the privacy panel.</summary>
    public static readonly string HasShownGDPR = Int("User", "HasShownGDPR");
}
