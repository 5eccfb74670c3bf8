using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

public enum ScreenAlign
{
    Left = 0,
    Center = 1,
    Right = 2,
    None = 3,
}

/// <summary>The points of a scene where actors stand when they speak.</summary>
public class NStageController : Component
{
    public PositionNameTransform positions = new();

    public Vector3 GetStagePosition(ScreenAlign align) => positions.TryGetValue(align, out var point) ? point.WorldPosition : default;

    public Vector2 GetStagePositionScale(ScreenAlign align) => positions.TryGetValue(align, out var point) ? point.Scale : Vector2.One;

    /// <summary>Actors take the point's scale as it is, instead of growing and shrinking by it.</summary>
    public bool IsPointUsingAbsoluteScale(ScreenAlign align) =>
        positions.TryGetValue(align, out var point) && point.Get<SetXPositionAspectRatioDependant>() is { UseAbsoluteScale: true };

    public float GetStagePositionRotation(ScreenAlign align) => positions.TryGetValue(align, out var point) ? point.WorldAngle : 0;
}

/// <summary>The stage points by their names.</summary>
public class PositionNameTransform : SerializableDictionary<ScreenAlign, SceneObject>;
