using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The frame of a care bubble: hunger is urgent, everything else can wait. It leans and rises to where
/// <see cref="BubbleCrowd"/> has found room for it, and a trail of dots shows whose it is.
/// </summary>
internal sealed class BubbleLook : Component
{
    public const string Urgent = "Urgent";

    /// <summary>From one dot of the trail to the next, and how many there can be.</summary>
    public const int DotStep = 26, MostDots = 14;

    private const float SecondsToLean = 0.15f;

    private float angle, reach;
    private int hiddenDots;

    public required Image Frame { get; init; }
    public required Image Icon { get; init; }

    /// <summary>Hang below the tip, the nearest first.</summary>
    public required SceneObject[] Dots { get; init; }

    /// <summary>Degrees from upright, to the right, and the length of the trail.</summary>
    public (float Angle, float Reach) Wanted { get; set; }

    /// <summary>A bit for each dot that would lie on a face or a bubble, counted from the head.</summary>
    public int HiddenDots { get; set; }

    /// <summary>Moves away from the head. The sign itself belongs to the animation, which makes it bob.</summary>
    private SceneObject Rising => Frame.Object.Parent!;

    /// <summary>Turns about the point over the head.</summary>
    private SceneObject Leaning => Rising.Parent!;

    public void SetUrgent(bool isUrgent)
    {
        Frame.Picture = Kit.Piece(isUrgent ? "care-bubble-urgent" : "care-bubble");
        Get<Animator>()!.SetBool(Urgent, isUrgent);
    }

    protected override void OnEnable() => BubbleCrowd.Add(this);

    protected override void OnDisable() => BubbleCrowd.Remove(this);

    protected override void OnLateUpdate()
    {
        BubbleCrowd.Arrange(this);
        if ((angle, reach) == Wanted && hiddenDots == HiddenDots) return;
        hiddenDots = HiddenDots;
        (angle, reach) = (Toward(angle, Wanted.Angle), Toward(reach, Wanted.Reach));
        Leaning.Angle = -angle;
        Icon.Object.Angle = angle;
        Rising.Layout!.Position = new Vector2(0, reach);
        var shown = (int)(reach + 1) / DotStep;
        for (var i = 0; i < Dots.Length; i++) Dots[i].Active = i < shown && (hiddenDots >> (shown - 1 - i) & 1) == 0;
    }

    internal static float Toward(float value, float wanted) =>
        Math.Abs(wanted - value) < 0.5f ? wanted : value + (wanted - value) * Math.Clamp(Time.Delta / SecondsToLean, 0, 1);
}
