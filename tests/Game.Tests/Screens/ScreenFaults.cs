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
            if (label.Object.Parent is { Name: "Ribbon" } ribbon && ribbon.Parent?.Find("Close") is { Active: true } cross && AreaOf(ribbon).Max.X > AreaOf(cross).Min.X + 1)
                yield return $"\"{label.Shown}\" runs under the cross ({PathOf(label.Object)})";
        }

        foreach (var control in (screen?.GetAllInChildren<Control>() ?? Scenes.FindAll<Control>()).Where(IsOnShow))
        {
            var area = AreaOf(control.Object);
            // A veil is meant to lie under the card, and a list to reach beyond its frame.
            if (area.Size.X * area.Size.Y > Device.ScreenWidth * Device.ScreenHeight * 0.9f) continue;
            var isInList = control.Object.GetInParents<ClipArea>() is not null;
            if (!isInList && !new Rect(new Vector2(-1), Device.ScreenSize + new Vector2(2)).Contains(area.Min, area.Max))
                yield return $"{PathOf(control.Object)} lies outside the window";
            else if (CoverOf(control, area, screen) is { } cover) yield return $"{PathOf(control.Object)} lies under {PathOf(cover)}";
        }
    }

    private static bool Contains(this Rect rect, Vector2 one, Vector2 other) => rect.Contains(one) && rect.Contains(other);

    private static bool IsOnShow(Control control) =>
        control.IsActiveAndEnabled && control.IsUsable && Canvas.RootOf(control.Object) is { Space: CanvasSpace.Screen }
        && Line(control.Object).All(static o => o.Get<CanvasGroup>() is not ({ Alpha: 0 } or { BlocksPointer: false }));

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

    private static Rect AreaOf(SceneObject o)
    {
        var (one, other) = (o.ToScreen(o.LocalRect.Min), o.ToScreen(o.LocalRect.Max));
        return new Rect(Vector2.Min(one, other), Vector2.Abs(other - one));
    }

    /// <summary>An object and all that it lies in.</summary>
    private static IEnumerable<SceneObject> Line(SceneObject o)
    {
        for (var at = o; at is not null; at = at.Parent) yield return at;
    }

    private static string PathOf(SceneObject o) => string.Join('/', Line(o).Take(4).Reverse().Select(static at => at.Name));

    [GeneratedRegex(@"\[[A-Za-z]\w+\]")]
    private static partial Regex MissingText();
}
