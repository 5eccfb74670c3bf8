using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Shows one pull: its things one after the other, then its idol, who may rise a level on stage if it is a copy. Everything belongs
/// to the player already.
/// </summary>
public partial class BFD_GatchaRiro : StageReveal
{
    /// <summary>A press counts for that long.</summary>
    private const float PressLasts = 0.25f;

    public SceneObject ButtonSkip = null!;

    /// <summary>The idol stays on stage until the player presses it.</summary>
    public SceneObject ButtonHooray = null!;
    public string SkipSound = "SFX_Tap", SFX_Item = "BFD_ItemsItemReveal", SFX_Riro = "BFD_MergePanelsCharacterReveal", SFX_Fill = "SFX_SpeedUp3",
        SFX_LevelUp = "SFX_Level_Up_Unlock", SFX_LevelBreak = "SFX_Level_Break", SFX_Pop = "SFX_Pop3";

    private Action? onEndBFD;
    private RiroData? currentRiroData;
    private RiroInventoryItemData? riroData;
    private Popup_DoubleRiro? offer;
    private double nextUntil, skipUntil;
    private bool openedDoubleGacha, isClosing;

    private bool IsNext => Time.Now < nextUntil;
    private bool IsSkipped => Time.Now < skipUntil;

    /// <param name="data">The idol, or none.</param>
    /// <param name="consumables">The things, if there are any.</param>
    /// <param name="onEnd">Runs once the reveal has gone; without it the store opens.</param>
    /// <param name="buttonSkip">The player may cut the reveal short.</param>
    public void OpenBFD(RiroData? data, List<InventoryItemData>? consumables, Action? onEnd, bool buttonSkip)
    {
        Open();
        (currentRiroData, riroData, onEndBFD) = (data, null, onEnd);
        (nextUntil, skipUntil, openedDoubleGacha, isClosing) = (0, 0, false, false);
        ButtonSkip.Active = ZTTutorialController.GachaFinished && buttonSkip;
        ButtonHooray.Active = false;
        if (data is not null) Fill(data);
        FillStrip(consumables ?? []);
        StartRoutine(Reveal());
    }

    /// <summary>The next thing, please.</summary>
    public void NextButton() => nextUntil = Time.Now + PressLasts;

    /// <summary>Cuts short what plays now.</summary>
    public void Close()
    {
        Zevra.AudioManager?.PlaySoundOneShotByName(SkipSound);
        if (!isClosing) skipUntil = Time.Now + PressLasts;
    }

    internal void Cheer()
    {
        ButtonHooray.Active = false;
        OpenDoubleGacha();
    }

    internal void Back()
    {
        if (offer is { IsOpen: true }) offer.Exit();
        else if (ButtonHooray.Active) Cheer();
        else if (ButtonSkip.Active) Close();
        else NextButton();
    }

    private IEnumerator<Wait> Reveal()
    {
        yield return Wait.Seconds(0.5f);
        if (cards.Count > 0)
        {
            var things = StartRoutine(ShowThings());
            while (things.IsRunning && !IsSkipped) yield return Wait.NextFrame;
            if (things.IsRunning)
            {
                things.Stop();
                skipUntil = 0;
                Zevra.AudioManager?.StopCurrentSFXPlaying(SFX_Item);
                anim.SetTrigger("ItemExit");
                yield return Wait.Seconds(0.5f);
            }
        }
        if (currentRiroData is not { } idol)
        {
            StartClosing();
            yield break;
        }

        anim.SetTrigger("RiroEnter");
        PlaySound(SFX_Riro);
        var left = 6f;
        while (left > 0 && !IsSkipped)
        {
            yield return Wait.NextFrame;
            left -= Time.Delta;
        }
        if (left > 0)
        {
            skipUntil = 0;
            anim.SetTrigger("RiroIdle");
            Zevra.AudioManager?.StopCurrentSFXPlaying(SFX_Riro);
            particleShowRiro.Play();
        }
        ButtonSkip.Active = false;

        if (!ZTTutorialController.GachaFinished)
        {
            yield return Wait.Seconds(2);
            StartClosing();
        }
        else if (idol.duplicates > 0) StartRoutine(FillBars(idol, 0.4f, isSecond: false));
        else ButtonHooray.Active = true;
    }

    /// <summary>Offers a second copy for a video, once.</summary>
    private void OpenDoubleGacha()
    {
        if (openedDoubleGacha) return;
        offer = Popup_DoubleRiro.Offer(currentRiroData, TakeCopy, StartClosing);
        if (offer is null) StartClosing();
        else openedDoubleGacha = true;
    }

    /// <summary>The video was watched: it brings a photo card too.</summary>
    private void TakeCopy()
    {
        var idol = currentRiroData!;
        ShowPhotoCard(BFD_Manager.GivePhotoCard(idol));
        SetDupes(idol);
        if (idol.duplicates == 0)
        {
            StartClosing();
            return;
        }
        x2BFD.Active = true;
        Zevra.AudioManager?.PlaySoundOneShotByName(SFX_Pop);
        StartRoutine(FillBars(idol, 0.5f, isSecond: true));
    }

    private void StartClosing()
    {
        if (isClosing) return;
        isClosing = true;
        StopAllRoutines();
        StartRoutine(Closing());
    }

    private IEnumerator<Wait> Closing()
    {
        anim.SetTrigger("Exit");
        yield return Wait.Seconds(0.5f);
        FillStrip([]);
        Hide();
        if (BFD_Contract.GoOnWithLesson(riroData)) yield break;
        if (onEndBFD is not null) onEndBFD();
        else ZTGameManager.MainHud.OpenStorePopup();
    }
}
