using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol is hungry, and then ready to work.</summary>
public abstract class RequestLesson : ZTTutorialBlock
{
    private bool isFed;
    private Routine? asking;

    /// <summary>The lesson of the player's set; it may be gone already.</summary>
    public static RequestLesson? Current => ZTGameManager.ZTTutorialController.TutorialBlocks.GetValueOrDefault(TutorialKeys.Request) as RequestLesson;

    /// <summary>Seconds that a stay at a station takes meanwhile.</summary>
    public int RequestDuration => Plan.requestDuration;

    protected static RiroData? Pupil => Roster.MyIdols.FirstOrDefault();

    protected static InteractionFurniture? FreeStation =>
        Scenes.FindAll<InteractionFurniture>().Find(static station => station is { Type: StationType.Work, IsAvailable: true });

    /// <summary>The bubble was tapped.</summary>
    public void StartRequest(RiroIdleRequest bubble)
    {
        ZTAnalytics.Send("T_StartBlockRequest");
        asking = StartRoutine(Ask(bubble));
    }

    /// <summary>The idol has eaten.</summary>
    public void LoveThatFoodDialog() => isFed = true;

    protected override void Prepare(Flowchart talk) => talk.SetBooleanVariable("HasStation", FreeStation is not null);

    /// <summary>From the bubble to what the idol says about the meal.</summary>
    protected IEnumerator<Wait> Feed()
    {
        if (FirstIdol is not { } idol) yield break;
        tutorialController.CleanInventory();
        isFed = false;
        Pupil!.ResetStation();
        if (Pupil.isAtStation) Pupil.MoveAtStation(false);
        idol.RiroRequest?.Init(Pupil);
        yield return StartRoutine(Lead(() => isFed || !FirstIdol.IsAlive(), NextForFood));
        yield return Wait.Seconds(1.2f);
        yield return StartRoutine(Lead(static () => Hud.IsFree, WayOut));
        yield return StartRoutine(Talk("LoveFood"));
    }

    protected static void LookAt(RiroInteractionController idol) => ZTGameManager.CameraController.Center(idol.Object.WorldPosition + new Vector3(0, 0.5f, 0));

    private IEnumerator<Wait> Ask(RiroIdleRequest bubble)
    {
        yield return StartRoutine(Talk("Hungry"));
        if (bubble.Idol?.Flowchart.OrNone()?.Get<RequestEndCaller>() is not { } caller) yield break;
        caller.InitRiro(bubble);
        caller.firstProduct = Pupil!.favoriteConsumables
            .Select(static food => ZTGameManager.ConsumablesDatabaseManager.GetItemById(food.id))
            .LastOrDefault(static product => product is { costAmmount: not int.MaxValue });
        if (ZTGameManager.ConsumablesDatabaseManager.HasFood) caller.OpenQuickDisplayConsumables();
        else caller.OpenStoreTutorial();
    }

    private Hint? NextForFood()
    {
        if (asking is { IsRunning: true } || FirstIdol is not { RiroRequest: { } bubble } idol) return null;
        // Only the talk with the idol opens a store in which the food is free.
        if (Scenes.Find<StoreConsumables>() is { onBuy: not null } shop && shop.ContentItems.GetInChildren<StoreCard>() is { } card) return new Hint(card.buyButton.Object);
        if (IsAnyPopupOpen) return WayOut();
        if (!Hud.IsFree) return null;
        LookAt(idol);
        if (!bubble.CanOpen || bubble.OnClickRequest is null) bubble.GenerateTutorialRequest(tutorialController.TurnOffHand);
        // Bubbles step back while the player looks at somebody else.
        else if (bubble.Prefab is { Active: false }) ZTGameManager.WorldInputManager.Unfocus();
        return bubble.Prefab is { } sign ? new Hint(sign) : null;
    }
}
