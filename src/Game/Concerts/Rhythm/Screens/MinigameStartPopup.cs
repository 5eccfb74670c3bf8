/*
 * Runs the choice of song and idol before a round. Init hands the popup to its buttons and selects
 * a first song and a first owned idol; later taps come back through SelectTrack and
 * SelectCharacter, which keep the current button and its data in step. Play passes both choices to
 * the manager. On the first visit a delayed routine opens the information popup, and while that is
 * open accepting is blocked.
 */
using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>Which song, and who plays it?</summary>
public class MinigameStartPopup : ModalWithClosePopup
{
    internal const string PopupName = "Minigame_TapBeat_Start_Popup", InfoName = "Minigame_TapBeat_Info_Popup";

    private const int TapsToSurprise = 3;
    private const float InfoDelay = 0.5f;

    public MinigameManager manager = null!;
    public required Image selectedCharacterPortrait;
    public required CharacterData easterEggCharacterData;
    public required Animator easterEggAnimator;
    public required Label characterName;
    public List<TrackButton> trackButtons = [];
    public List<CharacterButton> characterButtons = [];

    private TrackButton? currentTrackButton;
    private CharacterButton? currentCharacterButton;
    private int tapEasterEggCount;
    private float lastTimeTapEasterEgg;
    private bool infoOpened;

    public TrackData? SelectedTrackData { get; private set; }
    public CharacterData? SelectedCharacterData { get; private set; }
    public bool InfoOpened => infoOpened;

    public void Init(MinigameManager manager)
    {
        this.manager = manager;
        infoOpened = false;
        // The buttons report their choice through the popup, so they need it before the first
        // Select. The list must hold at least one song.
        foreach (var button in trackButtons) button.SetPopup(this);
        trackButtons[0].Select();
        var owned = ZTGameManager.UserIdolsManager.MyIdols;
        CharacterButton? first = null;
        foreach (var button in characterButtons)
        {
            // Idols that the player does not own keep their cell but are hidden, and get no popup.
            button.Object.Active = owned.Exists(idol => idol.id == button.Data.Id);
            if (!button.Object.Active) continue;
            button.SetPopup(this);
            first ??= button;
        }
        // With no idol owned nothing is selected, and OnAcceptButton then does nothing.
        first?.Select();
        StartRoutine(DelayToShowInfo());
    }

    public void Play()
    {
        if (SelectedTrackData is not { } song || SelectedCharacterData is not { } idol) return;
        RhythmAnalytics.Started(song, idol);
        manager.Play(song, idol);
    }

    /// <summary>Nobody plays without an idol.</summary>
    public override void OnAcceptButton()
    {
        if (!infoOpened && SelectedCharacterData is not null) base.OnAcceptButton();
    }

    public void SelectTrack(TrackButton button)
    {
        if (button == currentTrackButton) return;
        PlaySound("SFX_Item_Drag");
        // The old button is cleared before the field changes; the other way round the new one
        // would lose its mark.
        currentTrackButton?.Deselect();
        currentTrackButton = button;
        SelectedTrackData = button.Data;
    }

    public void SelectCharacter(CharacterButton button)
    {
        // Tapping the chosen idol again changes nothing, not even the count of pats. Another idol
        // starts that count afresh.
        if (button == currentCharacterButton) return;
        tapEasterEggCount = 0;
        PlaySound("SFX_Item_Drag");
        currentCharacterButton?.Deselect();
        currentCharacterButton = button;
        SelectedCharacterData = button.Data;
        selectedCharacterPortrait.Picture = button.Data.IdleSprite;
        characterName.Text = "@" + button.Data.NameKey;
    }

    public void OpenInfoPopup()
    {
        // Without the popup manager or the information popup nothing opens, and infoOpened stays
        // false.
        if (Zevra.PopUp is not { } popups || popups.GetPopup<Information_Popup>(InfoName) is not { } info) return;
        infoOpened = true;
        info.SetOnAccept(Close);
        info.SetonClose(Close);
        popups.PresentNavigationItem(info);
        info.ShowInformation("MinigameInfo");

        void Close()
        {
            // Accept and close both end here; a tap during the animation is ignored, so that the
            // popup is not taken off twice.
            if (info.animating) return;
            infoOpened = false;
            popups.PopPresentedNavigationItem();
        }
    }

    public IEnumerator<Wait> DelayToShowInfo()
    {
        if (!manager.MinigameUserSave.FirstTime) yield break;
        yield return Wait.Seconds(InfoDelay);
        // Whoever was quicker gets it the next time.
        if (Zevra.PopUp?.Top != this) yield break;
        OpenInfoPopup();
        // Cleared only after the check above, so a player who had moved on meets the information
        // at a later visit.
        manager.MinigameUserSave.FirstTime = false;
    }

    /// <summary>Whoever pats the idol three times in a second gets somebody softer.</summary>
    public void TapEasterEgg()
    {
        if (SelectedCharacterData is null) return;
        // The second runs from the first pat, not from the latest. Pats at 10.0, 10.4 and 10.9
        // make three and bring the surprise; with the last at 11.2 the difference is 1.2, so it
        // counts as the first of a new series.
        if (Time.Now - lastTimeTapEasterEgg > 1)
        {
            tapEasterEggCount = 0;
            lastTimeTapEasterEgg = (float)Time.Now;
        }
        if (++tapEasterEggCount < TapsToSurprise)
        {
            PlaySound("SFX_TAP");
            return;
        }
        SwitchToEasterEggCharacter();
        tapEasterEggCount = 0;
    }

    public void SwitchToEasterEggCharacter()
    {
        if (SelectedCharacterData is not { } idol) return;
        // Name, portrait and id are taken over, so that training and analytics, which go by the
        // id, still count for the chosen idol. Only the mood pictures differ. Patting on after the
        // swap copies the data onto itself and replays the squash.
        easterEggCharacterData.SetNameKey(idol.NameKey);
        easterEggCharacterData.SetPortraitSprite(idol.PortraitSprite);
        easterEggCharacterData.SetId(idol.Id);
        SelectedCharacterData = easterEggCharacterData;
        selectedCharacterPortrait.Picture = easterEggCharacterData.IdleSprite;
        PlaySound("TAP_SQUISHY_CAT");
        easterEggAnimator.SetTrigger("Squash");
        ZTAnalytics.Send("Minigame_EasterEgg");
    }

    private static void PlaySound(string name) => Zevra.AudioManager?.PlaySoundOneShotByName(name);
}
