namespace Encore.Game;

/// <summary>Grades, and the per cent of the score that each asks for.</summary>
public enum Score
{
    S = 100,
    A = 80,
    B = 70,
    C = 60,
    D = 50,
    E = 40,
    F = 0,
}

internal static class Scores
{
    public static Score Of(float percent) => percent switch
    {
        >= (int)Score.S => Score.S,
        >= (int)Score.A => Score.A,
        >= (int)Score.B => Score.B,
        >= (int)Score.C => Score.C,
        >= (int)Score.D => Score.D,
        >= (int)Score.E => Score.E,
        _ => Score.F,
    };
}
