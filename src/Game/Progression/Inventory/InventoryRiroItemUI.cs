/*
 * Shows one idol in the inventory and handles presses on its card. SetData must come first, as it
 * stores the idol and connects the buttons; the tab calls it again to refresh owned cards. Opening
 * the details leads to RiroPopup, while the home button asks the idols manager for a move and then
 * has the whole tab refreshed.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The card of one idol. An idol that the player has not met is a question mark.</summary>
public class InventoryRiroItemUI : Component
{
    public required Label titleName;

    /// <summary>A blank card has none of these.</summary>
    public Image? iconImage, IconRequest;
    public SceneObject? newTag, noInhomeTag, inConcert, RequestBubble;
    public EvolutionStars? stars;
    public Button? button;

    /// <summary>Moves the idol into the academy, or out of it.</summary>
    public Button? homeButton;
    public Image? homeIcon;

    private RiroInventoryItemData? inventoryRiroData;
    private RiroData? userRiroData;
    private InventoryIdolsTab? invetory;

    /// <summary>
    /// Only valid after SetData; before that it gives null in spite of its type.
    /// </summary>
    public RiroInventoryItemData InventoryRiroData => inventoryRiroData!;
    public RiroData? UserRiroData => userRiroData;

    public void SetData(RiroInventoryItemData data, RiroData? userRiro, InventoryIdolsTab? idolsTab)
    {
        (inventoryRiroData, userRiroData, invetory) = (data, userRiro, idolsTab);
        // An idol not owned needs no more than the question mark, and its buttons get no action
        // here.
        if (userRiro is not { } idol)
        {
            titleName.Text = "?";
            return;
        }
        titleName.Text = "@" + data.Name;
        iconImage?.Picture = data.Portrait;
        stars?.Show(idol);
        newTag?.Active = idol.isNew;
        noInhomeTag?.Active = !idol.isAtHome;
        inConcert?.Active = idol.isInConcert;
        button?.Clicked = OpenRiroPopup;
        homeButton?.Clicked = SetIsOnHome;
        homeIcon?.Picture = Kit.IconPicture(idol.isAtHome ? "door" : "plus");
        ShowRequest(idol);
    }

    public void OpenRiroPopup()
    {
        if (userRiroData is not { } idol || ZTGameManager.MainHud.CallModalPopupWithName<RiroPopup>("Riro_popup") is not { } details) return;
        details.SetData(idol, InventoryRiroData);
        // RiroPopup.SetData has just ended the idol's newness, but this card is not refreshed by
        // that, so its tag is hidden by hand.
        newTag?.Active = false;
    }

    /// <summary>Moves the idol in if it is not at home, else out; the academy may refuse either.</summary>
    public void SetIsOnHome()
    {
        if (userRiroData is not { } idol) return;
        ZTGameManager.UserIdolsManager.SwitchRiroInHome(idol.id, inHome: !idol.isAtHome, force: false, menu: true);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Pop1");
        // Runs on the tab and waits one frame before every owned card is read anew, so the card
        // shows what the manager really did, even if it refused.
        invetory?.StartRoutine(RefreshSoon(invetory));
    }

    private static IEnumerator<Wait> RefreshSoon(InventoryIdolsTab tab)
    {
        yield return Wait.NextFrame;
        tab.RefreshData();
    }

    private void ShowRequest(RiroData idol)
    {
        var requests = ZTGameManager.RequestManager;
        var wishes = requests.LookAtRequests(idol.id);
        // A wish comes before the clock, and a concert silences the wish: an idol in concert with
        // a wish gets no bubble, even if DateBussy is still ahead. Without wishes, the clock shows
        // until that time has come.
        var icon = wishes.Count > 0 ? idol.isInConcert ? null : wishes[0].requestSprte
            : idol.DateBussy > NTimeManager.CurrentTime ? requests.TimeIcon : null;
        RequestBubble?.Active = icon is not null;
        IconRequest?.Picture = icon;
    }
}
