using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Introduces an idol who has just signed a contract, or a photo card of one who had signed before. The idol and the card belong
/// to the player already.
/// </summary>
public partial class BFD_Contract : GiftReveal
{
    /// <summary>Seconds of the ways out.</summary>
    private const float PopupCloses = 0.25f, Leaves = 0.5f, LeavesWithCard = 6.4f;

    /// <summary>In the lesson about new idols, whoever came has that time to themselves before the button shows.</summary>
    private const float LessonPause = 2;

    /// <summary>Stands under a photo card that the player had before.</summary>
    internal const string KnownCard = "@Reveal_KnownCard";

    public SceneObject buttons = null!;
    public string SFX_Pop = "SFX_Pop3";

    private RiroData? data;
    private RiroInventoryItemData? riroData;
    private Popup_DoubleRiro? offer;
    private bool openedDoubleGacha, canGetRiroCard, dressesUp;

    protected override void OnCreate() => anim.EventRaised += Hear;

    /// <param name="data">The idol; without one, what was there before shows again.</param>
    /// <param name="onEnd">Runs once the reveal has gone; without it the store opens.</param>
    /// <param name="isRiroCard">Shows a photo card instead of the idol.</param>
    /// <param name="riroCardIndex">Which card, or -1.</param>
    /// <param name="buttonSkip">The player may cut the reveal short.</param>
    /// <param name="canGetRiroCard">A video may bring a second copy at the end.</param>
    public void OpenBFD(RiroData? data, Action? onEnd, bool isRiroCard, int riroCardIndex, bool buttonSkip, bool canGetRiroCard)
    {
        Begin(onEnd, ZTTutorialController.GachaFinished && buttonSkip);
        (this.data, riroData) = (data, null);
        (openedDoubleGacha, this.canGetRiroCard, dressesUp) = (false, canGetRiroCard, false);
        buttons.Active = ZTTutorialController.GachaFinished;
        if (data is not null) Fill(data, isRiroCard, riroCardIndex);
        anim.SetTrigger(isRiroCard ? "StartCard" : "Start");
        PlayOpenSFX();
    }

    public void Skip()
    {
        if (currentState != States.BFD) return;
        StopChargeVFX();
        StopDonutGlowVFX();
        PlaySparksVFX();
        Zevra.AudioManager?.PlaySoundOneShotByName(SFX_Skip);
        anim.SetTrigger("Skip");
        Rest();
    }

    /// <summary>The animation has ended.</summary>
    public void RevealFinished()
    {
        Rest();
        if (!ZTTutorialController.GachaFinished) Delay(ShowButton, LessonPause);
    }

    private void ShowButton()
    {
        if (currentState != States.Idle) return;
        buttons.Active = true;
        buttons.Scale = Vector2.Zero;
        buttons.ScaleTo(1, 0.25f, Easing.OutBack);
    }

    public void OnTap()
    {
        if (currentState != States.Idle) return;
        if (canGetRiroCard) OpenPopup();
        else Exit(false);
    }

    /// <summary>The back key goes the shortest way on.</summary>
    internal void Back()
    {
        if (ButtonSkip.Active) Skip();
        else if (offer is { IsOpen: true }) offer.Exit();
        else OnTap();
    }

    /// <summary>Leaves for the mirror, with the new idol in front of it.</summary>
    internal void DressUp()
    {
        if (currentState != States.Idle || data is null) return;
        dressesUp = true;
        Exit(false);
    }

    /// <summary>Offers a second copy for a video, once. Where no video can be had there is nothing to offer.</summary>
    private void OpenPopup()
    {
        if (openedDoubleGacha) return;
        offer = Popup_DoubleRiro.Offer(data, TakeCard, ExitFromPopup);
        if (offer is null) Exit(false);
        else openedDoubleGacha = true;
    }

    /// <summary>The video was watched: it brings a photo card too.</summary>
    private void TakeCard()
    {
        var (card, isKnown) = BFD_Manager.GivePhotoCard(data!);
        cardImage.Picture = riroData!.photoCards[card];
        if (isKnown) cardName.Text = KnownCard;
        Zevra.AudioManager?.PlaySoundOneShotByName(SFX_Pop);
        ExitWithCard();
        GachaPull.Report(riroData);
    }

    /// <param name="waitForPopup">A popup over the reveal goes first.</param>
    public void Exit(bool waitForPopup) => Leave(Leaving(waitForPopup ? PopupCloses : 0, "Exit", Leaves));

    public void ExitFromPopup() => Exit(true);

    /// <summary>Shows the card that the video brought.</summary>
    public void ExitWithCard() => Leave(Leaving(PopupCloses, "ExitWithCard", LeavesWithCard));

    private IEnumerator<Wait> Leaving(float pause, string trigger, float length)
    {
        if (pause > 0) yield return Wait.Seconds(pause);
        anim.SetTrigger(trigger);
        yield return Wait.Seconds(length);
        Close();
    }

    public override void Close()
    {
        base.Close();
        if (GoOnWithLesson(riroData)) return;
        // The mirror takes the place of the store, but not of what the caller has in mind.
        if (!dressesUp || onEndBFD is not null) End();
        if (dressesUp) ZTGameManager.MainHud.OpenRiroDressingPopup(data!);
    }

    /// <summary>Lets the lesson about new idols go on with the one who came, if it is still running.</summary>
    internal static bool GoOnWithLesson(RiroInventoryItemData? idol)
    {
        if (ZTTutorialController.GachaFinished || idol is null
            || ZTGameManager.ZTTutorialController.tutorialBlocks.GetValueOrDefault(TutorialKeys.Gacha) is not GachaLesson lesson) return false;
        lesson.OpenDialogue(idol);
        return true;
    }
}
