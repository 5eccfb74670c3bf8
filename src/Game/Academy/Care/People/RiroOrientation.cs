using System.Numerics;

namespace Encore.Game;

/// <summary>The facing of a character that stands free. The values step by 10; turning relies on it.</summary>
public enum RiroOrientation
{
    FrontLeft = 10,
    BackLeft = 20,
    BackRight = 30,
    FrontRight = 40,
}

internal static class Facing
{
    /// <summary>How somebody stands here who looks there.</summary>
    public static RiroOrientation Towards(Vector3 here, Vector3 there) => (IsInFront: there.Y < here.Y, IsRight: there.X > here.X) switch
    {
        (true, true) => RiroOrientation.FrontRight,
        (true, false) => RiroOrientation.FrontLeft,
        (false, true) => RiroOrientation.BackRight,
        _ => RiroOrientation.BackLeft,
    };

    public static RiroOrientation Opposite(this RiroOrientation orientation) => orientation switch
    {
        RiroOrientation.FrontRight => RiroOrientation.BackLeft,
        RiroOrientation.FrontLeft => RiroOrientation.BackRight,
        RiroOrientation.BackRight => RiroOrientation.FrontLeft,
        _ => RiroOrientation.FrontRight,
    };
}
