namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string Requests = Text("Academy", "Requests");
    public static readonly string NextRequestReload = Date("Academy", "NextRequestReload");
}
