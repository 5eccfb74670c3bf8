using Encore.Engine;

namespace Encore.Game;

/// <summary>Full-screen news of other titles. There are none to show yet.</summary>
public class CrossPromoManager : Component
{
    public static CrossPromoManager? Instance => Scenes.Find<CrossPromoManager>();

    /// <summary>Whether something is shown now, below the given parent.</summary>
    public bool ShowFullscreen(SceneObject? newParent) => false;
}
