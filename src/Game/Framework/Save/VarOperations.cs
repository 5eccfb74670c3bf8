namespace Encore.Game;

/// <summary>What a developer cheat can do to a saved variable.</summary>
public enum VarOperations
{
    Reset = -1,
    Assign = 0,
    Negation = 1,
    Addition = 2,
    Subtraction = 3,
    Multiplication = 4,
    Division = 5,
    Modulus = 6,
    Exponentiation = 7,

    /// <summary>The root: x to the power of 1 / v.</summary>
    Floor = 8,
}
