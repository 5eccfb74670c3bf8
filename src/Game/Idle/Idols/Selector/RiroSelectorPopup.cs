using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The tray with the player's idols, from which they are put on the stage's places. It stays open for the next one.</summary>
public class RiroSelectorPopup : ModalWithClosePopup
{
    public const string PopupName = "RiroSelector_popup_Incremental";

    public string enterSFX = "SFX_Pop1", exitSFX = "SFX_Pop3", placeSFX = "SFX_Item_Place", dragSFX = "SFX_Drag", dropSFX = "SFX_Drop", jumpSFX = "SFX_Jump";
    public required SceneObject idolsContainer;
    public required ScrollView scrollRect;
    public required Label textLevelRequired;
    public required Button previous, next;

    /// <summary>The place that was tapped to open it.</summary>
    public RiroConcertSlot? slot;

    /// <summary>Hears of the next idol who is placed, and of no other.</summary>
    public Action<RiroInventoryItemData, RiroData>? onSelectRiro;

    public readonly List<RiroSelectorViewItem> riroItems = [];

    public SceneObject IdolsContainer => idolsContainer;
    public ScrollView ScrollRect => scrollRect;
    public RiroConcertSlot? Slot => slot;
    public string EnterSFX => enterSFX;
    public string ExitSFX => exitSFX;
    public string PlaceSFX => placeSFX;
    public string DragSFX => dragSFX;
    public string DropSFX => dropSFX;
    public string JumpSFX => jumpSFX;

    internal static ConcertStageController Stage => ZTGameManager.ConcertManager.StageController;

    private PageTurner turner => field ??= new PageTurner { View = scrollRect };

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Add(turner);
        scrollRect.Scrolled += ShowArrows;
        previous.Clicked += () => Turn(-1);
        next.Clicked += () => Turn(1);
        LoadData();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowHud(false);
    }

    protected override void OnDisable()
    {
        if (ZTGameManager.Instance is not null) ShowHud(true);
    }

    /// <summary>A first page on which nobody can come would look as if nobody could.</summary>
    public override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        var firstFree = riroItems.FindIndex(static card => !card.isLocked);
        if (firstFree < 0 || scrollRect is not { Scrolls: true, Range.X: > 0 and var range }) return;
        var step = idolsContainer.Size.X / riroItems.Count;
        // Half of the card before stays in sight.
        if ((firstFree + 1) * step > scrollRect.Object.Size.X) turner.SlideTo(Math.Min((firstFree - 0.5f) * step / range, 1));
    }

    /// <summary>An idol who is still in the air arrives all the same.</summary>
    public override void Close()
    {
        foreach (var card in riroItems) card.Settle();
        base.Close();
    }

    /// <summary>A card for each idol whom the player has, in the catalogue's order.</summary>
    public void LoadData()
    {
        Log.Info("SET DATA");
        var venue = Stage.ConcertData;
        textLevelRequired.Text = Localization.GetFormat("Selector_Levels", venue.MinLeveRequired, venue.MaxLevelRequired);
        foreach (var card in riroItems) card.Object.Remove();
        riroItems.Clear();
        foreach (var entry in TheAcademy.Catalogue.IdolsInventory.items.OfType<RiroInventoryItemData>())
        {
            if (TheAcademy.Idols.GetUserRiroDataByInventoryID(entry.id) is not { } idol) continue;
            idolsContainer.Children.Add(SelectorScreen.Card(out var card).Named(entry.dataName));
            card.SetData(entry, idol, this);
            riroItems.Add(card);
        }
        ShowArrows();
    }

    public void SetCurrentSlot(RiroConcertSlot slot) => this.slot = slot;

    public void SelectRiro(RiroInventoryItemData idol, RiroData newRiroData)
    {
        Log.Info("Set close");
        var heard = onSelectRiro;
        onSelectRiro = null;
        heard?.Invoke(idol, newRiroData);
    }

    public void UpdateIdolsInfo()
    {
        foreach (var card in riroItems) card.UpdateData();
    }

    public void CloseSelector()
    {
        onSelectRiro = null;
        OnCloseButton();
    }

    /// <summary>Without its button, a tap beside the tray does not close it either.</summary>
    public void ToggleCloseButton(bool flag) => _closeButton!.Object.Active = flag;

    public SceneObject? GetRiroButton(int id) => riroItems.Find(card => card.InventoryRiroData.id == id)?.Object;

    /// <summary>A tap on another place turns to that one; anywhere else it closes the tray.</summary>
    internal void TapBeside()
    {
        var point = Camera.Main!.ScreenToWorld(Input.PointerPosition).AsVector2();
        if (Colliders.At(point)?.Get<RiroConcertSlot>() is { } place) place.SelectRiro();
        else if (_closeButton!.Object.Active && RiroSelectorViewItem.CanDrag) OnCloseButton();
    }

    private static void ShowHud(bool shown)
    {
        var hud = ZTGameManager.MainHudController;
        hud.MakeRoomForTray(!shown);
        hud.BackBtn.Active = shown && ZTTutorialController.Finished;
    }

    /// <summary>By nearly as much as is in view.</summary>
    private void Turn(int way)
    {
        if (scrollRect is { Scrolls: true, Range.X: > 0 and var range }) turner.SlideTo(Math.Clamp(turner.Place + way * 0.75f * scrollRect.Object.Size.X / range, 0, 1));
    }

    private void ShowArrows()
    {
        previous.Object.Active = scrollRect.Offset.X > 1;
        next.Object.Active = scrollRect.Offset.X < scrollRect.Range.X - 1;
    }
}
