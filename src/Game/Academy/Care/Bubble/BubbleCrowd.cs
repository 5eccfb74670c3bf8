using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Finds each care bubble a place where it covers neither a face nor another bubble, a countdown or the mailbox's sign, so that idols can stand side by side,
/// and where no counter covers it, if there is such a place.
/// Lengths are interface units, as bubbles keep their size on the screen.
/// </summary>
internal static class BubbleCrowd
{
    public const float Radius = 66, ToMiddle = 91;

    /// <summary>In units of the world.</summary>
    public const float FaceRadius = 0.28f;

    private const int Steepest = 90, AngleStep = 6;

    private const float DotRadius = 10;

    /// <summary>A dot that is hidden is as bad as so many more in the trail.</summary>
    private const float DotsPerHidden = 2;

    /// <summary>So many degrees of leaning are as bad as one more dot in the trail.</summary>
    private const float DegreesPerDot = 16;

    /// <summary>So far under the counters is as bad as one more dot in the trail.</summary>
    private const float UnitsPerDot = 5;

    /// <summary>In units of the world: a view that moves less in a frame has come to rest, and one that has moved less in all shows the same.</summary>
    private const float Rest = 0.01f, Same = 0.1f;

    private static readonly List<BubbleLook> All = [];
    private static readonly List<(Vector2 Middle, float Radius)> Taken = [];
    private static SignOrder order;

    /// <summary>As the view had come to rest, and as it was in the last frame: nothing jumps about while the player moves it.</summary>
    private static CounterRow counters, lastCounters;

    public static void Add(BubbleLook bubble) => All.Add(bubble);

    public static void Remove(BubbleLook bubble) => All.Remove(bubble);

    /// <summary>Each bubble asks in each frame; the first one's question counts, and only if somebody has moved.</summary>
    public static void Arrange(BubbleLook asking)
    {
        if (All[0] != asking) return;
        FollowView();
        if (!order.IsStale(Standing())) return;
        Taken.Clear();
        AddMailbox();
        if (ZTGameManager.Instance?.userIdolsManager is { } roster)
        {
            foreach (var idol in roster.UserIdolsGameObjects.Values)
            {
                AddFace(idol);
                if (TimerOver(idol) is { } timer) AddTimer(timer);
            }
            AddFace(roster.playerAvatar.OrNone()?.Object);
        }
        // Those at the back have free air above them; who stands in front takes what is left.
        All.Sort(static (a, b) => (b.Object.Parent!.WorldPosition.Y, a.Object.Id).CompareTo((a.Object.Parent!.WorldPosition.Y, b.Object.Id)));
        foreach (var bubble in All)
        {
            bubble.Wanted = FindRoom(AnchorOf(bubble), Inclination(bubble));
            Taken.Add((MiddleOf(AnchorOf(bubble), bubble.Wanted.Angle, bubble.Wanted.Reach), Radius));
        }
        foreach (var bubble in All) bubble.HiddenDots = DotsInTheWay(AnchorOf(bubble), bubble.Wanted.Angle);
    }

    private static void FollowView()
    {
        var now = CounterRow.Now;
        if (now.IsNear(lastCounters, Rest) && !now.IsNear(counters, Same)) counters = now;
        lastCounters = now;
    }

    /// <summary>Changes with the view, the signs on show and the places of people.</summary>
    private static int Standing()
    {
        var hash = new HashCode();
        hash.Add(ScreenSized.UnitsPerPixel);
        hash.Add(counters);
        if (MailboxController.Instace.OrNone() is { sign.ActiveInHierarchy: true } mailbox) hash.Add(mailbox.isReady);
        // A sum, as arranging changes their order.
        var bubbles = 0;
        foreach (var bubble in All) bubbles += HashCode.Combine(bubble, bubble.Object.WorldPosition);
        hash.Add(bubbles);
        if (ZTGameManager.Instance?.userIdolsManager is { } roster)
        {
            foreach (var idol in roster.UserIdolsGameObjects.Values)
            {
                var timer = TimerOver(idol);
                hash.Add((idol.OrNone()?.WorldPosition ?? default, timer is not null, timer?.Aside));
            }
            hash.Add(roster.playerAvatar.OrNone()?.Object.WorldPosition ?? default);
        }
        return hash.ToHashCode();
    }

    private static void AddFace(SceneObject? person)
    {
        if (person.OrNone() is { ActiveInHierarchy: true } shown && shown.GetInChildren<CharacterFigure>() is { } figure)
            Taken.Add((figure.Object.ToWorld(figure.Head) / ScreenSized.UnitsPerPixel, FaceRadius / ScreenSized.UnitsPerPixel));
    }

    /// <summary>Its sign is wide: a row of three circles.</summary>
    private static void AddMailbox()
    {
        if (MailboxController.Instace.OrNone()?.sign is not { ActiveInHierarchy: true } sign) return;
        var (middle, radius) = (sign.ToWorld(sign.LocalRect.Center) / ScreenSized.UnitsPerPixel, sign.LocalRect.Height / 2);
        for (var side = -1; side <= 1; side++) Taken.Add((middle + new Vector2(side * (sign.LocalRect.Width / 2 - radius), 0), radius));
    }

    private static InteractionTimer? TimerOver(SceneObject? person) =>
        person.OrNone()?.Get<RiroInteractionController>()?.Timer is { IsShown: true, Object.ActiveInHierarchy: true } timer ? timer : null;

    private static void AddTimer(InteractionTimer timer)
    {
        var tip = timer.Object.WorldPosition.AsVector2() / ScreenSized.UnitsPerPixel + new Vector2(timer.Aside, 0);
        Taken.Add((tip + TimerScreen.Middle, TimerScreen.Radius));
        Taken.Add((tip + TimerScreen.VideoMiddle(timer.VideoSide), TimerScreen.VideoRadius));
    }

    /// <summary>Away from the bubbles around it, each making half of the room that two need.</summary>
    private static float Inclination(BubbleLook bubble)
    {
        var way = 0f;
        foreach (var other in All)
            if (other != bubble) way += Yield(AnchorOf(bubble) - AnchorOf(other), Radius, bubble.Object.Id > other.Object.Id);
        return float.RadiansToDegrees(MathF.Asin(Math.Clamp(way / ToMiddle, -1, 1)));
    }

    /// <summary>How far to the right one of two signs has to go to make half of the room that both need.</summary>
    /// <param name="apart">The way to it from the other one.</param>
    /// <param name="radius">That of each.</param>
    /// <param name="isLater">Decides if they stand above each other.</param>
    internal static float Yield(Vector2 apart, float radius, bool isLater)
    {
        if (apart.Length() >= 2 * radius) return 0;
        var missing = MathF.Sqrt(4 * radius * radius - apart.Y * apart.Y) - Math.Abs(apart.X);
        return ((apart.X == 0 ? isLater : apart.X > 0) ? missing : -missing) / 2;
    }

    private static (float Angle, float Reach) FindRoom(Vector2 anchor, float inclination)
    {
        var (best, least) = ((0f, 0f), float.PositiveInfinity);
        for (var dots = 0; dots <= BubbleLook.MostDots && dots < least; dots++)
        {
            for (var angle = -Steepest; angle <= Steepest; angle += AngleStep)
            {
                var middle = MiddleOf(anchor, angle, dots * BubbleLook.DotStep);
                var cost = dots + Math.Abs(angle - inclination) / DegreesPerDot + Covered(middle) / UnitsPerDot;
                if (cost >= least || !IsFree(middle, Radius)) continue;
                // Past a face the trail is broken, and the bubble seems to belong to whoever is there.
                cost += DotsPerHidden * BitOperations.PopCount((uint)DotsInTheWay(anchor, angle, dots));
                if (cost < least) (best, least) = ((angle, dots * BubbleLook.DotStep), cost);
            }
        }
        return best;
    }

    /// <summary>More than a whole bubble makes no difference.</summary>
    private static float Covered(Vector2 middle) =>
        Math.Min(counters.Covers(middle * ScreenSized.UnitsPerPixel, Radius * ScreenSized.UnitsPerPixel) / ScreenSized.UnitsPerPixel, 2 * Radius);

    private static bool IsFree(Vector2 middle, float radius)
    {
        foreach (var other in Taken)
            if (Vector2.Distance(middle, other.Middle) < radius + other.Radius) return false;
        return true;
    }

    private static int DotsInTheWay(Vector2 anchor, float angle, int dots = BubbleLook.MostDots)
    {
        var hidden = 0;
        for (var i = 0; i < dots; i++)
            if (!IsFree(MiddleOf(anchor, angle, (i + 0.5f) * BubbleLook.DotStep - ToMiddle), DotRadius)) hidden |= 1 << i;
        return hidden;
    }

    private static Vector2 AnchorOf(BubbleLook bubble) => bubble.Object.WorldPosition.AsVector2() / ScreenSized.UnitsPerPixel;

    private static Vector2 MiddleOf(Vector2 anchor, float angle, float reach)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return anchor + new Vector2(sin, cos) * (ToMiddle + reach);
    }
}
