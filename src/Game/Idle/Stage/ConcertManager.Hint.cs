using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// On an empty stage a hand shows where to begin, and on one with a gap a note says why the crowd is thin.
// On one that nobody may enter yet, a note says so.
public partial class ConcertManager
{
    private static bool IsPopupOpen => Zevra.PopUp!.IsAnyPopupOpen();

    public void DisableHandTutorial() => TheAcademy.Lessons.TurnOffHand();

    private IEnumerator<Wait> PointAtFreePlace()
    {
        if (ConcertEnabled && !IsPopupOpen && currentFame < FameRequired && Array.Exists(StageController.RiroSlots, static place => !place.IsInUse))
            Hud.InfoNoteController.Tell("Hall_FreePlace");
        if (!TheAcademy.Idols.MyIdols.Exists(StageController.ConcertData.Admits))
        {
            Hud.InfoNoteController.Tell("Hall_Beginners");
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
