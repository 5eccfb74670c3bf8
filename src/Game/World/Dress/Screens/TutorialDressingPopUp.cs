namespace Encore.Game;

/// <summary>Name and first clothes of a new player's avatar.</summary>
public class TutorialDressingPopUp : ModalWithClosePopup
{
    /// <summary>Runs once, when the player has accepted.</summary>
    public Action? onAccept;
}
