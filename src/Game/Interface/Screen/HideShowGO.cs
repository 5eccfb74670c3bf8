/*
 * Switches scene objects on and off for callers, and checks the back key on each update to hide
 * the one held in goToHideOnEscape.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows and hides an object; Escape hides it too.</summary>
public class HideShowGO : Component
{
    public SceneObject? goToHideOnEscape;

    /// <summary>
    /// Without an object set, this does nothing.
    /// </summary>
    public void ShowGO() => goToHideOnEscape?.Active = true;

    public void HideGo() => goToHideOnEscape?.Active = false;

    public void ShowSceneObject(SceneObject o) => o.Active = true;

    public void HideSceneObject(SceneObject o) => o.Active = false;

    protected override void OnUpdate()
    {
        if (Input.BackPressed) HideGo();
    }
}
