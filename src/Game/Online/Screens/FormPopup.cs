using Encore.Engine;

namespace Encore.Game;

/// <summary>A popup that sends what was typed into it, and leaves only when that has been taken or the player gives up.</summary>
public abstract class FormPopup : ModalWithClosePopup
{
    public required Label errorMessage;
    public required Button sendButton;

    /// <summary>Gets the keyboard when the popup has opened.</summary>
    protected TextField? FirstField { get; set; }

    /// <summary>Runs once, as soon as the popup leaves, also with its scene.</summary>
    protected Action? Closed { get; set; }

    public override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        KeyboardFocus.Set(FirstField?.Object);
    }

    public override void Close()
    {
        base.Close();
        Leave();
    }

    protected abstract void Send();

    protected override void OnStart()
    {
        base.OnStart();
        sendButton.Clicked = () =>
        {
            errorMessage.Text = "";
            sendButton.Interactable = false;
            Send();
        };
    }

    protected override void OnDestroy() => Leave();

    protected void Fail(string reason)
    {
        errorMessage.Text = reason;
        sendButton.Interactable = true;
    }

    protected void Succeed()
    {
        if (controller.OrNone()?.Top == this) controller!.PopPresentedNavigationItem();
    }

    private void Leave()
    {
        var closed = Closed;
        Closed = null;
        closed?.Invoke();
    }
}
