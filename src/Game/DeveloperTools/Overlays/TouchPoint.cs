using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The marker of one touch: a dot, a cross through the whole window, and its place counted from the middle.</summary>
public sealed class TouchPoint : Component
{
    /// <summary>It is gone after a sixth of a second.</summary>
    private const float FadeSpeed = 6;

    public required UiLines Line;
    public required SceneObject Pointer;
    public required Label Text;
    public required CanvasGroup CanvasG;

    private Vector2? written;

    public bool visible { get; private set; }

    /// <param name="screenW">Half the canvas's width.</param>
    /// <param name="screenH">Half its height.</param>
    /// <param name="touchPoint">From its lower left corner.</param>
    /// <param name="OnlyPointers">Only the dot.</param>
    public void SetPoint(float screenW, float screenH, Vector2 touchPoint, bool OnlyPointers)
    {
        visible = true;
        CanvasG.Alpha = 1;
        var at = touchPoint - new Vector2(screenW, screenH);
        Line.Object.Active = Text.Object.Active = !OnlyPointers;
        (Line.Points[0], Line.Points[1]) = (new(screenW, at.Y), new(-screenW, at.Y));
        (Line.Points[2], Line.Points[3]) = (new(at.X, screenH), new(at.X, -screenH));
        Pointer.Layout!.Position = at;
        if (written == at) return;
        written = at;
        Text.Text = string.Create(SaveCulture.Instance, $"{at.X:0.#} X {at.Y:0.#}");
        // Towards the middle, so that it stays inside the window.
        Text.Object.Layout!.Position = new(at.X > 0 ? -150 : 150, at.Y > 0 ? -48 : 48);
    }

    public void SetCrossColor(Color color) => Line.Tint = color;

    public void Desapair() => visible = false;

    internal static SceneObject Declare()
    {
        var (lines, group) = (new UiLines { Points = new Vector2[4], Width = 3 }, new CanvasGroup { BlocksPointer = false });
        var dot = new SceneObject("Dot") { Layout = Place.Center(56, 56) }.With(new Panel { Tint = Color.White.WithAlpha(0.9f), CornerRadius = 28 }).With(
            new SceneObject("Core") { Layout = Place.Center(44, 44) }.With(new Panel { Tint = Palette.Pink, CornerRadius = 22 }),
            Kit.Text("", TextStyles.Number with { Size = 28 }).At(Place.Center(260, 40)).Part(out Label text));
        return new SceneObject("TouchPoint") { Layout = Place.Fill() }
            .With(new SceneObject("Cross") { Layout = Place.Center(0, 0) }.With(lines), dot)
            .With(group, new TouchPoint { Line = lines, Pointer = dot, Text = text, CanvasG = group });
    }

    protected override void OnUpdate()
    {
        if (!visible && CanvasG.Alpha > 0) CanvasG.Alpha = Math.Max(0, CanvasG.Alpha - FadeSpeed * Time.Delta);
    }
}
