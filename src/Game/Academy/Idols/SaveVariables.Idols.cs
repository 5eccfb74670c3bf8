namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string Idols = Record("Academy", "Idols");
    public static readonly string PlayerAvatar = Record("Academy", "PlayerAvatar");
}
