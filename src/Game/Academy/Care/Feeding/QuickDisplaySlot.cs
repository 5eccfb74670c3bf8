using System.Globalization;
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A food on the tray. Its picture can be dragged out; the card stays behind, empty.</summary>
public partial class QuickDisplaySlot : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>How near to the idol a food must be let go, in world units.</summary>
    public const float DistanceToDrop = 1.5f;

    private const double TimeToPlaySFX = 0.3;

    /// <summary>From the feet, which are what the distance counts from.</summary>
    private static readonly Vector3 Aim = new(0, 0.1f, 0);

    /// <summary>The card whose food is in the player's hand.</summary>
    private static QuickDisplaySlot? inHand;

    public required PopUpQuickDisplayItems popup { get; init; }
    public required Image IconItem { get; init; }

    /// <summary>The picture with its light: what leaves the card.</summary>
    public required SceneObject Food { get; init; }
    public required SceneObject ItemBase { get; init; }
    public required SceneObject ItemEmpty { get; init; }

    /// <summary>Shines behind a food that is near enough.</summary>
    public required SceneObject Shine { get; init; }
    public required Label countTxt { get; init; }

    private ConsumableInventoryData? currentItem;
    private RiroInteractionController? currentRiro;
    private Vector3 riroPosition;
    private Action? onFinish;
    private double prevTimePlayEnter = -1, prevTimePlayExit = -1;
    private bool isInRiro, isBeingEaten;

    public static bool CanDrag => inHand is null;

    public int ItemInventory
    {
        get => currentItem?.GetAmount() ?? 0;
        set => currentItem?.SetAmount(value);
    }

    public void SetItem(ConsumableInventoryData data, RiroInteractionController idol, bool fromRequest, Action? OnFinish)
    {
        currentItem = data;
        currentRiro = idol;
        onFinish = OnFinish;
        riroPosition = idol.Object.WorldPosition + Aim;
        IconItem.Picture = data.icon;
        ShowCount();
        ShowInCard(true);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!CanDrag || popup.IsFed || popup.IsLeaving || ItemInventory <= 0) return;
        inHand = this;
        popup.SendDragFoodAnalytic();
        TouchAnim();
        Play(popup.DragSFX);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!CanLeaveList()) return;
        inHand = null;
        if (isInRiro)
        {
            Log.Info("Feed idol");
            ItemInventory--;
            popup.IsFed = isBeingEaten = true;
            StartRoutine(EatAnimation());
            return;
        }
        Log.Info("No idol");
        if (!ItemBase.Active && IsOverSomebody(e)) SayForWhom();
        FlyBack();
        Play(popup.DropSFX);
    }

    /// <summary>A click feeds nobody, so it says what does.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (!popup.IsFed && ItemBase.Active) ZTGameManager.MainHud.PopUpInfo.Tell("Feed_Drag", PopUpInfoController.TypeInfo.Consumable, seconds: 3);
    }

    internal bool CanLeaveList() => inHand == this;

    /// <summary>The picture leaves its card and the list.</summary>
    internal void Lift(PointerEvent e)
    {
        ShowInCard(false);
        Follow(e);
    }

    internal void Follow(PointerEvent e)
    {
        if (!CanLeaveList()) return;
        PutAt(e.Position);
        var place = e.WorldPosition.AsVector2();
        var isNear = Vector2.Distance(place, riroPosition.AsVector2()) <= DistanceToDrop && !IsOnSomebodyElse(place);
        if (isNear == isInRiro) return;
        isInRiro = !isInRiro;
        Shine.Active = isInRiro;
        popup.Tempt(currentItem!, isInRiro);
        if (isInRiro)
        {
            InteractAnim();
            Play(popup.EnterSFX, ref prevTimePlayEnter);
        }
        else
        {
            Food.ScaleTo(Held, 0.1f);
            Play(popup.ExitSFX, ref prevTimePlayExit);
        }
    }

    /// <summary>The popup may go while a food is in the player's hand, or on its way into the idol's mouth.</summary>
    protected override void OnDisable()
    {
        if (CanLeaveList()) inHand = null;
        isInRiro = false;
        Swallow();
    }

    /// <summary>What is still on its way to the idol has not been eaten.</summary>
    protected override void OnQuit()
    {
        if (isBeingEaten) ItemInventory++;
        isBeingEaten = false;
    }

    private void Swallow()
    {
        if (!isBeingEaten) return;
        isBeingEaten = false;
        currentRiro.OrNone()?.RiroRequest?.GiveRequestConsumable(currentItem!.id, onFinish);
    }

    /// <summary>Idols stand so close that a food on one of them can be near to another.</summary>
    private bool IsOnSomebodyElse(Vector2 place) =>
        currentRiro.OrNone()?.Get<Collider>()?.Contains(place) == false
        && Colliders.At(place, Layers.Mask(WorldLayers.Characters))?.Get<RiroInteractionController>() is not null;

    private static bool IsOverSomebody(PointerEvent e) => ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Values.Any(idol =>
        idol.OrNone() is { ActiveInHierarchy: true } && Vector2.Distance(e.WorldPosition.AsVector2(), (idol.WorldPosition + Aim).AsVector2()) <= DistanceToDrop);

    private void SayForWhom()
    {
        var note = ZTGameManager.MainHud.PopUpInfo;
        note.TellInstead("Feed_ForWhom", PopUpInfoController.TypeInfo.Consumable, seconds: 3);
        note.tmpro?.Text = Localization.GetFormat("Feed_ForWhom", Localization.Get(currentRiro?.RiroData?.Entry?.Name ?? ""));
    }

    private void ShowCount()
    {
        countTxt.Text = ItemInventory > 0 ? string.Create(CultureInfo.InvariantCulture, $"x{ItemInventory}") : "";
        countTxt.Object.Parent!.Active = ItemInventory > 0;
    }

    private static void Play(string sound) => Zevra.AudioManager?.PlaySoundOneShotByName(sound);

    /// <summary>At the rim of the idol's reach a sound must not rattle.</summary>
    private static void Play(string sound, ref double last)
    {
        if (Time.Now - last < TimeToPlaySFX) return;
        last = Time.Now;
        Play(sound);
    }
}
