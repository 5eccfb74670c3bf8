namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string SystemPictures = Record("Photos", "SystemPictures");
}
