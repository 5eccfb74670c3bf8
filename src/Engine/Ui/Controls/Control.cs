using System.Numerics;

namespace Encore.Engine;

public enum ControlState
{
    Normal,
    Hovered,
    Pressed,
    Disabled,
}

/// <summary>
/// What the player can press. It is its own touch area, draws nothing itself, and moves like a soft toy: it swells a little
/// under the mouse, gives way to a press and springs back.
/// </summary>
public abstract class Control : Renderer, IMoving, IFocusTarget, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    /// <summary>Smaller controls on the screen can be touched beyond their edges.</summary>
    public const float SmallestTouch = 96;

    /// <summary>The edges of a longer one move no further than those of one with this length, or it would swell into its frame.</summary>
    private const float LongestToSwell = 480;

    private static readonly PerRun<Action<string>?> SoundPlayer = new(static () => null);
    private static readonly Vector2 Squash = new(1.03f, 0.95f), Swollen = new(1.04f);
    private static readonly Func<float, float> ReleaseCurve = Easing.OutBack, HoverCurve = Easing.OutCubic;

    private bool interactable = true, hovered, focused, pressed;
    private ControlState state;
    private Vector2 stretch = Vector2.One, stretchFrom = Vector2.One, stretchTo = Vector2.One;
    private double stretchStart, shakeStart = double.MinValue;
    private float stretchTime, touchSize;
    private Func<float, float> stretchCurve = HoverCurve;

    protected Control() => CatchesPointer = true;

    /// <summary>Plays the sounds that controls name. The game sets it.</summary>
    public static Action<string>? PlaySound
    {
        get => SoundPlayer.Value;
        set => SoundPlayer.Value = value;
    }

    /// <summary>The control's own switch; canvas groups around it can disable it too.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            Refresh();
        }
    }

    /// <summary>Interactable itself, and so are all groups around it.</summary>
    public bool IsUsable => interactable && (!HasObject || CanvasGroup.AllowsInteraction(Object));

    private bool LooksDisabled => !interactable || (HasObject && CanvasGroup.Dims(Object));

    public ControlState State => state;

    /// <summary>Off for what must not swell and squash, such as a text field.</summary>
    public bool Bounces { get; set; } = true;

    /// <summary>Played at a press; "" for none.</summary>
    public string Sound { get; set; } = "";

    public override Rect Bounds
    {
        get
        {
            var rect = Object.LocalRect;
            var more = Vector2.Max(Vector2.Zero, new Vector2(touchSize) - rect.Size);
            return new Rect(rect.Min - more / 2, rect.Size + more);
        }
    }

    /// <summary>Shakes the head: the press was understood, but it cannot be.</summary>
    public void Refuse(string sound = "")
    {
        if (sound.Length > 0) PlaySound?.Invoke(sound);
        shakeStart = Time.RealNow;
        Movements.Start(this);
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        // A finger does not hover.
        if (e.Finger >= 0) return;
        hovered = true;
        Refresh();
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        hovered = false;
        Refresh();
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (!IsUsable) return;
        pressed = true;
        if (Sound.Length > 0) PlaySound?.Invoke(Sound);
        Refresh();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        pressed = false;
        Refresh();
    }

    public virtual bool CanFocus => IsUsable;

    public virtual void OnFocusGained()
    {
        focused = true;
        Refresh();
    }

    public virtual void OnFocusLost()
    {
        focused = false;
        Refresh();
    }

    protected internal override void OnEnable()
    {
        // What stands in the world has units of its own.
        touchSize = Canvas.RootOf(Object) is { Space: CanvasSpace.Screen } ? SmallestTouch : 0;
        Refresh();
    }

    protected internal override void OnDisable()
    {
        hovered = focused = pressed = false;
        state = LooksDisabled ? ControlState.Disabled : ControlState.Normal;
        stretch = stretchTo = Vector2.One;
        shakeStart = double.MinValue;
        Object.Pose = Matrix3x2.Identity;
        OnStateChanged();
    }

    protected internal override void Draw(Painter painter) { }

    /// <summary>Shows the new state.</summary>
    protected virtual void OnStateChanged() { }

    /// <summary>Finds the state that follows from pointer, switch and groups.</summary>
    internal void Refresh()
    {
        var next = LooksDisabled ? ControlState.Disabled
            : !IsUsable ? ControlState.Normal
            : pressed ? ControlState.Pressed
            : hovered || focused ? ControlState.Hovered
            : ControlState.Normal;
        if (next == state) return;
        var last = state;
        state = next;
        if (Bounces && HasObject && IsActiveAndEnabled) Stretch(last);
        OnStateChanged();
    }

    /// <summary>How the control moves into its present <see cref="State"/>.</summary>
    protected virtual (Vector2 Scale, float Seconds, Func<float, float> Curve) MotionFrom(ControlState last) => (
        Vector2.Lerp(Vector2.One, state switch
        {
            ControlState.Pressed => Squash,
            ControlState.Hovered => Swollen,
            _ => Vector2.One,
        }, Math.Min(1, LongestToSwell / Math.Max(Object.LocalRect.Width, Object.LocalRect.Height))),
        state == ControlState.Pressed ? 0.07f : last == ControlState.Pressed ? 0.16f : 0.12f,
        last == ControlState.Pressed ? ReleaseCurve : HoverCurve);

    private void Stretch(ControlState last)
    {
        stretchFrom = stretch;
        (stretchTo, stretchTime, stretchCurve) = MotionFrom(last);
        stretchStart = Time.RealNow;
        Movements.Start(this);
    }

    bool IMoving.Move()
    {
        const float ShakeTime = 0.3f, ShakeWidth = 6;
        var t = stretchTime <= 0 ? 1 : (float)Math.Min(1, (Time.RealNow - stretchStart) / stretchTime);
        stretch = Vector2.Lerp(stretchFrom, stretchTo, t < 1 ? stretchCurve(t) : 1);
        var shaken = (float)Math.Min(1, (Time.RealNow - shakeStart) / ShakeTime);
        var pose = stretch == Vector2.One ? Matrix3x2.Identity : Matrix3x2.CreateScale(stretch, Object.LocalRect.Center);
        if (shaken < 1) pose.M31 += MathF.Sin(shaken * 3 * MathF.Tau) * (1 - shaken) * ShakeWidth;
        Object.Pose = pose;
        return t < 1 || shaken < 1;
    }
}
