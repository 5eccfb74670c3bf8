using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A button that squashes under the press and calls again and again, faster and faster, while it is held.</summary>
public class BaseAnimButton : Component, IPointerDown, IPointerUp, IPointerClick, ITappedFast
{
    public Action? onClick, onDownPointer, onUpPointer, onPressed;

    /// <summary>Seconds between two calls: at first, and at last.</summary>
    public float maxTimeCallPressed = 0.5f, minTimeCallPressed = 0.08f;

    /// <summary>Seconds of holding until the calls are fastest.</summary>
    public float timeMaxPressed = 2;

    /// <summary>How the calls get faster, and how the button gives way; both over 0 to 1.</summary>
    public AnimationCurve curveAmount = AnimationCurve.Between(0, 1, 1, Easing.Linear), curveAnim = AnimationCurve.Between(0, 1);
    public float scaleAmount = 0.9f;

    /// <summary>Seconds of the way down, and of the way back.</summary>
    public float duration = 0.08f;
    public string SFX_Press = "";
    public bool animOnlyOnClick;

    private bool isPressing;
    private float currentPressingTime, currentTime;
    private Routine? squash, ramp;

    public void OnPointerDown(PointerEvent e)
    {
        onDownPointer?.Invoke();
        isPressing = true;
        if (animOnlyOnClick) return;
        Animate();
        ramp?.Stop();
        ramp = StartRoutine(GetFaster());
    }

    public void OnPointerUp(PointerEvent e)
    {
        onUpPointer?.Invoke();
        Release();
    }

    public void OnPointerClick(PointerEvent e)
    {
        onClick?.Invoke();
        if (animOnlyOnClick) Animate();
    }

    protected override void OnDisable()
    {
        Release();
        Object.Scale = Vector2.One;
    }

    protected override void OnUpdate()
    {
        if (!isPressing) return;
        currentTime += Time.Delta;
        if (currentTime < currentPressingTime) return;
        currentTime = 0;
        onPressed?.Invoke();
    }

    private void Release()
    {
        isPressing = false;
        ramp?.Stop();
    }

    private void Animate()
    {
        squash?.Stop();
        squash = StartRoutine(Squash());
        if (SFX_Press.Length > 0) Zevra.AudioManager?.PlaySFXByName(SFX_Press);
    }

    private IEnumerator<Wait> Squash()
    {
        for (var t = 0f; t < duration; t += Time.Delta)
        {
            SetScale(1, scaleAmount, t);
            yield return Wait.NextFrame;
        }
        Object.Scale = new Vector2(scaleAmount);
        while (isPressing) yield return Wait.NextFrame;
        for (var t = 0f; t < duration; t += Time.Delta)
        {
            SetScale(scaleAmount, 1, t);
            yield return Wait.NextFrame;
        }
        Object.Scale = Vector2.One;
    }

    private void SetScale(float from, float to, float elapsed) =>
        Object.Scale = new Vector2(float.Lerp(from, to, Math.Clamp(curveAnim.At(elapsed / duration), 0, 1)));

    private IEnumerator<Wait> GetFaster()
    {
        // The first call comes after the longest pause, not at once.
        currentTime = 0;
        for (var held = 0f; held <= timeMaxPressed; held += Time.Delta)
        {
            var share = Math.Clamp(curveAmount.At(held / timeMaxPressed), 0, 1);
            currentPressingTime = maxTimeCallPressed + (minTimeCallPressed - maxTimeCallPressed) * share;
            yield return Wait.NextFrame;
        }
        currentPressingTime = minTimeCallPressed;
    }
}
