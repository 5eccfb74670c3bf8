/*
 * Adds an accept button and sounds to the opening and closing of NavigationItem. The opening sound
 * comes with enabling, the closing one with Close, so an item hidden by Save plays no closing
 * sound.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A popup with an accept button that makes itself heard.</summary>
public class ModalPopup : NavigationItem
{
    public Button? _acceptButton;
    public Label? _title, _message;

    /// <summary>Sound names; "" is silent.</summary>
    public string openSFX = "MENU_OPEN", closeSFX = "MENU_CLOSE";

    private OpenCloseEvent? _onAcceptButton;

    public Label? title => Known(_title, "Title");
    public Label? message => Known(_message, "Message");

    public void SetOnAccept(OpenCloseEvent? callback) => _onAcceptButton = callback;

    protected override void OnEnable()
    {
        // Links the animator's states to this item; without it their end goes unreported,
        // animating stays true and the accept button stays dead.
        base.OnEnable();
        PlaySound(openSFX);
    }

    protected override void OnStart()
    {
        _acceptButton?.Clicked += OnAcceptButton;
    }

    public override void Close()
    {
        // Without an animator this finishes the closing at once, so the close callback runs before
        // the sound.
        base.Close();
        PlaySound(closeSFX);
    }

    public virtual void OnAcceptButton()
    {
        // Presses during an opening or closing are dropped, not kept for later.
        if (!animating) _onAcceptButton?.Invoke();
    }

    private static void PlaySound(string name)
    {
        if (name.Length > 0) Zevra.AudioManager?.PlaySoundOneShotByName(name, clearClip: true);
    }

    private static Label? Known(Label? label, string what)
    {
        if (label is null) Log.Warning(what + " text not set, but its trying to access it!");
        return label;
    }
}
