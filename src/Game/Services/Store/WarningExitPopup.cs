namespace Encore.Game;

/// <summary>Asks before the browser opens.</summary>
public class WarningExitPopup : ModalWithClosePopup
{
    public string url = "";

    public override void OnAcceptButton()
    {
        GoToWebsite.Go_to_website(url);
        base.OnAcceptButton();
    }
}
