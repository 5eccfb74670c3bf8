using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>A button of the HUD with an alert badge.</summary>
public class ZTButton : Component
{
    public SceneObject? alert;

    public void EnableAlert(bool enable) { }

    /// <summary>Has the next click run the action once.</summary>
    public void SetOneTimeAction(Action action) { }
}
