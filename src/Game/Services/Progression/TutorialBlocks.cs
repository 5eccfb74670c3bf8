using Encore.Engine;

namespace Encore.Game;

// Lessons that go on when a reveal has closed. They are never running yet.

public class TutorialGacha : Component
{
    public void OpenDialogue(RiroInventoryItemData idol) { }
}

public class TutorialGachaBlock2 : Component
{
    public void OpenDialogue(RiroInventoryItemData idol) { }
}

public class TutorialNewLocationBlock : Component
{
    public void ManualTrigger(RiroInventoryItemData idol) { }
}
