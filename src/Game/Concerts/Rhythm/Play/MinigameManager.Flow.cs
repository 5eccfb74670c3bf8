using Encore.Engine;

namespace Encore.Game.TapBeat;

// Choosing a song, playing it, its results, and the way home.
public partial class MinigameManager
{
    internal const string MenuMusic = "Loop_Concert_Test";

    private bool isMenuMusicOn;

    public TrackData? TrackData { get; private set; }
    public CharacterData? CharacterData { get; private set; }
    public bool isPaused { get; private set; }

    /// <summary>Whether a full clear of the song pays shards today.</summary>
    public bool GiveShards => TrackData is { } song && minigameUserSave.RetrieveData(song.id).availableShard;

    protected override void OnStart() => OpenStartPopup();

    public void OpenStartPopup()
    {
        PlaySound("SFX_HeartParticle1");
        PlayMenusMusic();
        if (Zevra.PopUp is not { } popups || popups.GetPopup<MinigameStartPopup>(MinigameStartPopup.PopupName) is not { } popup) return;
        popup.SetOnAccept(() =>
        {
            if (popup.InfoOpened) return;
            popup.Play();
            popups.PopPresentedNavigationItem();
        });
        popup.SetonClose(() =>
        {
            if (popup.InfoOpened || popup.animating) return;
            popups.PopPresentedNavigationItem();
            Exit();
        });
        popup.Init(this);
        popups.PresentNavigationItem(popup);
    }

    public void OpenStartPopupAndCheckInterstitials()
    {
        interstitialController.CheckInterstitial();
        OpenStartPopup();
    }

    public void PlayMenusMusic()
    {
        if (isMenuMusicOn) return;
        isMenuMusicOn = true;
        Zevra.AudioManager?.PlaySoundWithLoopByName(MenuMusic);
    }

    public void Play(TrackData trackData, CharacterData characterData)
    {
        onPlay?.Invoke();
        PlaySound("SFX_HeartParticle2");
        isPaused = false;
        (TrackData, CharacterData) = (trackData, characterData);
        MaxCombo = GoodCount = PerfectCount = 0;
        StopMusic();
        InvokeResetCombo();
        character.SetData(characterData);
        progressController.RefreshRewards();
        beatController.TrackData = trackData;
        beatController.Play();
    }

    public void Pause()
    {
        if (isPaused || !beatController.isPlaying || !beatController.CanPause) return;
        PlaySound("SFX_Pop3");
        if (Zevra.PopUp is not { } popups || popups.GetPopup<MinigamePausePopup>(MinigamePausePopup.PopupName) is not { } popup) return;
        isPaused = true;
        Time.Scale = 0;
        beatController.Pause();
        popup.SetOnAccept(() =>
        {
            Time.Scale = 1;
            isPaused = false;
            beatController.ResetTrack();
            popups.PopPresentedNavigationItem();
            onEnd?.Invoke();
            OpenStartPopup();
        });
        popup.SetonClose(() =>
        {
            // Still on its way in, the popup would stay.
            if (popup.animating) return;
            Resume();
            popups.PopPresentedNavigationItem();
        });
        popup.Init(this);
        popups.PresentNavigationItem(popup);
    }

    public void Resume()
    {
        PlaySound("SFX_Pop1");
        isPaused = false;
        Time.Scale = 1;
        beatController.Resume();
    }

    public void Retry()
    {
        if (TrackData is not { } song || CharacterData is not { } idol) return;
        Time.Scale = 1;
        beatController.ResetTrack();
        Zevra.PopUp?.PopPresentedNavigationItem();
        Play(song, idol);
    }

    public void Exit()
    {
        PlaySound("SFX_Pop1");
        StopMusic();
        ZTGameManager.MainHud.ReturnToVizevaz();
    }

    public void OpenResultsPopup()
    {
        onEnd?.Invoke();
        userIdolsDataMinigame.SetPlayed(CharacterData!.Id);
        PlaySound("SFX_FinishTimer");
        PlayMenusMusic();
        if (Zevra.PopUp is not { } popups || popups.GetPopup<MinigameResultsPopup>(MinigameResultsPopup.PopupName) is not { } popup)
        {
            Log.Error("No encontre popup");
            return;
        }
        popup.SetOnAccept(() =>
        {
            popups.PopPresentedNavigationItem();
            OpenStartPopupAndCheckInterstitials();
        });
        popup.SetonClose(() =>
        {
            if (popup.animating) return;
            Exit();
            popups.PopPresentedNavigationItem();
        });
        popup.Init(this);
        popups.PresentNavigationItem(popup);
    }

    /// <summary>The back key closes the front popup as its button does, since that leads somewhere here; a song it pauses.</summary>
    protected override void OnUpdate()
    {
        // Nobody should miss notes because of another window.
        if (!Zevra.IsWindowInView) Pause();
        if (!Input.BackPressed || ZTGameManager.MainHud is { Transition.IsTransitioning: true }) return;
        if (Zevra.PopUp?.Top is ModalWithClosePopup popup) popup.OnCloseButton();
        else Pause();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) Pause();
    }

    private void StopMusic()
    {
        isMenuMusicOn = false;
        Zevra.AudioManager?.StopMusic();
    }

    private static void PlaySound(string name) => Zevra.AudioManager?.PlaySoundOneShotByName(name);
}
