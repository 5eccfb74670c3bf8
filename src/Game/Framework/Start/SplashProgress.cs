using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The start's progress bar; a star rides on its end.</summary>
public sealed class SplashProgress : Component
{
    private const float Width = 760;
    private const float Quickness = 6;

    private readonly ProgressBar bar;
    private readonly Label label;
    private readonly SceneObject star;
    private float shown;
    private int percent = -1;

    private SplashProgress(ProgressBar bar, Label label, SceneObject star) => (this.bar, this.label, this.star) = (bar, label, star);

    /// <summary>How far the start has got, from 0 to 1.</summary>
    public float Value { get; set; }

    public static SceneObject Declare(out SplashProgress progress)
    {
        var track = Kit.Bar("pink").At(Place.Center(Width, 40)).Part(out ProgressBar bar);
        bar.FollowTime = 0;
        var text = Kit.Text("", TextStyles.Number.Centered()).At(Place.Center(200, 40)).Part(out Label label);
        var star = Kit.Icon("fame", 56).At(Place.Left(0, 56, 56));
        return new SceneObject("Progress")
        {
            Components =
            {
                new Panel { Tint = Color.Hex("#26143A").WithAlpha(0.55f), CornerRadius = 46 },
                new ByWindow { Wide = Place.Bottom(38, 812, 92), Tall = Place.Bottom(185, 812, 92) },
                (progress = new SplashProgress(bar, label, star)),
            },
            Children = { track, star, text },
        };
    }

    protected override void OnUpdate()
    {
        if (shown == Value && percent >= 0) return;
        shown += (Value - shown) * Math.Min(1, Time.RealDelta * Quickness);
        if (MathF.Abs(Value - shown) < 0.002f) shown = Value;
        bar.Value = shown;
        star.Layout!.Position = new Vector2((Object.Size.X - Width) / 2 + Width * shown - 28, 2);
        if (percent == (int)(shown * 100)) return;
        percent = (int)(shown * 100);
        label.Text = Numbers.Percent(percent);
    }
}
