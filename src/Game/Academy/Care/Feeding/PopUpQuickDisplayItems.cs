using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The foods that the player owns, to be dragged onto an idol.</summary>
public class PopUpQuickDisplayItems : ModalWithClosePopup
{
    private const float FedSeconds = 0.5f, ExitSeconds = 0.16f;

    /// <summary>From the feet to what stands in the middle of the window, between a note and the tray.</summary>
    private static readonly Vector3 Shins = new(0, 0.25f, 0);

    /// <summary>Hidden while a lesson waits for the idol to be fed.</summary>
    public SceneObject? ButtonClose;

    /// <summary>Makes one card.</summary>
    public Template? SlotItem;
    public ScrollView? scrollRect;
    public string DragSFX = "SFX_Drag", DropSFX = "SFX_Drop", EnterSFX = "SFX_Item_Drag", ExitSFX = "SFX_Item_Drop", JumpSFX = "SFX_Jump",
        PlaceSFX = "SFX_Item_Place", EatSFX = "SFX_Eat";

    public List<QuickDisplaySlot> SlotsItemss = [];

    /// <summary>Run when the popup is left without feeding anybody.</summary>
    public Action? onClose;

    private Animator? anim;
    private Routine? corutineClosing;
    private Appetite? appetite;
    private bool analyticSend;

    public bool AnalyticSend => analyticSend;

    /// <summary>The idol has eaten: the popup is about to leave, and takes no second food.</summary>
    internal bool IsFed { get; set; }

    /// <summary>For whom the foods are.</summary>
    internal RiroInteractionController? Eater { get; private set; }

    internal bool IsLeaving => corutineClosing is { IsRunning: true };

    /// <summary>Tells once that a new player has touched a food.</summary>
    public void SendDragFoodAnalytic()
    {
        if (analyticSend || ZTTutorialController.RequestFinished) return;
        analyticSend = true;
        ZTAnalytics.Send("T_StartDragFood");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The tray moves by its own rules.
        anim = _animator;
        _animator = null;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        scrollRect?.Scrolls = ZTTutorialController.Finished;
    }

    /// <summary>Feeds an idol that wished for it.</summary>
    public void Init(RiroIdleRequest idol, Action? FinishRequest)
    {
        if (idol.Idol is { } eater) Fill(eater, FinishRequest);
    }

    /// <summary>Feeds an idol because the player likes to.</summary>
    public void Init(RiroInteractionController idol) => Fill(idol, null);

    public void ClearStoreItems()
    {
        foreach (var slot in SlotsItemss) slot.Object.Remove();
        SlotsItemss.Clear();
    }

    /// <summary>Leaves after a meal. What waits for the end of the talk must not hear of it: eating goes on.</summary>
    public void ClosePopUp()
    {
        if (!ZTTutorialController.Finished) ZTAnalytics.Send("T_DropFood");
        onClose = null;
        StopTempting();
        Leave(FedSeconds);
    }

    public override void OnCloseButton()
    {
        RunOnClose();
        Leave(ExitSeconds);
    }

    public override void Open()
    {
        base.Open();
        ZTGameManager.MainHud.HideAllButtons();
        ZTGameManager.CameraController.LookCloser();
    }

    public override void Close()
    {
        base.Close();
        // The back key closes without the button.
        RunOnClose();
        StopTempting();
        ZTGameManager.MainHud.ShowAllButtons();
        // Whoever eats now is worth a look until the end.
        if (!IsFed) ZTGameManager.CameraController.LookBack();
    }

    /// <summary>Whoever taps beside the tray is done with it, unless a lesson waits for the meal.</summary>
    internal void OnTapBeside()
    {
        if (ButtonClose is { Active: true }) OnCloseButton();
    }

    /// <summary>The food in the player's hand came near the idol, or left it.</summary>
    internal void Tempt(ConsumableInventoryData food, bool isNear) => appetite.OrNone()?.Show(food, isNear);

    private void StopTempting()
    {
        if (!appetite.IsAlive()) return;
        appetite.IsFed = IsFed;
        appetite.Object.Remove();
    }

    private void Fill(RiroInteractionController idol, Action? onFinish)
    {
        ClearStoreItems();
        (Eater, IsFed) = (idol, false);
        ZTGameManager.CameraController.Visit(idol.Object.WorldPosition + Shins);
        ButtonClose?.Active = ZTTutorialController.RequestFinished;
        StopTempting();
        idol.Object.Children.Add(Appetite.Declare(out appetite));
        foreach (var food in ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items.OfType<ConsumableInventoryData>())
        {
            if (food.GetAmount() <= 0) continue;
            var slot = SlotItem!.Instantiate<QuickDisplaySlot>(scrollRect!.Content);
            Log.Info("Item " + food.dataName);
            slot.SetItem(food, idol, fromRequest: false, onFinish);
            SlotsItemss.Add(slot);
        }
        Object.GetInChildren<FoodTray>()?.Fit(SlotsItemss.Count);
    }

    private void RunOnClose()
    {
        var closed = onClose;
        onClose = null;
        if (!IsFed) closed?.Invoke();
    }

    private void Leave(float seconds)
    {
        if (IsLeaving) return;
        anim?.SetTrigger("Exit");
        corutineClosing = Delay(base.OnCloseButton, seconds);
    }
}
