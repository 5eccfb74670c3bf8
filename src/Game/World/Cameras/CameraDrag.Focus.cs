/*
 * Brings the camera onto an activity or a point and back again, at once through Move or over time
 * through the tween of MoveSmoothly. A focus first stores the present view, place and rotation,
 * which the reset methods use for the place, and for view and rotation when there is no preset.
 * Both ways call StopMoving before they start, so an older move cannot write over the new one.
 * While moving is set, dragging and gliding wait.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.Cameras.Drag;

// Looking at an activity or a point, at once or smoothly, and back again.
public partial class CameraDrag
{
    /// <summary>
    /// SmallestView is both the least field of view taken as a real value and the change a smooth
    /// move must exceed to animate it. SameRotation is a quaternion dot product; above it two
    /// rotations lie less than about 0.16 degrees apart.
    /// </summary>
    private const float SmallestView = 0.1f, SameRotation = 0.999999f;

    private Tween? smoothMovementTween;
    private bool moving, cachedProcessingFocus;
    private float fovBeforeFocus;
    private Vector3 positionBeforeFocus;
    private Quaternion rotationBeforeFocus = Quaternion.Identity;
    private NActivityController? lastFocusedActivity;

    /// <summary>A smooth move runs; nobody can drag meanwhile.</summary>
    public bool Moving => moving;

    /// <summary>A smooth focus runs.</summary>
    public bool Focusing { get; set; }

    /// <summary>A smooth way back runs.</summary>
    public bool ResettingFocus { get; set; }

    /// <summary>The scene is in a focus.</summary>
    public bool ProcessingFocus
    {
        get => cachedProcessingFocus;
        set
        {
            if (cachedProcessingFocus == value) return;
            cachedProcessingFocus = value;
            Log.Info($"Processing Focus Changed to {value}");
        }
    }

    /// <summary>
    /// Only the overloads that take an activity set the one read here. Without an activity or its
    /// data, a reset goes back along all axes.
    /// </summary>
    private FocusAxis LastResetAxes => lastFocusedActivity.OrNone()?.data?.focusSettings.positionResetAxis ?? FocusAxis.Everything;

    public void Focus(NActivityController activity, bool modifyProcessing)
    {
        lastFocusedActivity = activity;
        Focus(activity.data!.focusSettings, PlaceOf(activity), modifyProcessing);
    }

    public void Focus(FocusSettings focus, Vector2 targetPoint, bool modifyProcessing)
    {
        // Must come before the move, or the reset would return to the target. Each focus
        // overwrites the stored state: after going from x 0 to 5 and then to 9, a reset leads to
        // 5.
        UpdateStateToCurrentState();
        if (modifyProcessing) ProcessingFocus = true;
        Move(focus.fov, TargetOf(focus, targetPoint), RotationOf(focus.Rotation));
    }

    public void FocusSmoothly(NActivityController activity, Action? finish) => FocusSmoothly(activity, true, finish);

    public void FocusSmoothly(NActivityController activity, bool modifyProcessing, Action? finish)
    {
        lastFocusedActivity = activity;
        var focus = activity.data!.focusSettings;
        FocusSmoothly(focus, focus.fov, PlaceOf(activity), modifyProcessing, finish);
    }

    /// <summary>
    /// The settings' value is a difference here: a present view of 60 and a setting of 15 end at
    /// 45.
    /// </summary>
    public void FocusSmoothly(Vector2 targetPoint, FocusSettings focus, Action? finish) => FocusSmoothly(targetPoint, focus, true, finish);

    /// <summary>Unlike the other ways to focus, this one takes the settings' field of view off the present one.</summary>
    public void FocusSmoothly(Vector2 targetPoint, FocusSettings focus, bool modifyProcessing, Action? finish) =>
        FocusSmoothly(focus, FOV - focus.fov, targetPoint, modifyProcessing, finish);

    public void ResetToStateBeforeFocus() => ResetToStateBeforeFocus(LastResetAxes);

    /// <summary>Goes back to the place before the focus along the axes given, and to the preset's view.</summary>
    public void ResetToStateBeforeFocus(FocusAxis axes)
    {
        ProcessingFocus = false;
        Move(settings?.fov ?? fovBeforeFocus, PlaceBeforeFocus(axes), settings?.rotation ?? rotationBeforeFocus);
    }

    public void ResetToStateBeforeFocusSmoothly(Action? finish) => ResetToStateBeforeFocusSmoothly(LastResetAxes, finish);

    public void ResetToStateBeforeFocusSmoothly(FocusAxis axes, Action? finish)
    {
        StopMoving();
        // Set after StopMoving, which would clear it again. ProcessingFocus, however, stays as it
        // is until the way back has ended, and is cleared before the caller's finish runs.
        ResettingFocus = true;
        MoveSmoothly(
            settings?.fov ?? fovBeforeFocus, PlaceBeforeFocus(axes), settings?.rotation ?? rotationBeforeFocus,
            settings?.focusTime ?? 0, t => EasingCurves.GetEaseValue(settings?.focusTimeEaseModifier ?? default, t),
            () =>
            {
                ProcessingFocus = false;
                finish?.Invoke();
            });
    }

    /// <summary>
    /// Clears the flag alone; a running move goes on and the stored state is kept.
    /// </summary>
    public void ResetStateWithoutMove() => ProcessingFocus = false;

    /// <summary>Moves at once. A field of view of 0 keeps the present one.</summary>
    public void Move(float fov, Vector2 position, Quaternion rotation)
    {
        StopMoving();
        if (Math.Abs(fov) >= SmallestView) FOV = fov;
        Position = new Vector3(position, Position.Z);
        Rotation = rotation;
    }

    public void Setup() => UpdateStateToCurrentState();

    /// <summary>
    /// Without a preset, a reset depends on these values. If nothing was ever stored, the field of
    /// view is 0, which the moves take as keeping the present one.
    /// </summary>
    public void UpdateStateToCurrentState() => (fovBeforeFocus, positionBeforeFocus, rotationBeforeFocus) = (FOV, Position, Rotation);

    /// <summary>The target along the axes given, the present point along the others.</summary>
    public static Vector3 ValidateTargetPosition(Vector3 current, Vector3 target, FocusAxis axes) => new(
        axes.HasFlag(FocusAxis.X) ? target.X : current.X,
        axes.HasFlag(FocusAxis.Y) ? target.Y : current.Y,
        axes.HasFlag(FocusAxis.Z) ? target.Z : current.Z);

    /// <summary>The rotation that looks at a point.</summary>
    /// <param name="position">The point.</param>
    /// <param name="offset">Degrees to add around each axis.</param>
    /// <param name="axes">Without X the camera does not look up or down, without Y not sideways.</param>
    public Quaternion ComputeLookRotation(Vector3 position, Vector3 offset, FocusAxis axes)
    {
        // With neither axis there is nothing to turn, and the offset is ignored too.
        if ((axes & (FocusAxis.X | FocusAxis.Y)) == 0) return Quaternion.Identity;
        var way = position - Position;
        // Axes name what the camera turns around: turning around X looks up or down, so leaving it
        // out drops the height difference, and leaving out Y drops the sideways one.
        if (!axes.HasFlag(FocusAxis.X)) way.Y = 0;
        if (!axes.HasFlag(FocusAxis.Y)) way.X = 0;
        // Negated because a positive turn around X tips the view down. A point 1 up and 1 ahead
        // gives -45 degrees.
        var up = -MathF.Atan2(way.Y, MathF.Sqrt(way.X * way.X + way.Z * way.Z));
        return RotationOf(offset + new Vector3(float.RadiansToDegrees(up), float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0));
    }

    private void FocusSmoothly(FocusSettings focus, float fov, Vector2 targetPoint, bool modifyProcessing, Action? finish)
    {
        StopMoving();
        UpdateStateToCurrentState();
        if (modifyProcessing) ProcessingFocus = true;
        Focusing = true;
        // The settings' own curve counts only if it exists and the flag is off; otherwise their
        // easing is used.
        Func<float, float> timing = focus is { useTimeCurveModifierFromCameraData: false, timeCurveModifier: { } curve }
            ? curve.At
            : t => EasingCurves.GetEaseValue(focus.TimeEaseModifier, t);
        MoveSmoothly(fov, TargetOf(focus, targetPoint), RotationOf(focus.Rotation), focus.Time, timing, finish);
    }

    /// <summary>
    /// Does not stop an earlier tween, so callers run StopMoving first. The tween itself is linear
    /// from 0 to 1, and timing alone shapes the pace.
    /// </summary>
    private void MoveSmoothly(float fov, Vector2 position, Quaternion rotation, float seconds, Func<float, float> timing, Action? finish)
    {
        moving = true;
        var (startFov, start, startRotation) = (FOV, Position, Rotation);
        // A target of 0 keeps the view, and so does a change from 60 to 60.05, too small to
        // animate.
        var changesFov = Math.Abs(fov) >= SmallestView && Math.Abs(fov - startFov) > SmallestView;
        var turns = Quaternion.Dot(startRotation, rotation) <= SameRotation;
        var target = new Vector3(position, start.Z);
        smoothMovementTween = TweenManager.Create(new Tween.Config(Object, "MoveSmoothly", 0, 1, seconds), Easings.All.Linear, Step, End);

        void Step(Tween tween)
        {
            // Each step is worked out from the start values, so no error adds up over the frames.
            // The result of timing is not clamped: 1.1 would go a tenth of the way past the
            // target.
            var t = timing(tween.Value);
            if (changesFov) FOV = startFov + t * (fov - startFov);
            if (target != start) Position = start + t * (target - start);
            if (turns) Rotation = Quaternion.Slerp(startRotation, rotation, t);
        }

        void End(Tween tween)
        {
            // Cleared before finish, which may start another move; clearing afterwards would wipe
            // that move's flags.
            Focusing = ResettingFocus = moving = false;
            finish?.Invoke();
        }
    }

    /// <summary>Breaks a smooth move off. The camera stays where it is and can be dragged again.</summary>
    private void StopMoving()
    {
        smoothMovementTween?.Stop(Tween.StopAction.DoNothing);
        Focusing = ResettingFocus = moving = false;
        // Otherwise the glide of an earlier drag would push the camera off its new place.
        velocity = Vector2.Zero;
    }

    /// <summary>
    /// The offset counts only along the chosen axes. With the camera at (0, 2), point (3, 4),
    /// offset (0, 1) and axis X, the target is (3, 2). Depth is dropped, so the Z flag changes
    /// nothing here.
    /// </summary>
    private Vector2 TargetOf(FocusSettings focus, Vector2 point) =>
        ValidateTargetPosition(Position, new Vector3(point + focus.PositionOffset, 0), focus.positionAxis).AsVector2();

    private Vector2 PlaceBeforeFocus(FocusAxis axes) => ValidateTargetPosition(Position, positionBeforeFocus, axes).AsVector2();

    private static Vector2 PlaceOf(NActivityController activity) => activity.Object.WorldPosition.AsVector2();

    /// <summary>
    /// Takes X as pitch, Y as yaw and Z as roll; the library wants yaw first, hence the swapped
    /// order.
    /// </summary>
    private static Quaternion RotationOf(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Z));
}
