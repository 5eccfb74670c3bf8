using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A hand that points at something and stays with it wherever it moves. Everything else may lie in the shade meanwhile.</summary>
public sealed class HandMaskUI : Component
{
    /// <summary>Free room around what is pointed at, in interface units.</summary>
    private const float Margin = 18;

    private const float FadeSeconds = 0.25f, PressSeconds = 0.35f, WaySeconds = 0.9f, RestSeconds = 0.45f;

    /// <summary>From an idol's feet to its head, in world units.</summary>
    private static readonly Rect Body = new(-0.55f, -0.05f, 1.1f, 2);

    private static readonly Color Shade = Palette.Ink.WithAlpha(0.55f);

    /// <summary>The picture, with the tip of its finger on the hand's own place.</summary>
    public required SceneObject Hand { get; init; }

    /// <summary>Keeps the player from what is not meant.</summary>
    public required Spotlight Mask { get; init; }

    private SceneObject? target, goal;
    private ZTTutorialController.HandsType type;
    private bool hasShade;
    private float shown, seconds;

    public SceneObject? Target => target.OrNone();
    public SceneObject? Goal => goal.OrNone();

    /// <summary>Points at something.</summary>
    /// <param name="target">An interface object, or somebody in the academy.</param>
    /// <param name="type">From where.</param>
    /// <param name="shade">Nothing but the target can be touched.</param>
    /// <param name="goal">Shows how the target is dragged there.</param>
    public void PointAt(SceneObject target, ZTTutorialController.HandsType type, bool shade, SceneObject? goal)
    {
        if (Object.Active && this.target == target && this.goal == goal && hasShade == shade) return;
        (this.target, this.goal, this.type, hasShade) = (target, goal, type, shade);
        shown = seconds = 0;
        Hand.Angle = type == ZTTutorialController.HandsType.Down ? 180 : 24;
        Object.Active = true;
        Follow();
    }

    public void Hide()
    {
        target = goal = null;
        Object.Active = false;
    }

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (target.OrNone() is not { ActiveInHierarchy: true } at || (goal is not null && !goal.IsAlive()))
        {
            Show(false);
            return;
        }
        Show(true);
        shown = Math.Min(1, shown + Time.RealDelta / FadeSeconds);
        seconds += Time.RealDelta;
        var area = AreaOf(at);
        Mask.Hole = new Rect(area.Min - Mask.Object.ToWorld(default), area.Size).Grow(Margin * (1 + 3 * Easing.OutCubic(1 - shown)));
        Mask.Tint = Shade.WithAlpha(Shade.A * shown);
        var tip = type == ZTTutorialController.HandsType.Down ? new Vector2(area.Center.X, area.Top) : area.Center - new Vector2(0, area.Height * 0.15f);
        Hand.WorldPosition = new Vector3(goal is null ? tip + Tapping() : Dragging(area.Center, AreaOf(goal).Center), 0);
    }

    /// <summary>What cannot be seen is not pointed at, and keeps nobody from anything.</summary>
    private void Show(bool value)
    {
        Hand.Active = value;
        Mask.Object.Active = value && hasShade;
    }

    private Vector2 Tapping()
    {
        var away = 26 * (0.5f + 0.5f * MathF.Cos(seconds * 6));
        return type == ZTTutorialController.HandsType.Down ? new Vector2(0, away) : new Vector2(away * 0.4f, -away);
    }

    /// <summary>Takes hold, goes there, and begins again.</summary>
    private Vector2 Dragging(Vector2 from, Vector2 to)
    {
        var at = seconds % (PressSeconds + WaySeconds + RestSeconds);
        Hand.Scale = new Vector2(at < PressSeconds ? 1.15f - 0.15f * at / PressSeconds : 1);
        return Vector2.Lerp(from, to, Easing.InOutSine(Math.Clamp((at - PressSeconds) / WaySeconds, 0, 1)));
    }

    /// <summary>Where something shows, in interface units.</summary>
    private static Rect AreaOf(SceneObject o)
    {
        var own = o.Layout is null ? Body : o.LocalRect;
        return Rect.FromCorners(o.ToScreen(own.Min) / Canvas.PixelsPerUnit, o.ToScreen(own.Max) / Canvas.PixelsPerUnit);
    }
}
