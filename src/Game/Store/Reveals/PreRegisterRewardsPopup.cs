namespace Encore.Game;

/// <summary>Thanks those who signed up before the game came out.</summary>
public class PreRegisterRewardsPopup : ModalWithClosePopup;
