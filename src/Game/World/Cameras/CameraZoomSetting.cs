namespace Encore.Game;

/// <summary>A named size of the view: half the window's short side in units.</summary>
public sealed class CameraZoomSetting
{
    public string name = "";
    public float zoomSize;

    public string Name => name;
    public float ZoomSize => zoomSize;
}
