namespace Encore.Game;

public static partial class SaveVariables
{
    /// <summary>What the player's avatar wears.</summary>
    public static readonly string AvatarDress = Record("User", "AvatarDress");
}
