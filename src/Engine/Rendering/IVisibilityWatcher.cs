namespace Encore.Engine;

/// <summary>
/// For components that want to know whether a camera sees them: their object's own picture, or, if it has none, anything
/// below the object. Asked once a frame, whether or not the frame is drawn.
/// </summary>
public interface IVisibilityWatcher
{
    void OnVisibleChanged(bool visible);
}
