namespace Encore.Engine;

/// <summary>
/// Frame time. Four clocks never mix: <see cref="Now"/> (scaled), <see cref="RealNow"/> (unscaled), the device's clock in
/// <see cref="Device"/>, and the game's own clock, which belongs to the game.
/// </summary>
public static class Time
{
    public const float FixedStep = 0.02f;

    /// <summary>A longer frame counts as this long, so that a hitch does not throw things across the screen.</summary>
    public const float LongestFrame = 1f / 3;

    /// <summary>Scaled seconds of this frame.</summary>
    public static float Delta { get; internal set; }

    /// <summary>Real seconds of this frame.</summary>
    public static float RealDelta { get; internal set; }

    /// <summary>Scaled seconds since the start of the run.</summary>
    public static double Now { get; internal set; }

    /// <summary>Real seconds since the start of the run.</summary>
    public static double RealNow { get; internal set; }

    /// <summary>1 is normal speed; 0 stops the fixed step, scaled waits and animators.</summary>
    public static float Scale { get; set; } = 1;

    public static long Frame { get; internal set; }

    /// <summary>Frames a second that the window aims at.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    internal static void Reset()
    {
        Delta = RealDelta = 0;
        Now = RealNow = 0;
        Scale = 1;
        Frame = 0;
        TargetFrameRate = 60;
    }
}
