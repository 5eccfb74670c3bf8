namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string Academies = Record("Academy", "Academies");
    public static readonly string Rooms = Record("Academy", "Rooms");

    /// <summary>The academies that the player is not in were emptied once.</summary>
    public static readonly string RoomsCleared = Bool("Academy", "RoomsCleared");

    /// <summary>The player knows that a piece must be held before it can be moved.</summary>
    public static readonly string FurnitureLifted = Bool("Academy", "FurnitureLifted");
}
