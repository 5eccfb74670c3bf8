using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// On an empty stage a hand shows where to begin, and on one with a gap a note says why the crowd is thin.
// On one that nobody can or may enter, a note says so, as it does for the upgrade that each new concert brings.
public partial class ConcertManager
{
    /// <summary>The player has yet to see or read what the new concert has brought.</summary>
    private bool isGiftNew;

    private static bool IsPopupOpen => Zevra.PopUp!.IsAnyPopupOpen();

    private static bool CanSomebodyCome => TheAcademy.Idols.MyIdols.Exists(RiroSelectorViewItem.CanCome);

    public void DisableHandTutorial() => TheAcademy.Lessons.TurnOffHand();

    /// <summary>Waits until the stage can be seen. A gift that fills the list has been celebrated by then.</summary>
    private IEnumerator<Wait> ShowGift(UpgradeItem gift)
    {
        if (!ZTTutorialController.Finished) yield break;
        isGiftNew = true;
        yield return Wait.Seconds(1);
        yield return Wait.While(static () => !Zevra.IsSceneInView || Hud.Transition.IsTransitioning);
        if (IsOver) yield break;
        Stores.ShowUpgrade(gift);
        Hud.InfoNoteController.Tell("Hall_OpeningGift", PopUpInfoController.TypeInfo.Concert);
        yield return Wait.While(static () => Hud.InfoNoteController.isEnabled);
        // A popup that has put the note away is open by then.
        yield return Wait.Seconds(0.5f);
        isGiftNew = false;
        TellOfFreePlace();
    }

    private void TellOfFreePlace()
    {
        if (ConcertEnabled && !IsPopupOpen && currentFame < FameRequired && Array.Exists(StageController.RiroSlots, static place => !place.IsInUse) && CanSomebodyCome)
            Hud.InfoNoteController.Tell("Hall_FreePlace");
    }

    private IEnumerator<Wait> PointAtFreePlace()
    {
        if (!isGiftNew) TellOfFreePlace();
        if (NeedsIdol() && !CanSomebodyCome)
        {
            Hud.InfoNoteController.Tell(ZiraReduvazo.ConcertManager.WhyNobodyComes(StageController.ConcertData));
            yield break;
        }
        ZTGameManager.TransitionController.OnReturnToVizevaz += DisableHandTutorial;
        while (true)
        {
            yield return Wait.Seconds(1);
            if (!NeedsIdol()) yield break;
            if (IsPopupOpen || Array.Find(StageController.RiroSlots, static place => !place.IsInUse) is not { } free) continue;
            TheAcademy.Lessons.SetHand(ZiraReduvazo.ZTTutorialController.HandsType.Select, free.Object.WorldPosition, background: false);
            yield return Wait.Until(() => IsPopupOpen || !NeedsIdol());
            DisableHandTutorial();
        }

        bool NeedsIdol() => !ConcertEnabled && !isFinish && !IsOver && TheAcademy.Concerts.ReturnToShow && !ZTGameManager.TransitionController.IsLeaving;
    }
}
