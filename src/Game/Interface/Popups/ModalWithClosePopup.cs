using Encore.Engine;

namespace Encore.Game;

/// <summary>The base of most popups: a modal one with a close button, whose callback decides what closing means.</summary>
public class ModalWithClosePopup : ModalPopup
{
    /// <summary>Seconds in which a second press does not count.</summary>
    private const float PressPause = 0.3f;

    public Button? _closeButton;

    private double waitToClose = -1;
    private OpenCloseEvent? _onCloseButton;

    public void SetonClose(OpenCloseEvent? callback) => _onCloseButton = callback;

    protected override void OnStart()
    {
        _closeButton?.Clicked += OnCloseButton;
        base.OnStart();
    }

    public virtual void OnCloseButton()
    {
        // Real time: the game's own stands still while the rhythm game is paused.
        if (Time.RealNow - waitToClose < PressPause) return;
        waitToClose = Time.RealNow;
        _onCloseButton?.Invoke();
    }
}
