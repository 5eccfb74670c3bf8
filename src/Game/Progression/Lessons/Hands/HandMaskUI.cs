using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A hand that points at something, or at a place in the world, and stays with it however it or the camera moves.</summary>
public sealed class HandMaskUI : Component
{
    /// <summary>Free room around what is pointed at, and around a bare place, in interface units.</summary>
    private const float Margin = 18, PlaceMargin = 60;

    /// <summary>What the drawn hand needs behind the tip of its finger.</summary>
    private const float Length = 130;

    private const float FadeSeconds = 0.25f, PressSeconds = 0.35f, WaySeconds = 0.9f, RestSeconds = 0.45f;

    /// <summary>From an idol's feet to its head, in world units.</summary>
    private static readonly Rect Body = new(-0.55f, -0.05f, 1.1f, 2);

    private static readonly Vector2 FirstCutOut = new(100, 100);

    /// <summary>The picture, with the tip of its finger on the hand's own place.</summary>
    public required SceneObject Hand { get; init; }

    /// <summary>Shared by all hands.</summary>
    public required HandShade Shade { get; init; }

    private SceneObject? target, goal;
    private Vector3? place;
    private Vector2 cutOut;
    private ZTTutorialController.HandsType type;
    private bool hasShade;
    private NavigationItem? popup;
    private float seconds;

    public SceneObject? Target => target.OrNone();
    public SceneObject? Goal => goal.OrNone();

    /// <summary>The place in the world that is pointed at, when it is no object.</summary>
    public Vector3? Place => place;

    /// <summary>Through which places are seen. Without one it is the main camera.</summary>
    public Camera? View { get; set; }

    /// <summary>What stays out of the shade, in interface units; null while this hand wants no shade.</summary>
    internal Rect? Hole { get; private set; }

    /// <summary>How dark its shade is, 0 to 1. A popup stays bright: it has dimmed the rest itself.</summary>
    internal float Darkness => Hole is null || popup is not null ? 0 : Shown;

    /// <summary>A place only tells where to look, so the shade around it lets touches through.</summary>
    internal bool KeepsOff => Hole is not null && place is null;

    /// <summary>The popup in which nothing but the target can be touched.</summary>
    internal NavigationItem? HeldPopup => KeepsOff ? popup.OrNone() : null;

    private float Shown => Math.Min(1, seconds / FadeSeconds);

    /// <summary>Points at something.</summary>
    /// <param name="target">An interface object, somebody in the academy, or something with a collider.</param>
    /// <param name="type">From where; in a popup always from where the hand hides none of its words.</param>
    /// <param name="shade">Nothing but the target can be touched.</param>
    /// <param name="goal">Shows how the target is dragged there.</param>
    public void PointAt(SceneObject target, ZTTutorialController.HandsType type, bool shade, SceneObject? goal)
    {
        if (Object.Active && this.target == target && this.goal == goal && hasShade == shade) return;
        (this.target, this.goal, place) = (target, goal, null);
        popup = target.GetInParents<NavigationItem>();
        Begin(type, shade);
    }

    /// <summary>Points at a place in the world.</summary>
    public void PointAt(Vector3 position, ZTTutorialController.HandsType type, bool shade)
    {
        (target, goal, place, cutOut, popup) = (null, null, position, FirstCutOut, null);
        Begin(type, shade);
    }

    /// <summary>Moves the hand, and its cut-out with it, to another place in the world.</summary>
    public void UpdatePosition(Vector3 position) => (target, goal, place) = (null, null, position);

    public void EnableBackGround(bool state) => hasShade = state;

    /// <summary>The cut-out around a place, in interface units. An object has the cut-out of its own size.</summary>
    public void SetBackgroundSize(float width, float height) => cutOut = new(width, height);

    public void Hide()
    {
        (target, goal, place, Hole) = (null, null, null, null);
        Object.Active = false;
        Shade.Refresh();
    }

    protected override void OnLateUpdate()
    {
        seconds += Time.RealDelta;
        Follow();
    }

    private void Begin(ZTTutorialController.HandsType from, bool shade)
    {
        Log.Info("Hand");
        (type, hasShade, seconds) = (from, shade, 0);
        Hand.Scale = Vector2.One;
        Object.Active = true;
        Follow();
    }

    private void Follow()
    {
        // What cannot be seen is not pointed at, and keeps nobody from anything.
        var shown = goal is null || goal.IsAlive() ? FindArea() : null;
        Hand.Active = shown is not null;
        Hole = hasShade ? shown?.Grow((place is null ? Margin : PlaceMargin) * (1 + 3 * Easing.OutCubic(1 - Shown))) : null;
        Shade.Refresh();
        if (shown is not { } area) return;
        if (goal is null) Tap(area);
        else Drag(area.Center, AreaOf(goal).Center);
    }

    private Rect? FindArea()
    {
        if (place is not { } position) return target.OrNone() is { ActiveInHierarchy: true } at ? AreaOf(at) : null;
        if ((View.OrNone() ?? Camera.Main) is not { } camera) return null;
        return new Rect(camera.WorldToScreen(position) / Canvas.PixelsPerUnit - cutOut / 2, cutOut);
    }

    private void Tap(Rect area)
    {
        var (tip, angle) = Approach(area);
        var back = float.DegreesToRadians(angle - 90);
        Hand.Angle = angle;
        Hand.WorldPosition = new Vector3(tip + new Vector2(MathF.Cos(back), MathF.Sin(back)) * 26 * (0.5f + 0.5f * MathF.Cos(seconds * 6)), 0);
    }

    /// <summary>Where the finger touches, and how the hand is turned.</summary>
    private (Vector2 Tip, float Angle) Approach(Rect area)
    {
        if (type == ZTTutorialController.HandsType.Down && popup is null) return (new(area.Center.X, place is null ? area.Top : area.Center.Y + Margin), 180);
        if (place is not null) return (area.Center, 24);
        if (target!.Layout is null && ColliderOf(target) is null) return (area.Center - new Vector2(0, area.Height * 0.15f), 24);
        // At the edge, since the middle is where the words are.
        var inset = Math.Min(area.Height * 0.3f, 30);
        // At the window's right edge the hand comes from the left.
        var side = area.Center.X + Length > Canvas.WindowSize.X ? -1 : 1;
        if (area.Min.Y + inset > Length) return (new(area.Center.X + side * area.Width * 0.2f, area.Min.Y + inset), side * 24);
        return area.Max.X - inset + Length > Canvas.WindowSize.X
            ? (new(area.Min.X + inset, area.Center.Y), -80)
            : (new(area.Max.X - inset, area.Center.Y), 80);
    }

    /// <summary>Takes hold, goes there, and begins again.</summary>
    private void Drag(Vector2 from, Vector2 to)
    {
        var at = seconds % (PressSeconds + WaySeconds + RestSeconds);
        Hand.Angle = 24;
        Hand.Scale = new Vector2(at < PressSeconds ? 1.15f - 0.15f * at / PressSeconds : 1);
        Hand.WorldPosition = new Vector3(Vector2.Lerp(from, to, Easing.InOutSine(Math.Clamp((at - PressSeconds) / WaySeconds, 0, 1))), 0);
    }

    /// <summary>A thing in the world is as large as what takes its taps; an idol is as large as it looks.</summary>
    private static Collider? ColliderOf(SceneObject o) => o.Get<RiroInteractionController>() is null ? o.Get<Collider>() : null;

    /// <summary>Where something shows, in interface units.</summary>
    internal static Rect AreaOf(SceneObject o)
    {
        var own = o.Layout is not null ? o.LocalRect : ColliderOf(o) is { Bounds: var bounds } ? Rect.FromCorners(o.ToLocal(bounds.Min), o.ToLocal(bounds.Max)) : Body;
        var pixels = ScreenPoints.AreaOf(o, own);
        return Rect.FromCorners(pixels.Min / Canvas.PixelsPerUnit, pixels.Max / Canvas.PixelsPerUnit);
    }
}
