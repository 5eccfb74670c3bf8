using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The last venue of the tour has everything: the curtain opens for those who play there.</summary>
public class TourFinale : ModalWithClosePopup
{
    public const string PopupName = "TourFinale";

    /// <summary>Seconds that the player may take for the next present, that the last one is seen, and that the finale lasts at least.</summary>
    private const float Patience = 10, Applause = 2, Shortest = 2.5f;
    private const float Fading = 0.4f;

    public required Animator anim;

    /// <summary>The best places come first.</summary>
    public required DressCharacter[] cast;

    private bool canLeave;

    private static ConcertManager Stage => ZTGameManager.ConcertManager;

    private static int PresentsLeft => Stage.StageController.CheckListController!.UpgradeItems.Count(static item => item is { IsBought: true, Box.IsOpened: false });

    /// <summary>Waits for its moment: the player unwraps the showpiece first, and ends what is going on.</summary>
    internal static IEnumerator<Wait> Play()
    {
        for (var (wrapped, end) = (PresentsLeft, Time.Now + Patience); wrapped > 0 && Time.Now < end;)
        {
            yield return Wait.Seconds(0.5f);
            if (PresentsLeft < wrapped) (wrapped, end) = (PresentsLeft, Time.Now + Patience);
        }
        yield return Wait.Seconds(Applause);
        yield return Wait.While(static () => !Zevra.IsSceneInView || ZTGameManager.BonusTimeLoveUI.isDoingEffect
            || !Array.Exists(Stage.StageController.RiroSlots, static place => place.IsInUse));
        if (ZTGameManager.TransitionController.IsLeaving || Stage.IsTornDown) yield break;
        ZTGameManager.MainHudController.CallModalPopupWithName(PopupName);
    }

    /// <summary>The player's tap, once there was something to see.</summary>
    public void Leave()
    {
        if (!canLeave) return;
        canLeave = false;
        anim.SetTrigger("Exit");
        Delay(OnCloseButton, Fading);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        var idols = Stage.StageController.RiroSlots.Select(static place => place.CurrentRiro).OfType<RiroData>().ToList();
        for (var i = 0; i < cast.Length; i++)
        {
            cast[i].Object.Active = i < idols.Count;
            if (i >= idols.Count || idols[i].Entry is not { } entry) continue;
            cast[i].WearIdol(entry, idols[i].personalizatioData);
            cast[i].Get<Animator>()!.Play("Riro_Cheer");
        }
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Stage_Complete");
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Crowd_Cheer");
        Delay(CountAsSeen, Shortest);
    }

    private void CountAsSeen()
    {
        canLeave = true;
        SaveManager.SetPersistentVariable(SaveVariables.TourFinaleSeen, true);
    }
}
