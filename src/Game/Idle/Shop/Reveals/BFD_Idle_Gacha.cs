using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Shows the card that an audition has brought. It belongs to the player already.</summary>
public class BFD_Idle_Gacha : ModalWithClosePopup
{
    public const string PopupName = "BFD_IdleGatcha";

    private const float CurtainsClosed = 0.6f, Entrance = 6, Stay = 4, StayInLesson = 2, Fading = 0.5f;

    /// <summary>A press on "Skip" counts for that long.</summary>
    private const float PressLasts = 0.25f;

    /// <summary>After a skip everything is there at once. The second tap of a double one must not take it away again.</summary>
    private const float FirstGlance = 0.4f;

    public string SkipSound = "SFX_Tap", SFX_Riro = "BFD_MergePanelsCharacterReveal";
    public required Button ButtonSkip;
    public required Label textName, textType;
    public required DressCharacter previewRiro;
    public required SceneObject newTag, dupsTag;

    /// <summary>Holds a star for each step of rarity.</summary>
    public required SceneObject stars;

    /// <summary>Holds the other cards of the same draw.</summary>
    public required SceneObject others;
    public required ParticleEmitter sparks;
    public required Animator anim;
    public required IdolPortrait portrait;
    public required CardProgress progress;

    private Action? onEndBFD;
    private bool skip, canClose, isClosing;

    /// <summary>Closes the shop and opens a reveal, still to be filled.</summary>
    internal static BFD_Idle_Gacha? InPlaceOf(PagedStore shop)
    {
        shop.OnCloseButton();
        return ZTGameManager.MainHudController.CallModalPopupWithName<BFD_Idle_Gacha>(PopupName);
    }

    /// <param name="card">What was drawn.</param>
    /// <param name="isNew">The player did not have it before. Its copies cannot tell: evolving spends them.</param>
    /// <param name="onEnd">Runs once the reveal has gone; without it the shop opens.</param>
    public void OpenBFD(RiroIdleData card, bool isNew, Action? onEnd)
    {
        (onEndBFD, skip, canClose, isClosing) = (onEnd, false, false, false);
        (newTag.Active, dupsTag.Active) = (isNew, !isNew);
        ButtonSkip.Object.Active = ZTTutorialController.Finished;
        if (card.Entry is { } idol)
        {
            textName.Text = "@" + idol.name;
            textType.Text = "@Type_" + idol.personality;
            previewRiro.WearIdol(idol, "");
            portrait.Show(idol);
            for (var i = 0; i < stars.Children.Count; i++) stars.Children[i].Active = i <= (int)idol.rarity;
        }
        progress.Show(card);
        StartRoutine(Reveal());
    }

    /// <summary>Adds a card that came with the same draw.</summary>
    public void ShowBeside(RiroIdleData card, bool isNew)
    {
        if (card.Entry is { } idol) others.Children.Add(DrawnCardScreen.Other(idol, isNew));
    }

    /// <summary>Cuts the entrance short, and after that the stay. A tap anywhere does it, too.</summary>
    public void Skip()
    {
        if (!ButtonSkip.Object.Active) return;
        Zevra.AudioManager?.PlaySoundOneShotByName(SkipSound);
        if (isClosing) return;
        if (canClose)
        {
            CloseAnim();
            return;
        }
        skip = true;
        CancelDelayed(ResetSkip);
        Delay(ResetSkip, PressLasts);
    }

    public void ResetSkip() => skip = false;

    public void CloseAnim()
    {
        if (isClosing) return;
        isClosing = true;
        StopAllRoutines();
        StartRoutine(Closing());
    }

    public void ReturnToStore() => IdleStorePopup.Show(IdleStorePopup.AuditionsPage);

    private IEnumerator<Wait> Reveal()
    {
        yield return Wait.Seconds(CurtainsClosed);
        anim.SetTrigger("RiroEnter");
        Zevra.AudioManager?.PlaySFXByName(SFX_Riro);
        for (var left = Entrance; left > 0 && !skip; left -= Time.Delta) yield return Wait.NextFrame;
        if (skip)
        {
            skip = false;
            anim.SetTrigger("RiroIdle");
            Zevra.AudioManager?.StopCurrentSFXPlaying(SFX_Riro);
            sparks.Play();
            yield return Wait.Seconds(FirstGlance);
        }
        canClose = true;
        ButtonSkip.Label!.Text = "@Button_OK";
        previewRiro.Get<Animator>()!.Play("Riro_Wave");
        yield return Wait.Seconds(ZTTutorialController.Finished ? Stay : StayInLesson);
        CloseAnim();
    }

    private IEnumerator<Wait> Closing()
    {
        anim.SetTrigger("Exit");
        yield return Wait.Seconds(Fading);
        OnCloseButton();
        (onEndBFD ?? ReturnToStore)();
    }
}
