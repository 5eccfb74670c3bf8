using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// From the tray to a place on the stage, by dragging or with a tap.
public partial class RiroSelectorViewItem : IPointerDown, IPointerUp, IDragBegin
{
    /// <summary>World units within which a place takes the card.</summary>
    public const float DistanceToDrop = 0.75f;

    private const float TimeToPlaySFX = 0.3f, HeldScale = 1.2f, HoverScale = 1.75f, JumpSeconds = 0.25f, JumpHeight = 2, Tilt = 8;

    /// <summary>Out of the tray the card is drawn smaller and beside the pointer, so that the place under it can be seen.</summary>
    private const float CarriedSize = 0.62f;

    private static readonly Vector3 CarriedAside = new(-98, 56, 0);

    /// <summary>From the floor of a place: cards are let go on its disc as well as on whoever stands there.</summary>
    public static readonly Vector2 PlaceMiddle = new(0, 0.4f);

    /// <summary>The card that was pressed, until it is back or placed: no other answers meanwhile.</summary>
    private static RiroSelectorViewItem? carried;

    /// <summary>What leaves the tray.</summary>
    public required SceneObject rectIcon;
    public required SceneObject glow;
    public Action? onPointerDown;

    private RiroConcertSlot? concertSlot;
    private bool isDraging, isMoving, isPlacing;
    private double prevTimePlayEnter = double.MinValue, prevTimePlayExit = double.MinValue;

    public static bool CanDrag => carried.OrNone() is null;

    internal bool CanLift => isDraging;

    public virtual void OnPointerDown(PointerEvent e)
    {
        Log.Info($"CAN DRAG {CanDrag}");
        if (!CanDrag || UserRiroData is null) return;
        // A stay may have ended while the tray was open.
        UpdateData();
        if (isLocked)
        {
            Refuse();
            return;
        }
        (isDraging, isMoving, carried) = (true, false, this);
        rectIcon.StopTweens();
        rectIcon.Position = default;
        Lift(false);
        rectIcon.ScaleTo(0.75f, 0.1f, Easing.Linear).Then(() => rectIcon.ScaleTo(HeldScale, 0.05f, Easing.Linear));
        PlaySFX(infoPopup.DragSFX);
        onPointerDown?.Invoke();
    }

    public virtual void OnDragBegin(PointerEvent e)
    {
        if (CanDrag && isLocked) Refuse();
    }

    /// <summary>The pointer has left the tray with the card.</summary>
    public virtual void OnDrag(PointerEvent e)
    {
        if (!isDraging) return;
        if (!isMoving) Lift(true);
        isMoving = true;
        rectIcon.WorldPosition = new Vector3(e.Position / Canvas.PixelsPerUnit, 0);
        Hover(NearestPlace(e.WorldPosition.AsVector2()));
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (!isDraging) return;
        isDraging = false;
        if (!e.IsDragging) concertSlot = Array.Find(RiroSelectorPopup.Stage.RiroSlots, static place => place is { IsInUse: false, Object.ActiveInHierarchy: true }) ?? infoPopup.Slot;
        Log.Info(concertSlot is null ? "No idol" : "Drop idol");
        StartRoutine(concertSlot is null ? FlyBack() : JumpOnStage(concertSlot));
    }

    /// <summary>Ends what the card is doing, at once: a jump arrives, a carried card is back.</summary>
    internal void Settle()
    {
        StopAllRoutines();
        if (isPlacing) Arrive();
        isDraging = false;
        PutBack();
        carried = null;
    }

    private static RiroConcertSlot? NearestPlace(Vector2 point)
    {
        RiroConcertSlot? nearest = null;
        var least = float.MaxValue;
        foreach (var place in RiroSelectorPopup.Stage.RiroSlots)
        {
            var distance = Vector2.Distance(point, place.Object.WorldPosition.AsVector2() + PlaceMiddle);
            if (place.Object.ActiveInHierarchy && distance <= DistanceToDrop && distance < least) (nearest, least) = (place, distance);
        }
        return nearest;
    }

    private void Hover(RiroConcertSlot? place)
    {
        if (place == concertSlot) return;
        concertSlot?.ToggleIsInSelect(false);
        concertSlot = place;
        if (place is null)
        {
            rectIcon.ScaleTo(HeldScale, 0.1f, Easing.Linear).Then(() => PlayNowAndThen(infoPopup.ExitSFX, ref prevTimePlayExit));
            return;
        }
        Log.Info("NewSlot is " + place.Name);
        place.ToggleIsInSelect(true);
        rectIcon.ScaleTo(2, 0.1f, Easing.Linear).Then(() => rectIcon.ScaleTo(HoverScale, 0.1f, Easing.Linear));
        PlayNowAndThen(infoPopup.EnterSFX, ref prevTimePlayEnter);
    }

    private void PlayNowAndThen(string sound, ref double last)
    {
        if (Time.Now - last < TimeToPlaySFX) return;
        last = Time.Now;
        PlaySFX(sound);
    }

    private void Lift(bool lifted)
    {
        // A layer of its own takes it out of the tray's clip.
        rectIcon.Get<SortingGroup>()!.SortingLayer = lifted ? "OverUI" : null;
        glow.Active = lifted;
        var card = portrait.Object.Parent!;
        var seconds = lifted ? 0.12f : 0;
        card.ScaleTo(lifted ? CarriedSize : 1, seconds);
        card.MoveTo(lifted ? CarriedAside : default, seconds);
        card.TurnTo(lifted ? Tilt : 0, seconds);
    }

    private void PutBack()
    {
        rectIcon.StopTweens();
        (rectIcon.Position, rectIcon.Scale) = (default, Vector2.One);
        concertSlot?.ToggleIsInSelect(false);
        (concertSlot, isMoving) = (null, false);
        Lift(false);
    }

    private IEnumerator<Wait> FlyBack()
    {
        PlaySFX(infoPopup.DropSFX);
        if (isMoving)
        {
            rectIcon.MoveTo(default, 0.15f);
            yield return Wait.Seconds(0.15f);
        }
        PutBack();
        carried = null;
        rectIcon.ScaleTo(0.75f, 0.12f, Easing.Linear).Then(() => rectIcon.ScaleTo(1, 0.12f, Easing.Linear));
    }

    private IEnumerator<Wait> JumpOnStage(RiroConcertSlot place)
    {
        Log.Info("PLACE TO SLOT");
        isPlacing = true;
        var view = Camera.Main!;
        var (from, to) = (view.ScreenToWorld(rectIcon.ToScreen()), place.Object.WorldPosition + new Vector3(0, 0.15f, 0));
        Lift(true);
        portrait.Object.Parent!.MoveTo(default, JumpSeconds);
        rectIcon.StopTweens();
        rectIcon.Scale = new Vector2(HoverScale);
        Delay(() => rectIcon.ScaleTo(0, 0.25f, Easing.Linear), 0.1f);
        PlaySFX(infoPopup.JumpSFX);
        for (var passed = 0f; passed < 0.3f; passed += Time.Delta)
        {
            var way = Math.Min(passed / JumpSeconds, 1);
            var point = Vector3.Lerp(from, to, way) + Vector3.UnitY * JumpHeight * MathF.Sin(MathF.PI * way);
            rectIcon.WorldPosition = new Vector3(view.WorldToScreen(point) / Canvas.PixelsPerUnit, 0);
            yield return Wait.NextFrame;
        }
        Arrive();
    }

    private void Arrive()
    {
        var (place, idol) = (concertSlot!, UserRiroData!);
        isPlacing = false;
        PlaySFX(infoPopup.PlaceSFX);
        PutBack();
        infoPopup.SelectRiro(InventoryRiroData, idol);
        place.SelectRiro(InventoryRiroData, idol);
        carried = null;
        infoPopup.UpdateIdolsInfo();
    }
}
