using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Going near to somebody, and back to where the player was.
public partial class CameraController
{
    private const float CloseUpSeconds = 0.45f;
    private const float GlanceSeconds = 1.6f;
    private const float OverFeet = 0.5f;

    /// <summary>The zoom to come back to while somebody is seen from near.</summary>
    private float? zoomBefore;

    /// <summary>The place to come back to. Null once the player has chosen another.</summary>
    private Vector3? placeBefore;
    private Routine? zooming, glance;

    /// <summary>Somebody has the player's attention, and the camera will look back.</summary>
    public bool IsVisiting => placeBefore is not null;

    /// <summary>Brings somebody to the middle until <see cref="LookBack"/>.</summary>
    public void Visit(SceneObject person) => Visit(person.WorldPosition + new Vector3(0, OverFeet, 0));

    public void Visit(Vector3 target)
    {
        glance?.Stop();
        var before = placeBefore ?? targetPosition;
        Center(target);
        placeBefore = before;
    }

    /// <summary>A visit that ends by itself.</summary>
    public void Glance(Vector3 target)
    {
        Visit(target);
        glance = StartRoutine(EndGlance());
    }

    /// <summary>As near as the player can zoom.</summary>
    public void LookCloser()
    {
        zoomBefore ??= zoom;
        Ease(minZoom);
    }

    /// <summary>Unless the player has chosen another place or zoom meanwhile.</summary>
    public void LookBack()
    {
        if (placeBefore is { } place) Center(place + new Vector3(coveredLeft * HalfView.X, 0, 0));
        if (zoomBefore is not { } before) return;
        zoomBefore = null;
        if (zooming is { IsRunning: true } || zoom == minZoom) Ease(before);
    }

    private IEnumerator<Wait> EndGlance()
    {
        yield return Wait.Seconds(GlanceSeconds);
        LookBack();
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
