using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// A card of the HUD that lies over the world. While a sign stands behind it, such as an idol's wish, it folds to its icon;
/// while one stands behind the icon too, it fades away.
/// </summary>
public sealed class FoldsAside : Component
{
    private const float Pause = 0.5f, FoldSeconds = 0.18f;

    private readonly CanvasGroup group = new();
    private SceneObject? words;
    private float width;
    private bool isFolded;

    private float Folded => Object.Layout!.Size.Y + 8;

    private Vector2 Target => Object.Layout!.Size with { X = isFolded ? Folded : width };

    protected override void OnCreate()
    {
        width = Object.Layout!.Size.X;
        words = Object.FindDeep("Face");
        Object.Components.Add(group);
    }

    protected override void OnEnable()
    {
        // The HUD may have been hidden in the middle of the movement.
        Rest();
        StartRoutine(Watch());
    }

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(Pause);
            if (HidesSign(Folded) == group.BlocksPointer)
            {
                group.BlocksPointer = !group.BlocksPointer;
                Object.FadeTo(group.BlocksPointer ? 1 : 0, FoldSeconds);
            }
            if ((HidesSign(width) || HangsOverSign()) == isFolded) continue;
            isFolded = !isFolded;
            words?.Active = false;
            var start = Object.Layout!.Size;
            for (var t = 0f; t < FoldSeconds; t += Time.Delta)
            {
                Object.Layout.Size = Vector2.Lerp(start, Target, Easing.OutCubic(t / FoldSeconds));
                yield return Wait.NextFrame;
            }
            Rest();
        }
    }

    private void Rest()
    {
        Object.Layout!.Size = Target;
        words?.Active = !isFolded;
        group.Alpha = group.BlocksPointer ? 1 : 0;
    }

    private bool HidesSign(float wide) => IsSignBehind(Object, Object.LocalRect with { Size = new(wide, Object.Size.Y) });

    /// <summary>Some of the words hang from the card's rim.</summary>
    private bool HangsOverSign()
    {
        if (words is null) return false;
        foreach (var part in words.Children)
            if (part.Active && IsSignBehind(part, part.LocalRect)) return true;
        return false;
    }

    private static bool IsSignBehind(SceneObject o, Rect part) =>
        ScreenPoints.IsAnyIn(ScreenPoints.AreaOf(o, part), static other => other.GetInParents<ScreenSized>() is not null);
}
