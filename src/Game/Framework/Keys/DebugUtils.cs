namespace Encore.Game;

public static class DebugUtils
{
    public static string Colorize(string text, string color, bool bold = false) =>
        $"<color={color}>{(bold ? "<b>" : "")}{text}{(bold ? "</b>" : "")}</color>";
}
