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
}

public class PositionNameTransform : SerializableDictionary<ScreenAlign, SceneObject>;
