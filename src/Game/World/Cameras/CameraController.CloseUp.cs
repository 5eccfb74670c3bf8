using Encore.Engine;

namespace Encore.Game;

// Going near to somebody, and back to where the player was.
public partial class CameraController
{
    private const float CloseUpSeconds = 0.45f;

    /// <summary>The zoom to come back to while somebody is seen from near.</summary>
    private float? zoomBefore;
    private Routine? zooming;

    /// <summary>As near as the player can zoom.</summary>
    public void LookCloser()
    {
        zoomBefore ??= zoom;
        Ease(minZoom);
    }

    /// <summary>Unless the player has chosen another zoom meanwhile.</summary>
    public void LookBack()
    {
        if (zoomBefore is not { } before) return;
        zoomBefore = null;
        if (zooming is { IsRunning: true } || zoom == minZoom) Ease(before);
    }

    private void Ease(float target)
    {
        zooming?.Stop();
        zooming = StartRoutine(EaseZoom(target));
    }

    private IEnumerator<Wait> EaseZoom(float target)
    {
        var start = zoom;
        for (var t = 0f; t < CloseUpSeconds; t += Time.Delta)
        {
            SetZoom(float.Lerp(start, target, Easing.InOutSine(t / CloseUpSeconds)));
            yield return Wait.NextFrame;
        }
        SetZoom(target);
    }
}
