using System.Numerics;
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game.Tests.Screens;

/// <summary>What can be told of a screen without eyes: texts that are missing, and controls that cannot be reached.</summary>
internal static partial class ScreenFaults
{
    /// <summary>Words that are shown smaller than this part of their size look like a mistake.</summary>
    private const float SmallestShrink = 0.58f;

    /// <param name="screen">The popup in front; null for all that the scenes show.</param>
    public static IEnumerable<string> Of(SceneObject? screen)
    {
        foreach (var label in Scenes.FindAll<Label>())
        {
            if (MissingText().Match(label.Shown) is { Success: true } key) yield return $"{key.Value} has no text ({PathOf(label.Object)})";
            if (label.CutsWords) yield return $"\"{label.Shown}\" cuts a word ({PathOf(label.Object)})";
            else if (label.Shrink < SmallestShrink) yield return $"\"{label.Shown}\" is written too small, to fit ({PathOf(label.Object)})";
            // The air around a single line may reach over its place.
            else if (label.Shown.Length > 0 && label.Object.Size.Y is > 0 and var height && label.TextSize.Y > height + label.Style.Size / 2)
                yield return $"\"{label.Shown}\" has more lines than room ({PathOf(label.Object)})";
            if (label.Object.Parent is { Name: "Ribbon" } ribbon && ribbon.Parent?.Find("Close") is { Active: true } cross && AreaOf(ribbon).Max.X > AreaOf(cross).Min.X + 1)
                yield return $"\"{label.Shown}\" runs under the cross ({PathOf(label.Object)})";
            // What has slid out of the window is meant to be away, and alerts hop.
            if (label.Shown.Length > 0 && IsInSight(label) && CarrierOf(label) is { Name: not "Alert" } carrier && IsCutOff(carrier) && AreaOf(carrier).Overlaps(Window)) yield return $"\"{label.Shown}\" is cut off by the window ({PathOf(label.Object)})";
        }

        foreach (var control in (screen?.GetAllInChildren<Control>() ?? Scenes.FindAll<Control>()).Where(IsOnShow))
        {
            var area = AreaOf(control.Object);
            // A veil is meant to lie under the card, and a list to reach beyond its frame.
            if (FillsWindow(area)) continue;
            if (IsCutOff(control.Object))
                yield return $"{PathOf(control.Object)} lies outside the window";
            else if (CoverOf(control, area, screen) is { } cover) yield return $"{PathOf(control.Object)} lies under {PathOf(cover)}";
        }
    }

    /// <summary>The card or sign that carries a text, or the text itself. The corners of a tilted badge are air.</summary>
    private static SceneObject CarrierOf(Label label) =>
        Line(label.Object).FirstOrDefault(static o => o.Angle == 0 && (o.Get<Image>() is not null || o.Get<Panel>() is not null)) is { } carrier
        && !FillsWindow(AreaOf(carrier)) ? carrier : label.Object;

    /// <summary>Buttons in front, and badges on them, that a note lies on.</summary>
    public static IEnumerable<string> Under(SceneObject note)
    {
        var (area, hits) = (AreaOf(note), new List<DrawHit>());
        foreach (var control in Scenes.FindAll<Control>().Where(control => IsOnShow(control) && !Line(control.Object).Contains(note)))
        {
            if (!control.Object.Children.Where(static child => child.Name == "Alert" && child.Active).Prepend(control.Object).Any(part => AreaOf(part).Overlaps(area))) continue;
            ScreenPoints.HitsAt(AreaOf(control.Object).Center, hits);
            var front = hits.Select(static hit => hit.Renderer.Object).First(o => !Line(o).Contains(note));
            if (Line(front).Contains(control.Object)) yield return PathOf(control.Object);
        }
    }

    private static Rect Window => new(new Vector2(-2), Device.ScreenSize + new Vector2(4));

    private static bool FillsWindow(Rect area) => area.Size.X * area.Size.Y > Device.ScreenWidth * Device.ScreenHeight * 0.9f;

    /// <summary>Whether the window's edge cuts it. What lies in a list may.</summary>
    private static bool IsCutOff(SceneObject o)
    {
        var area = AreaOf(o);
        return o.GetInParents<ClipArea>() is null && !Window.Contains(area.Min, area.Max);
    }

    private static bool Contains(this Rect rect, Vector2 one, Vector2 other) => rect.Contains(one) && rect.Contains(other);

    private static bool IsOnShow(Control control) =>
        control.IsUsable && IsInSight(control) && Line(control.Object).All(static o => o.Get<CanvasGroup>() is not { BlocksPointer: false });

    private static bool IsInSight(Renderer part) =>
        part.IsActiveAndEnabled && Canvas.RootOf(part.Object) is { Space: CanvasSpace.Screen } && Line(part.Object).All(static o => o.Get<CanvasGroup>() is not { Alpha: 0 });

    /// <summary>What would take a press that is meant for a control. Its rim may touch its neighbours.</summary>
    private static SceneObject? CoverOf(Control control, Rect area, SceneObject? screen)
    {
        var hits = new List<DrawHit>();
        foreach (var share in (Vector2[])[new(0.5f), new(0.25f), new(0.75f), new(0.25f, 0.75f), new(0.75f, 0.25f)])
        {
            var point = area.Min + area.Size * share;
            ScreenPoints.HitsAt(point, hits);
            var inFront = hits.Take(Math.Max(0, hits.FindIndex(hit => hit.Renderer == control))).Select(static hit => hit.Renderer.Object);
            foreach (var other in inFront)
                if (!Line(other).Contains(control.Object) && (screen is null || Line(other).Contains(screen)) && AreaOf(other).Contains(point)) return other;
        }
        return null;
    }

    private static Rect AreaOf(SceneObject o) => ScreenPoints.AreaOf(o);

    /// <summary>An object and all that it lies in.</summary>
    private static IEnumerable<SceneObject> Line(SceneObject o)
    {
        for (var at = o; at is not null; at = at.Parent) yield return at;
    }

    private static string PathOf(SceneObject o) => string.Join('/', Line(o).Take(4).Reverse().Select(static at => at.Name));

    [GeneratedRegex(@"\[[A-Za-z]\w+\]")]
    private static partial Regex MissingText();
}
