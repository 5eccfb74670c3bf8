using Encore.Engine;

namespace Encore.Game;

/// <summary>The sign over a locked room, which enters when the camera comes to see it.</summary>
public class UnlockRoomCanvasController : Component, IVisibilityWatcher
{
    public const string TRIGGER_ENTER = "Enter";
    public const string TRIGGER_EXIT = "Exit";

    public Animator? anim;

    public void OnVisibleChanged(bool visible) => anim?.SetTrigger(visible ? TRIGGER_ENTER : TRIGGER_EXIT);
}
