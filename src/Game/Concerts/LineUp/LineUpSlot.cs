using Encore.Engine;

namespace Encore.Game;

/// <summary>A place in a line-up.</summary>
public class LineUpSlot : RiroDragSlotBase
{
    /// <summary>Shown by a lesson that asks for an idol here.</summary>
    public required SceneObject tutorialIcon;

    public SceneObject TutorialIcon => tutorialIcon;
}
