/*
 * Shows one academy as a card in one of several states and reacts to its buttons. SetData must
 * come first, since the state methods read the academy that it stores; it calls SetInfo, which
 * fills in the texts and picks a state. Each state method goes through Show, which switches all
 * panels in one go. OnCreate binds the buttons to LoadStage, TryBuy and SetOpenEdit; after a
 * purchase, WaitingToOpen calls SetInfo again before the player is moved.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The card of one academy on the map: how things stand there, who lives there, and the way to it.</summary>
public partial class MapLocationUIItem : ZTButton
{
    private const string RoomsText = "{0}/{1} <sprite name=Hammer>";

    /// <summary>The numbers of academies count from 3, stages and statistics from 1.</summary>
    private const int BeforeFirstStage = 3, BeforeFirstAcademy = 2;

    /// <summary>What shows in the card's states.</summary>
    public required SceneObject panelFinished, panelLocked, panelPurchase, panelInStage, panelEditUI;
    public required SceneObject editButton, lockedOptions;

    /// <summary>Celebrates the purchase.</summary>
    public required SceneObject vfx;

    /// <summary>Premium cash that flies up from the buy button.</summary>
    public required ParticleEmitter spendEffect;

    /// <summary>How many rooms of the academy before this one are open.</summary>
    public required ProgressBar roomsSlider;
    public required Label roomsText;
    public required Label reachText, title, textCost, textRiroLimit;
    public required Image iconImg, costIcon;
    public required Button startButton, buyButton;

    /// <summary>The start button does nothing.</summary>
    public bool blockEnter;
    public bool isCurrentVizevaz;

    private VizevazData? vizevazData;
    private MapProgressionPopup? mapPopup;

    public Button BuyButton => buyButton;
    public Button StartButton => startButton;
    public SceneObject EditButton => editButton;
    public VizevazData VizevazData => vizevazData!;
    public bool IsCurrentVizevaz => isCurrentVizevaz;

    private static VizevazManager Academies => ZTGameManager.VizevazManager;

    protected override void OnCreate()
    {
        startButton.Clicked = LoadStage;
        buyButton.Clicked = TryBuy;
        editButton.Get<Button>()!.Clicked = SetOpenEdit;
    }

    public void SetData(VizevazData data, MapProgressionPopup popup)
    {
        (vizevazData, mapPopup) = (data, popup);
        SetInfo();
        // Has to follow SetInfo, which sets isCurrentVizevaz. If the scene has no
        // AlertAcademiesButton, the comparison with true turns null into no alert.
        EnableAlert(!isCurrentVizevaz && Scenes.Find<AlertAcademiesButton>()?.IdolsReady.Any(idol => idol.vizevazID == data.id) == true);
    }

    public void SetInfo()
    {
        title.Text = "@" + VizevazData.TitleKey;
        iconImg.Picture = VizevazData.spriteCard;
        textCost.Text = Numbers.Grouped(VizevazData.cost);
        costIcon.Picture = Kit.IconPicture(CurrencyIcons.NameOf(VizevazData.type));
        CountIdols();
        // An academy for sale shows its idol count but not this button.
        editButton.Active = VizevazData.IsPurchased;
        // The order decides: the current academy wins over every other state, and an owned one
        // still shows as locked while PreRoomFinished is false.
        if (VizevazData.VizevazID == Academies.CurrentVizevazID) SetInStage();
        else if (!VizevazData.PreRoomFinished || VizevazData is { IsUnlocked: false, IsPurchased: false }) SetLocked();
        else if (VizevazData.IsPurchased) SetReadyToPlay();
        else SetPurchase();
    }

    internal void CountIdols() => textRiroLimit.Text = Numbers.OutOf(VizevazData.MyIdolsVizevaz.Count, VizevazData.CurrentLimitIdols);

    public void SetInStage()
    {
        Show(edit: true, inStage: true);
        isCurrentVizevaz = blockEnter = true;
    }

    /// <summary>
    /// Leaves blockEnter as it is: WaitingToOpen sets it before SetInfo comes here, so the travel
    /// button that appears does nothing during the opening.
    /// </summary>
    public void SetReadyToPlay()
    {
        Show(edit: true);
        isCurrentVizevaz = false;
    }

    public void SetLocked()
    {
        Show(locked: true);
        lockedOptions.Active = true;
        // Where no stage is found for a ticket, academy 5 names stage 5 - 3 = 2.
        reachText.Text = Localization.GetFormat("Reach_Stage_Vizevaz", OpeningStage);
        if (Academies.AutoTransition) roomsSlider.Object.Active = false;
        else if (VizevazData.PrevRoom is { IsUnlocked: true } before && !VizevazData.PreRoomFinished)
        {
            roomsSlider.Object.Active = true;
            // With 3 of 4 rooms open the bar stands at 0.75; the cast keeps the division from
            // dropping the fraction.
            roomsSlider.Value = (float)before.RomsUnlockeds / before.myRooms.Count;
            roomsText.Text = string.Format(SaveCulture.Instance, RoomsText, before.RomsUnlockeds, before.myRooms.Count);
        }
    }

    public void SetPurchase()
    {
        Show(edit: true, purchase: true);
        // Whenever a card turns out to be for sale, the HUD's map button lights up too.
        mapPopup?.SetAlert();
    }

    public void SetFinished()
    {
        Show(edit: true, finished: true);
        blockEnter = true;
    }

    /// <summary>The stage whose end brings the academy, or the one that goes with its number.</summary>
    private int OpeningStage =>
        VizevazData.vizevazInventory is { } ticket && ZTGameManager.ProgressPassManager.FindPassDataFromInventoryID(ticket.id.ToString(SaveCulture.Instance)) is { } stage
            ? stage.Level
            : VizevazData.VizevazID - BeforeFirstStage;

    private void Show(bool edit = false, bool inStage = false, bool purchase = false, bool finished = false, bool locked = false)
    {
        panelEditUI.Active = edit;
        panelInStage.Active = inStage;
        panelPurchase.Active = purchase;
        panelFinished.Active = finished;
        panelLocked.Active = locked;
        // The edit panel does not count here: SetReadyToPlay asks for nothing else, and that is
        // what brings up the travel button.
        startButton.Object.Active = !(inStage || purchase || finished || locked);
    }
}
