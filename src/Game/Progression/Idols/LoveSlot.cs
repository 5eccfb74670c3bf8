using Encore.Engine;

namespace Encore.Game;

/// <summary>Something that an idol only tells when it loves the player enough.</summary>
public class LoveSlot : Component
{
    private const int Story = 7;

    public required SceneObject lockedPanel;

    /// <summary>The love level that it takes, by which the idol also knows the story.</summary>
    public int loveCh;

    /// <summary>Who speaks for the idol; without one the usual dialog is used.</summary>
    public Character? character;
    public RiroData? riroData;
    public RiroInventoryItemData? riroInventory;
    public RiroPopup? riroPopup;
    public bool locked;

    public void SetLoveProgress(RiroData data, RiroInventoryItemData inventoryData, RiroPopup popup)
    {
        (riroData, riroInventory, riroPopup) = (data, inventoryData, popup);
        locked = data.loveLevel < loveCh;
        lockedPanel.Active = locked;
    }

    public void OpenStory()
    {
        if (locked) Toast.Show("heart", Localization.GetFormat("RiroPopup_StoryLove", loveCh));
        if (locked || riroInventory is not { } idol || ZTGameManager.UserIdolsManager.DialogueActivity?.InteractionController?.Flowchart is not { } talk) return;
        NarrativeAssets.GetSayDialogue(character)?.Object.Active = false;
        riroPopup?.ClosePopup();
        Zevra.PopUp?.CloseAll();
        talk.SetIntegerVariable("LoveLevel", loveCh);
        talk.SetIntegerVariable("TypeChat", Story);
        talk.SetIntegerVariable("Personality", (int)idol.Personality);
        talk.SetIntegerVariable("Riro_ID", idol.id);
        talk.ExecuteBlock("Init");
        ZTAnalytics.Send("LoveStory", new() { ["Name"] = idol.Name, ["Story"] = loveCh });
    }
}
