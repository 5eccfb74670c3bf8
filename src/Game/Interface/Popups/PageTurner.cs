using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Slides a view with pages that lie side by side. A place between 0 and 1 says what is seen: the first page or the last.</summary>
public sealed class PageTurner : Component
{
    private const float SlideSeconds = 0.3f;

    public required ScrollView View { get; init; }

    /// <summary>A page is on its way; nothing else turns it meanwhile.</summary>
    public bool IsMoving { get; private set; }

    public float Place
    {
        get => View.Range.X > 0 ? View.Offset.X / View.Range.X : 0;
        set => View.Offset = new Vector2(value * View.Range.X, 0);
    }

    public void SlideTo(float place)
    {
        if (IsMoving) return;
        IsMoving = true;
        StartRoutine(Slide(place));
    }

    protected override void OnDisable() => IsMoving = false;

    private IEnumerator<Wait> Slide(float to)
    {
        var from = Place;
        for (var passed = 0f; passed < SlideSeconds; passed += Time.RealDelta)
        {
            Place = from + (to - from) * Easing.InOutQuint(passed / SlideSeconds);
            yield return Wait.NextFrame;
        }
        Place = to;
        IsMoving = false;
    }
}
