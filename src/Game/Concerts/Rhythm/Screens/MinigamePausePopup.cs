/*
 * Holds the manager for the pause popup: Init must set it, and stops the menu music, before Retry
 * can use it.
 */
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>Accept leaves the song, close goes on with it.</summary>
public class MinigamePausePopup : ModalWithClosePopup
{
    internal const string PopupName = "Minigame_TapBeat_Pause_Popup";

    public MinigameManager manager = null!;

    public void Init(MinigameManager manager)
    {
        this.manager = manager;
        Zevra.AudioManager?.StopCurrentSFXPlaying(MinigameManager.MenuMusic);
    }

    public void Retry()
    {
        // A tap during the popup's animation is dropped.
        if (!animating) manager.Retry();
    }
}
