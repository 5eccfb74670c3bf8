namespace Encore.Game;

/// <summary>Asks before the game sends the player to a web page or another program.</summary>
public class WarningExitPopup : ModalWithClosePopup
{
    /// <summary>The page, or "" where only the callback counts.</summary>
    public string url = "";
    public Action? callback;

    public void SetData(string url) => this.url = url;

    public void SetCallback(Action? callback) => this.callback = callback;

    public override void OnAcceptButton() => Accept();

    /// <summary>The popup goes first: what follows may open another one.</summary>
    public void Accept()
    {
        if (animating) return;
        base.OnAcceptButton();
        if (url.Length > 0) GoToWebsite.Go_to_website(url);
        callback?.Invoke();
    }
}
