using Encore.Engine;

namespace Encore.Game;

/// <summary>A bar that follows the heat of a crowd, and changes its colour with it.</summary>
public class FillMeter : Component
{
    public required Image progressFill;

    /// <summary>The colour by the fill; without one the picture keeps its own.</summary>
    public ColorGradient? colorGradient;
    public Color colorExtreFull = Color.White;
    public float durationFill = 0.1f;

    /// <summary>How much of the picture shows when the meter is empty and when it is full: a thermometer keeps its bulb.</summary>
    public float shownEmpty, shownFull = 1;

    public float currentfill;
    public bool overFull;

    private float start, target, elapsed;
    private bool isMoving;

    public void SetProgress(float progress, bool ExtraFull)
    {
        overFull = ExtraFull;
        (start, target, elapsed, isMoving) = (currentfill, Math.Clamp(progress, 0, 1), 0, true);
    }

    public void StopProgress() => isMoving = false;

    /// <summary>Shows a fill at once.</summary>
    public void JumpTo(float progress)
    {
        (currentfill, isMoving) = (Math.Clamp(progress, 0, 1), false);
        Show();
    }

    protected override void OnEnable() => Show();

    protected override void OnLateUpdate()
    {
        if (!isMoving) return;
        elapsed += Time.Delta;
        isMoving = elapsed < durationFill;
        currentfill = isMoving ? float.Lerp(start, target, elapsed / durationFill) : target;
        Show();
    }

    private void Show()
    {
        progressFill.FillAmount = float.Lerp(shownEmpty, shownFull, currentfill);
        if (colorGradient is not null) progressFill.Tint = overFull ? colorExtreFull : colorGradient.At(currentfill);
    }
}
