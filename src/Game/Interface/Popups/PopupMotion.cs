using Encore.Engine;

namespace Encore.Game;

/// <summary>How popups come and go: the shade fades, the card springs up, its ribbon unrolls, its rows rise one by one.</summary>
public static class PopupMotion
{
    private static readonly Func<float, float> Spring = Easing.OutBackBy(1.4f);

    /// <summary>A controller with the states "open" and "close" for a popup with the children "Shade" and "Card".</summary>
    /// <param name="opened">Makes the hook that hears the end of "open".</param>
    /// <param name="closed">Makes the hook that hears the end of "close".</param>
    /// <param name="ribbon">Path of the card's ribbon, if it has one.</param>
    /// <param name="rows">Paths of what rises one after the other.</param>
    public static AnimatorController Make(Func<StateHook> opened, Func<StateHook> closed, string? ribbon = null, params IEnumerable<string> rows) => new()
    {
        new AnimatorState("hidden"),
        new AnimatorState("open", In(ribbon, rows)) { Next = "shown", Hooks = { opened } },
        new AnimatorState("shown"),
        new AnimatorState("close", Out) { Next = "hidden", Hooks = { closed } },
    };

    /// <summary>The same states for something that slides in from the left edge of the window.</summary>
    public static AnimatorController Drawer(string drawer, Func<StateHook> opened, Func<StateHook> closed) => Sliding(drawer, Channel.X, -700, opened, closed);

    /// <summary>And for something of that height that rises from the window's foot.</summary>
    public static AnimatorController Tray(string tray, float height, Func<StateHook> opened, Func<StateHook> closed) => Sliding(tray, Channel.Y, -height, opened, closed);

    private static AnimatorController Sliding(string path, Channel way, float away, Func<StateHook> opened, Func<StateHook> closed) => new()
    {
        new AnimatorState("hidden"),
        new AnimatorState("open", new AnimationClip { { path, way, AnimationCurve.Between(away, 0, 0.28f, Easing.OutCubic) } }) { Next = "shown", Hooks = { opened } },
        new AnimatorState("shown"),
        new AnimatorState("close", new AnimationClip { { path, way, AnimationCurve.Between(0, away, 0.2f, Easing.InCubic) } }) { Next = "hidden", Hooks = { closed } },
    };

    /// <summary>A controller for what slides in when tabs or pages are turned: play "FromRight" or "FromLeft".</summary>
    public static AnimatorController Pages(float distance) => new()
    {
        new AnimatorState("Still"),
        new AnimatorState("FromRight", Page(distance)) { Next = "Still" },
        new AnimatorState("FromLeft", Page(-distance)) { Next = "Still" },
    };

    private static AnimationClip Page(float from) => new()
    {
        { "", Channel.X, AnimationCurve.Between(from, 0, 0.16f, Easing.OutCubic) },
        { "", Channel.Alpha, AnimationCurve.Between(0, 1, 0.16f) },
    };

    private static AnimationClip Out { get; } = new()
    {
        { "", Channel.Alpha, AnimationCurve.Between(1, 0, 0.15f, Easing.InCubic) },
        { "Card", Channel.Scale, AnimationCurve.Between(1, 0.9f, 0.15f, Easing.InCubic) },
    };

    private static AnimationClip In(string? ribbon, IEnumerable<string> rows)
    {
        var clip = new AnimationClip
        {
            // Undoes the fading of the way out.
            { "", Channel.Alpha, AnimationCurve.Constant(1) },
            { "Shade", Channel.Alpha, AnimationCurve.Between(0, 1, 0.16f) },
            { "Card", Channel.Scale, AnimationCurve.Between(0.82f, 1, 0.28f, Spring) },
            { "Card", Channel.Alpha, AnimationCurve.Between(0, 1, 0.09f) },
        };
        if (ribbon is not null) clip.Add(ribbon, Channel.ScaleX, new AnimationCurve((0.08f, 0.6f, Spring), (0.36f, 1)));

        var start = 0.08f;
        foreach (var row in rows)
        {
            clip.Add(row, Channel.Y, new AnimationCurve((start, -24, Easing.OutCubic), (start + 0.2f, 0)));
            clip.Add(row, Channel.Alpha, new AnimationCurve((start, 0), (start + 0.12f, 1)));
            start += 0.03f;
        }
        return clip;
    }
}
