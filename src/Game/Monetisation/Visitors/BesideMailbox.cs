using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Slides a visitor's bubble aside while it would cover the mailbox's sign, as from far away. Its tail stays over the head.</summary>
internal sealed class BesideMailbox : Component
{
    /// <summary>Between the two signs, with the badge on the bubble's corner.</summary>
    private const float Gap = 36;

    /// <summary>The tail stays so far inside the bubble's round ends.</summary>
    private const float TailRoom = 60;

    /// <summary>The bubble bobs, and must not slide to and fro with that.</summary>
    private const float Bobbing = 16;

    private float shift;

    public required SceneObject Tail { get; init; }

    protected override void OnLateUpdate()
    {
        var wanted = FindShift();
        if (shift == wanted) return;
        shift = BubbleLook.Toward(shift, wanted);
        Object.Layout!.Position = Object.Layout.Position with { X = shift };
        Tail.Layout!.Position = Tail.Layout.Position with { X = -shift };
    }

    /// <summary>In the bubble's own units.</summary>
    private float FindShift()
    {
        if (MailboxController.Instace.OrNone()?.sign is not { ActiveInHierarchy: true } sign) return 0;
        var (own, other) = (AreaOf(Object), AreaOf(sign));
        var unit = own.Width / Object.Size.X;
        var reach = shift == 0 ? 0 : Bobbing * unit;
        if (unit == 0 || own.Top + reach < other.Bottom || own.Bottom - reach > other.Top) return 0;
        var middle = own.Center.X - shift * unit;
        var apart = (own.Width + other.Width) / 2 + Gap * unit - MathF.Abs(middle - other.Center.X);
        var most = Math.Max(0, Object.Size.X / 2 - TailRoom);
        return Math.Clamp(apart / unit, 0, most) * (middle < other.Center.X ? -1 : 1);
    }

    private static Rect AreaOf(SceneObject sign) => Rect.FromCorners(sign.ToWorld(sign.LocalRect.Min), sign.ToWorld(sign.LocalRect.Max));
}
