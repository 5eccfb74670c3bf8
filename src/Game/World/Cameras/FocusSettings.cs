using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.Cameras.Drag;

/// <summary>How the camera of a story scene looks at one of its activities.</summary>
public class FocusSettings
{
    public enum TimeModifierType { Curve, Ease }

    /// <summary>Takes as long as the scene's camera settings say.</summary>
    public bool useTimeFromCameraData = true;

    /// <summary>In seconds.</summary>
    public float time;

    /// <summary>Moves along the easing of the scene's camera settings.</summary>
    public bool useTimeCurveModifierFromCameraData = true;
    public TimeModifierType timeModifierType;

    /// <summary>Null: <see cref="timeEaseModifier"/> counts.</summary>
    [NonSerialized] public AnimationCurve? timeCurveModifier = AnimationCurve.Between(0, 1, 1, Easing.Linear);
    public EasingCurves.List timeEaseModifier = EasingCurves.List.Linear;

    /// <summary>In degrees; 0 keeps the present one.</summary>
    public float fov;
    public CameraDrag.FocusAxis positionAxis = CameraDrag.FocusAxis.X;
    public Vector2 positionOffset;
    public CameraDrag.FocusAxis positionResetAxis = CameraDrag.FocusAxis.Everything;
    public CameraDrag.FocusAxis rotationAxis;

    /// <summary>In degrees around each axis.</summary>
    public Vector3 rotation;

    public FocusSettings() { }

    public FocusSettings(float fov) => this.fov = fov;

    /// <summary>With a time and a curve of its own.</summary>
    public FocusSettings(
        float time, AnimationCurve curve, float fov, CameraDrag.FocusAxis positionAxis, Vector2 positionOffset = default,
        CameraDrag.FocusAxis positionResetAxis = CameraDrag.FocusAxis.Everything, CameraDrag.FocusAxis rotationAxis = 0, Vector3 rotation = default)
        : this(false, time, false, TimeModifierType.Curve, curve, EasingCurves.List.Linear, fov, positionAxis, positionOffset, positionResetAxis, rotationAxis, rotation)
    {
    }

    /// <summary>With a time and an easing of its own.</summary>
    public FocusSettings(
        float time, EasingCurves.List ease, float fov, CameraDrag.FocusAxis positionAxis, Vector2 positionOffset = default,
        CameraDrag.FocusAxis positionResetAxis = CameraDrag.FocusAxis.Everything, CameraDrag.FocusAxis rotationAxis = 0, Vector3 rotation = default)
        : this(false, time, false, TimeModifierType.Ease, null, ease, fov, positionAxis, positionOffset, positionResetAxis, rotationAxis, rotation)
    {
    }

    public FocusSettings(
        bool useTimeFromCameraData, float time, bool useTimeCurveModifierFromCameraData, TimeModifierType timeModifierType, AnimationCurve? timeCurveModifier,
        EasingCurves.List timeEaseModifier, float fov, CameraDrag.FocusAxis positionAxis, Vector2 positionOffset, CameraDrag.FocusAxis positionResetAxis,
        CameraDrag.FocusAxis rotationAxis, Vector3 rotation)
    {
        (this.useTimeFromCameraData, this.time) = (useTimeFromCameraData, time);
        (this.useTimeCurveModifierFromCameraData, this.timeModifierType) = (useTimeCurveModifierFromCameraData, timeModifierType);
        (this.timeCurveModifier, this.timeEaseModifier) = (timeCurveModifier, timeEaseModifier);
        this.fov = fov;
        (this.positionAxis, this.positionOffset, this.positionResetAxis) = (positionAxis, positionOffset, positionResetAxis);
        (this.rotationAxis, this.rotation) = (rotationAxis, rotation);
    }

    public bool UseTimeFromCameraData => useTimeFromCameraData;
    public bool UseTimeCurveModifierFromCameraData => useTimeCurveModifierFromCameraData;
    public TimeModifierType TimeModifier => timeModifierType;
    public AnimationCurve? TimeCurveModifier => timeCurveModifier;
    public float FOV => fov;
    public CameraDrag.FocusAxis PositionAxis => positionAxis;
    public CameraDrag.FocusAxis PositionResetAxis => positionResetAxis;
    public CameraDrag.FocusAxis RotationAxis => rotationAxis;

    /// <summary>Without a scene's camera settings, its own values count.</summary>
    public float Time => useTimeFromCameraData && Zevra.CameraDrag?.Settings is { } scene ? scene.focusTime : time;

    public EasingCurves.List TimeEaseModifier =>
        useTimeCurveModifierFromCameraData && Zevra.CameraDrag?.Settings is { } scene ? scene.focusTimeEaseModifier : timeEaseModifier;

    /// <summary>0 along axes on which the camera does not move.</summary>
    public Vector2 PositionOffset => new(
        positionAxis.HasFlag(CameraDrag.FocusAxis.X) ? positionOffset.X : 0,
        positionAxis.HasFlag(CameraDrag.FocusAxis.Y) ? positionOffset.Y : 0);

    /// <summary>0 around axes on which the camera does not turn.</summary>
    public Vector3 Rotation => new(
        rotationAxis.HasFlag(CameraDrag.FocusAxis.X) ? rotation.X : 0,
        rotationAxis.HasFlag(CameraDrag.FocusAxis.Y) ? rotation.Y : 0,
        rotationAxis.HasFlag(CameraDrag.FocusAxis.Z) ? rotation.Z : 0);
}
