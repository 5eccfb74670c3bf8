using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Follows whether the window is wider than high. Unlike <see cref="ByWindow"/>, it takes a nearly square one as wide.</summary>
public abstract class OrientationComponent : Component
{
    public static bool IsLandscape => Device.ScreenWidth > Device.ScreenHeight;

    protected abstract void Apply();

    protected override void OnCreate() => Apply();

    protected override void OnResize() => Apply();
}

public class ScaleRectTransformDependingScreenOrientation : OrientationComponent
{
    public float scaleLandscape = 1, scalePortrait = 1;

    protected override void Apply() => Object.Scale = new Vector2(IsLandscape ? scaleLandscape : scalePortrait);
}

public class ChangeTransformDependingScreenOrientation : ScaleRectTransformDependingScreenOrientation
{
    public Vector3 positionLandscape, positionPortrait;

    protected override void Apply()
    {
        base.Apply();
        Object.Position = IsLandscape ? positionLandscape : positionPortrait;
    }
}

/// <summary>Takes place and size of one of two layouts, and keeps its own anchors.</summary>
public class SetRectTransformDepedingScreenOrientation : OrientationComponent
{
    public required RectLayout setLandscape, setPortraitscape;

    protected override void Apply()
    {
        var template = IsLandscape ? setLandscape : setPortraitscape;
        Object.Layout?.Position = template.Position;
        Object.Layout?.Size = template.Size;
    }
}
