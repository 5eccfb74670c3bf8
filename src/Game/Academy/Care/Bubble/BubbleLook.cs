using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The frame of a care bubble: hunger is urgent, everything else can wait. Bubbles of idols that stand close together lean
/// away from each other, so that each can be seen and tapped.
/// </summary>
internal sealed class BubbleLook : Component
{
    public const string Urgent = "Urgent";

    private const float Width = 124, FromTipToMiddle = 91, Steepest = 0.72f, SecondsToLean = 0.15f;

    private static readonly List<BubbleLook> All = [];

    public required Image Frame { get; init; }
    public required Image Icon { get; init; }

    /// <summary>Turns about the tip.</summary>
    private SceneObject Leaning => Frame.Object.Parent!;

    public void SetUrgent(bool isUrgent)
    {
        Frame.Picture = Kit.Piece(isUrgent ? "care-bubble-urgent" : "care-bubble");
        Get<Animator>()!.SetBool(Urgent, isUrgent);
    }

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);

    protected override void OnLateUpdate()
    {
        var way = 0f;
        foreach (var other in All)
            if (other != this) way += WayFrom(other);
        var wanted = -MathF.Asin(Math.Clamp(way / FromTipToMiddle, -Steepest, Steepest)) * 180 / MathF.PI;
        var missing = wanted - Leaning.Angle;
        if (missing == 0) return;
        Leaning.Angle = Math.Abs(missing) < 0.5f ? wanted : Leaning.Angle + missing * Math.Clamp(Time.Delta / SecondsToLean, 0, 1);
        Icon.Object.Angle = -Leaning.Angle;
    }

    /// <summary>How far to the right this bubble must go to make half of the room that the two need.</summary>
    private float WayFrom(BubbleLook other)
    {
        var apart = (Object.WorldPosition - other.Object.WorldPosition) / ScreenSized.UnitsPerPixel;
        var needed = Width * Width - apart.Y * apart.Y;
        if (needed <= 0) return 0;
        var missing = MathF.Sqrt(needed) - Math.Abs(apart.X);
        if (missing <= 0) return 0;
        var isRight = apart.X == 0 ? Object.Id > other.Object.Id : apart.X > 0;
        return (isRight ? missing : -missing) / 2;
    }
}
