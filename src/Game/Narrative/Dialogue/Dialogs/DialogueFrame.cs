using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Puts a dialog's box and speaker, and the options of a menu, into their places in any window. In a tall one the options lie
/// under the box, which moves up for them.
/// </summary>
public sealed class DialogueFrame : Component
{
    private const float Widest = 1500, SideMargin = 60, OptionsWidth = 700, OptionsAbove = 82;

    private float options;

    public SceneObject? Box { get; init; }
    public SceneObject? Speaker { get; init; }
    public SceneObject? Options { get; init; }

    /// <summary>How high the options are that belong to the box; 0: there are none.</summary>
    public float OptionsHeight
    {
        get => options;
        set
        {
            if (options == value) return;
            options = value;
            Fit();
        }
    }

    private static float Below => ByWindow.IsTall ? 60 : 30;
    private static float Height => ByWindow.IsTall ? 308 : 286;

    protected override void OnCreate() => Fit();

    protected override void OnResize() => Fit();

    public void Fit()
    {
        var window = Canvas.WindowSize;
        var isTall = ByWindow.IsTall;
        var width = Math.Min(Widest, window.X - SideMargin);
        var bottom = Below + (isTall && options > 0 ? options + 30 : 0);
        var top = bottom + Height;
        Box?.Layout = Place.Bottom(bottom, width, Height);
        if (Options is not null)
        {
            Options.Layout = isTall
                ? Place.Bottom(Below, width, options)
                : Place.Bottom(top + OptionsAbove, OptionsWidth, options, (width - OptionsWidth) / 2);
            // Above the box there is room for five; more become smaller.
            Options.Scale = new(isTall ? 1 : Math.Min(1, (window.Y - top - OptionsAbove - Below) / options));
        }
        if (Speaker is not null) PlaceSpeaker(isTall ? 0 : 310 - width / 2, top, window.Y, isTall ? 1130 : 830);
    }

    /// <summary>The feet stand 300 under the box's upper edge, where the box cuts the speaker off.</summary>
    private void PlaceSpeaker(float x, float boxTop, float windowTop, float height)
    {
        const float Sunk = 300, HiddenByBox = 60, Air = 40;
        height = Math.Min(height, windowTop - boxTop + Sunk - Air);
        Speaker!.Layout = new RectLayout
        {
            Anchor = new Vector2(0.5f, 0),
            Pivot = new Vector2(0.5f, 0),
            Position = new Vector2(x, boxTop - HiddenByBox),
            Size = new Vector2(height * 1.2f, windowTop - boxTop + HiddenByBox),
        };
        Speaker.Get<DialogueSpeaker>()?.Fit(height, Sunk - HiddenByBox);
    }
}
