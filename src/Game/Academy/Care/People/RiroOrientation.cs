namespace Encore.Game;

/// <summary>The facing of a character that stands free. The values step by 10; turning relies on it.</summary>
public enum RiroOrientation
{
    FrontLeft = 10,
    BackLeft = 20,
    BackRight = 30,
    FrontRight = 40,
}
