using Encore.Engine;

namespace Encore.Game;

/// <summary>Waits until somebody has signed for a second academy, who then shows the player the way there.</summary>
public sealed class TutorialNewLocationBlock : ZTTutorialBlock
{
    private const int ManyAcademies = 3;

    /// <summary>Seconds in which the gift of the day comes first.</summary>
    private const float Patience = 4;

    private RiroInventoryItemData? riroUnlocked;
    private bool isSettled;
    private Routine? leading;

    /// <summary>The newcomer is showing the way now. Before that, the lesson only waits for somebody to come.</summary>
    public bool IsLeading => leading is { IsRunning: true };

    private static VizevazManager Academies => ZTGameManager.VizevazManager;

    private static VizevazData Second => Academies.AcademiesDatas[1];

    /// <summary>The academy has come, but the game ended before the player got there.</summary>
    private static bool IsCutShort => ZTTutorialController.Finished && SaveManager.GetPersistentVariable(SaveVariables.IsShownAround, false)
        && Academies.AcademiesDatas.Length > 1 && Second is { IsPurchased: true, IsKnown: false } && Academies.CurrentVizevazData != Second;

    /// <summary>The step ends with the gift of the academy, which is not the end of the way there.</summary>
    protected override void OnCreate()
    {
        if (IsCutShort) TutorialManager.Reset(key);
        base.OnCreate();
    }

    protected override void OnStart()
    {
        if (IsCutShort) StartRoutine(BeginAgain());
    }

    /// <summary>Nothing happens yet.</summary>
    public override void OnTrigger() => onTrigger?.Invoke();

    /// <summary>Whoever is being shown the way is shown all of it, even if the academy was opened meanwhile.</summary>
    public override void OnFinish()
    {
        ZTAnalytics.Send("T_NewVizevaz");
        Log.Info("Finished tutorial");
        onFinish?.Invoke();
    }

    /// <summary>The reveal of an idol for a new academy has closed.</summary>
    public void ManualTrigger(RiroInventoryItemData idol)
    {
        Log.Info("Trigger new location");
        riroUnlocked = idol;
        if (Academies.VizevazSave.Academies.Count < ManyAcademies && Academies.AcademiesDatas.Length > 1) leading = StartRoutine(Run());
        // The end of the step reports itself, but it ends only once.
        else if (!TutorialManager.Finish(key)) ZTAnalytics.Send("T_NewVizevaz");
    }

    private IEnumerator<Wait> BeginAgain()
    {
        // Whoever was left at the door would move in here.
        if (Roster.GetRiroOutside() is { } newcomer && Second.PlacesLeft > 0)
        {
            newcomer.MoveAtVizevaz(true, Second.id);
            Roster.SaveProgress();
        }
        yield return StartRoutine(WaitForAcademy());
        do yield return Wait.Seconds(Patience);
        while (!Hud.IsAtRest);
        if (IsCutShort && !IsLeading && (Second.MyIdolsVizevaz.FirstOrDefault() ?? Roster.MyIdols.LastOrDefault())?.Entry is { } guide) ManualTrigger(guide);
    }

    protected override IEnumerator<Wait> Teach()
    {
        isSettled = false;
        AwaitPlace();
        yield return StartRoutine(Tell(0));
        yield return StartRoutine(Lead(() => isSettled && Scenes.Find<EditVizevazPopup>() is null, NextToSettle));
        Log.Info("Delay ClosedEditPopup");
        // The map steps aside for the talk, and is back after it.
        if (Zevra.PopUp is { Top: MapProgressionPopup } popups) popups.CloseAll();
        yield return Wait.Seconds(0.5f);
        yield return StartRoutine(Tell(1));
        yield return StartRoutine(ClearTheWay());
        Hud.OpenLocation();
        yield return StartRoutine(Lead(static () => Academies.CurrentVizevazData == Second || Hud.Transition.IsTransitioning, NextToTravel));
        yield return Wait.Seconds(2);
        yield return Wait.Until(static () => Hud.IsFree);
        yield return StartRoutine(Tell(2));
        Hud.TopLayoutController.Location.EnableAlert(true);
        Log.Info("End");
        yield return Wait.Seconds(1);
        Zevra.RateMe?.AskForNextReview();
    }

    /// <summary>The newcomer's place is the player's to give. Should the game end first, the queue at the door finds one.</summary>
    private void AwaitPlace()
    {
        if (Roster.GetUserRiroDataByInventoryID(riroUnlocked!.id) is not { isAtStation: false } idol || idol.vizevazID != Second.id) return;
        idol.MoveOutside(true);
        Roster.SaveProgress();
    }

    /// <summary>The idols' own conversation knows what somebody says who moves to a new academy.</summary>
    private IEnumerator<Wait> Tell(int progress)
    {
        yield return StartRoutine(ClearTheWay());
        if (NarrativeAssets.GetActiveFlowchart("Idol") is not { } talk) yield break;
        talk.SetIntegerVariable("TypeChat", 8);
        talk.SetIntegerVariable("Progress", progress);
        talk.SetIntegerVariable("Riro_ID", riroUnlocked!.id);
        talk.ExecuteBlock("Init");
        yield return tutorialController.StartTapHandDialogs(talk);
    }

    private Hint? NextToSettle()
    {
        if (Scenes.Find<EditVizevazPopup>() is not { } popup) return CardOfSecond is { } card ? new Hint(card.EditButton) : ToMap();
        var icon = popup.dragIdols.Find(icon => icon.riroInvData == riroUnlocked);
        if (!isSettled && icon is { MySlot: not null }) Log.Info("Select Ruzu");
        isSettled |= icon is null or { MySlot: not null } or { IsLocked: true };
        if (isSettled) return popup.CloseButton is { } close ? new Hint(close.Object, Hand: ZTTutorialController.HandsType.Select) : null;
        return (popup.GetFreeSlot() ?? popup.riroSlots.FirstOrDefault()) is { } place && !Input.PointerHeld
            ? new Hint(icon!.Object, Hand: ZTTutorialController.HandsType.Select, Goal: place.Object) : null;
    }

    private static Hint? NextToTravel() => CardOfSecond is { } card ? new Hint(card.StartButton.Object) : ToMap();

    private static MapLocationUIItem? CardOfSecond =>
        Scenes.Find<MapProgressionPopup>()?.MapLocationUiItems.FirstOrDefault(static card => card.VizevazData == Second);

    private static Hint? ToMap() => IsAnyPopupOpen ? WayOut() : new Hint(Hud.TopLayoutController.Location.Object, Hand: ZTTutorialController.HandsType.Select);
}
