/*
 * Teaches feeding an idol and then sending it to a work station. Teach runs the two halves in
 * turn, each as a Lead with its own goal and its own source of hints. Feeding also depends on
 * calls from outside: StartRequest begins the talk in Ask, which opens the tray or the store, and
 * LoveThatFoodDialog sets isFed, which ends the first half. Between the halves come a talk, a note
 * and a second talk.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol is hungry, and then ready to work.</summary>
public sealed class TutorialRequestBlock2 : ZTTutorialBlock
{
    /// <summary>Length of a station stay within the lesson, in seconds.</summary>
    public float requestDuration = 10;

    private bool isFed;
    /// <summary>
    /// Kept so that NextForFood gives no hints while the talk is running.
    /// </summary>
    private Routine? asking;

    private static RiroData? Pupil => Roster.MyIdols.FirstOrDefault();

    /// <summary>
    /// Without a free work station the second half could not be completed, so its goal counts as
    /// reached.
    /// </summary>
    private static bool IsWorkThere => Scenes.FindAll<InteractionFurniture>().Any(static station => station is { Type: StationType.Work, IsAvailable: true });

    protected override IEnumerator<Wait> Teach()
    {
        if (FirstIdol is not { } idol) yield break;
        tutorialController.CleanInventory();
        isFed = false;
        // An idol at a station would fulfil the goal of the second half before it began.
        if (Pupil is { isAtStation: true }) Pupil.MoveAtStation(false);
        FaceToFaceIdols();
        idol.RiroRequest?.Init(Pupil!);
        // Ends also when the idol is gone, as nobody would be left to feed.
        yield return StartRoutine(Lead(() => isFed || !FirstIdol.IsAlive(), NextForFood));
        yield return Wait.Seconds(1.2f);
        yield return Wait.Until(static () => Hud.IsFree);
        yield return StartRoutine(Talk("LoveFood"));
        yield return StartRoutine(Note("Sassy_Tutorial2_RequestFood_InfoNote"));
        ZTAnalytics.Send("T_FoodInfoNoteShowed");

        yield return StartRoutine(Talk("Station"));
        ZTGameManager.RequestManager.ToggleRequestOpen(false);
        // A missing pupil counts as reached too, because the pattern only matches an idol who
        // exists and is not at a station.
        yield return StartRoutine(Lead(static () => Pupil is not { isAtStation: false } || !IsWorkThere, NextForWork));
        ZTAnalytics.Send("T_MoveToWorkStation");
        yield return Wait.Seconds(2);
        // For five seconds the hand points at the working idol, without a shade, so the player is
        // free to do other things.
        var until = Time.Now + 5;
        yield return StartRoutine(Lead(
            () => Time.Now > until,
            static () => FirstIdol is { } busy ? new Hint(busy.Object, Hand: ZTTutorialController.HandsType.Select, Shade: false) : null));
    }

    /// <summary>The bubble was tapped.</summary>
    public void StartRequest(RiroIdleRequest bubble)
    {
        ZTAnalytics.Send("T_StartBlockRequest");
        asking = StartRoutine(Ask(bubble));
    }

    /// <summary>The idol has eaten.</summary>
    public void LoveThatFoodDialog() => isFed = true;

    private IEnumerator<Wait> Ask(RiroIdleRequest bubble)
    {
        yield return StartRoutine(Talk("Hungry"));
        if (bubble.Idol?.Flowchart.OrNone()?.Get<RequestEndCaller>() is not { } caller) yield break;
        caller.InitRiro(bubble);
        // Takes the last favourite with a real price. Of costs 5, 20 and int.MaxValue it picks 20;
        // if none qualifies, the product is null.
        caller.firstProduct = Pupil!.favoriteConsumables
            .Select(static food => ZTGameManager.ConsumablesDatabaseManager.GetItemById(food.id))
            .LastOrDefault(static product => product is { costAmmount: not int.MaxValue });
        if (ZTGameManager.ConsumablesDatabaseManager.HasFood) caller.OpenQuickDisplayConsumables();
        else caller.OpenStoreTutorial();
    }

    private Hint? NextForFood()
    {
        // The order of the checks matters: talk, tray, store, other popups, and only then the
        // bubble. Testing for any popup earlier would lead the player out of the very tray or
        // store they need.
        if (asking is { IsRunning: true } || FirstIdol is not { RiroRequest: { } bubble } idol) return null;
        if (Scenes.Find<PopUpQuickDisplayItems>() is { } tray)
        {
            // While food is being dragged the hand stays away, and it returns if the food is
            // dropped without being eaten.
            return tray.IsFed || Input.PointerHeld || tray.SlotsItemss is not [var food, ..] ? null
                : new Hint(food.Object, Hand: ZTTutorialController.HandsType.Select, Goal: idol.Object);
        }
        // Only the talk with the idol opens a store in which the food is free.
        if (Scenes.Find<StoreConsumables>() is { onBuy: not null } shop && shop.ContentItems.GetInChildren<Button>() is { } buy) return new Hint(buy.Object);
        if (IsAnyPopupOpen) return WayOut();
        if (!Hud.IsFree) return null;
        ZTGameManager.CameraController.Center(idol.Object.WorldPosition + new Vector3(0, 0.5f, 0));
        // A bubble that cannot be opened or has no click handler would leave the player stuck, so
        // a new request is made for it.
        if (!bubble.CanOpen || bubble.OnClickRequest is null)
        {
            ZTGameManager.RequestManager.ToggleRequestOpen(false);
            bubble.GenerateTutorialRequest(tutorialController.TurnOffHand);
        }
        // Bubbles step back while the player looks at somebody else.
        else if (bubble.Prefab is { Active: false }) ZTGameManager.WorldInputManager.Unfocus();
        return bubble.Prefab is { } sign ? new Hint(sign) : null;
    }

    private static Hint? NextForWork()
    {
        if (IsAnyPopupOpen) return WayOut();
        // A jumping idol is a moving target, so the hint waits until it lands.
        if (FirstIdol is not { isJumping: false } idol) return null;
        ZTGameManager.CameraController.Center(idol.Object.WorldPosition + new Vector3(0, 0.5f, 0));
        // First the idol is tapped, then the third entry of its menu. The entry is found by
        // position, so reordering the menu would send the hand to another one.
        return new Hint(idol.OptionsController is { AreOptionsOpen: true, OptionsMenu: { } menu } ? menu.Children[2] : idol.Object);
    }
}
