using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A button that shrinks evenly under a press, where others squash.</summary>
public class TweenButton : Button
{
    private const float Pressed = 0.9f, Seconds = 0.2f;

    public Func<float, float> pressEase = Easing.OutCubic, releaseEase = Easing.OutBack;

    /// <summary>The same handlers as <see cref="Button.Clicked"/>.</summary>
    public new Action? OnClick
    {
        get => Clicked;
        set => Clicked = value;
    }

    /// <summary>Off, it also lets the pointer through.</summary>
    public void SetEnable(bool flag) => CatchesPointer = Interactable = flag;

    protected override (Vector2 Scale, float Seconds, Func<float, float> Curve) MotionFrom(ControlState last) =>
        State == ControlState.Pressed ? (new Vector2(Pressed), Seconds, pressEase) : (Vector2.One, Seconds, releaseEase);
}
