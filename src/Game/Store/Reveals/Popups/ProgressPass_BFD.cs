using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows what a level of the progress pass brings, or will bring. A new academy is opened, and settled, when the player closes it.</summary>
public partial class ProgressPass_BFD : ModalWithClosePopup
{
    public const string PopupName = "ProgressPass_BFD", PreviewName = "ProgressPass_BFD_Preview";

    private const float FirstCard = 0.4f, NextCard = 0.15f;

    /// <summary>One for each item that is no idol, at the item's place in the list.</summary>
    public ProgressPassBFD_Card[] cardsUnlocks = [];
    public required ProgressPassBFD_Card riroUnlockCard;

    /// <summary>Show who may come out of a pack.</summary>
    public Image[] idolsIMG = [];
    public required SceneObject idolsGroup;
    public string SFX_Unlock = "SFX_Level_Up_Unlock";

    /// <summary>What the cards have found among the items.</summary>
    public VizevazData? vizevazToSwitch;
    public RiroInventoryItemData? riroUnlocked;
    public bool isPreview;

    /// <summary>Came with the idol, if the player had them already.</summary>
    internal (int Index, bool IsKnown)? photoCard;

    public Button? CloseButton => _closeButton;
    public Button? BackGroundButton => _acceptButton;

    public void SetVizevaz(VizevazData newVizevaz) => vizevazToSwitch = newVizevaz;

    /// <param name="ItemsToUnlock">One card each.</param>
    /// <param name="index">The level, counted from 1.</param>
    /// <param name="randomRiro">Keeps secret which idol comes.</param>
    /// <param name="preview">Nothing was unlocked yet.</param>
    public void SetData(List<InventoryItemData> ItemsToUnlock, int index, bool randomRiro, bool preview)
    {
        Log.Info($"ITEMS TO UNLOCK ARE {ItemsToUnlock.Count}");
        title?.Text = Localization.GetFormat("ProgressPassBFD", index);
        (vizevazToSwitch, riroUnlocked, isPreview) = (null, null, preview);
        riroUnlockCard.Object.Active = false;
        foreach (var card in cardsUnlocks) card.Object.Active = false;
        foreach (var image in idolsIMG) image.Object.Active = false;
        for (var i = 0; i < ItemsToUnlock.Count; i++)
        {
            if (ItemsToUnlock[i] is RiroInventoryItemData idol) riroUnlockCard.SetInfo(idol, this, randomRiro);
            else if (i < cardsUnlocks.Length) cardsUnlocks[i].SetInfo(ItemsToUnlock[i], this, randomRiro: false);
            else break;
        }
        PassLevelScreen.Fit(Object, [.. cardsUnlocks.Append(riroUnlockCard).Where(static card => card.Object.Active)]);
        Zevra.AudioManager?.PlaySoundOneShotByName(SFX_Unlock);
        StartRoutine(DoingSoundCard(ItemsToUnlock.Count));
    }

    public static IEnumerator<Wait> DoingSoundCard(int items)
    {
        yield return Wait.Seconds(FirstCard);
        for (var i = 0; i < items; i++)
        {
            Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Tap");
            yield return Wait.Seconds(NextCard);
        }
    }

    public void ShowIdols(GachaInventoryData gacha)
    {
        foreach (var (image, idol) in idolsIMG.Zip(gacha.gachaData?.idolsUnlockeables ?? []))
        {
            image.Picture = idol.bodyImage;
            image.Object.Active = true;
        }
    }
}
