using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The thermometer of love. During bonus time it glows and runs down with the seconds.</summary>
internal sealed class HeartMeter : Component
{
    /// <summary>Of the picture's height: the bulb is always filled, and the sign on top never.</summary>
    private const float ShownEmpty = 100 / 620f, ShownFull = 516 / 620f;

    private static readonly Vector2 BulbInPicture = new(0.5f, 0.11f);

    public required FillMeter Fill { get; init; }
    public required SceneObject Light { get; init; }
    public required SceneObject Body { get; init; }

    /// <summary>Where hearts fly to.</summary>
    public required SceneObject Bulb { get; init; }

    private static AnimatorController Pulsing { get; } = new()
    {
        new AnimatorState("Pulse", new AnimationClip(0.8f)
        {
            { "", Channel.Alpha, new AnimationCurve((0, 0.6f, Easing.InOutSine), (0.4f, 1, Easing.InOutSine), (0.8f, 0.6f)) },
        }) { Next = "Pulse" },
    };

    public static SceneObject Declare(out HeartMeter meter)
    {
        var fill = Kit.Frame("heart-meter-fill").Part(out Image picture);
        picture.Fill = FillMode.FromBottom;
        meter = new HeartMeter
        {
            Fill = new FillMeter { progressFill = picture, durationFill = 0.5f, shownEmpty = ShownEmpty, shownFull = ShownFull },
            Light = Kit.Frame("heart-meter-full").With(new Animator { Controller = Pulsing }).Off(),
            Bulb = new SceneObject("Bulb") { Layout = new RectLayout { Anchor = BulbInPicture, Size = new(80) } },
            Body = new SceneObject("Body") { Layout = new RectLayout { Anchor = BulbInPicture, Pivot = BulbInPicture, Size = new(120, 620) } },
        };
        meter.Body.With(meter.Light, Kit.Frame("heart-meter-track"), fill.With(meter.Fill), Kit.Frame("heart-meter-top"), meter.Bulb);
        var whole = new SceneObject("HeartMeter") { Components = { meter }, Children = { meter.Body } };
        return whole.With(new ByWindow
        {
            Wide = Place.TopLeft(24, 220, 120, 620),
            // Ends above the stand beneath it, which has signs over its roof.
            Tall = Place.TopLeft(24, 148, 120, 620),
            Changed = tall => whole.Scale = new(tall ? 0.7f : 1),
        });
    }

    public void Rise(float share) => Fill.SetProgress(share, ExtraFull: false);

    public void RunDown(float share) => Fill.JumpTo(share);

    public void Glow() => Light.Active = true;

    public void Bump()
    {
        if (this.IsAlive()) Body.PunchScale(new Vector2(0.24f, 0.05f), 0.5f);
    }

    public void Empty()
    {
        Fill.JumpTo(0);
        Light.Active = false;
    }
}
