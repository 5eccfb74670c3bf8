using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets a small button be touched beside its picture too.</summary>
public class ButtonResizer : Component
{
    /// <summary>2 makes the touch area of a button of fixed size twice as large.</summary>
    public float scaleMutiplier { get; init; } = 2;

    public SceneObject? rectTransform { get; set; }

    protected override void OnCreate()
    {
        rectTransform ??= Object;
        Create();
    }

    public void Create() => _ = new SceneObject("ResizedButton")
    {
        Layout = new RectLayout
        {
            AnchorMin = Vector2.Zero,
            AnchorMax = Vector2.One,
            Size = (rectTransform?.Layout?.Size ?? Vector2.Zero) * scaleMutiplier * 0.5f,
        },
        Components = { new Image { Tint = Color.Clear, CatchesPointer = true } },
        Parent = Object,
    };
}
