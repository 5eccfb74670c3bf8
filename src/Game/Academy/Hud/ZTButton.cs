using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>A button of the HUD with an alert badge.</summary>
public class ZTButton : Component
{
    public SceneObject? alert;

    /// <summary>The badge was shown or hidden, even if it was so already.</summary>
    public event Action<bool>? onEnableAlert;

    public Button? Button => Get<Button>();

    public void EnableAlert(bool enable)
    {
        alert?.Active = enable;
        onEnableAlert?.Invoke(enable);
    }

    /// <summary>Something new waits behind the button.</summary>
    public void AlertUntilPressed()
    {
        EnableAlert(true);
        SetOneTimeAction(() => EnableAlert(false));
    }

    /// <summary>Has the next click run the action once. Every call adds one more.</summary>
    public void SetOneTimeAction(Action action)
    {
        if (Button is not { } button) return;
        button.Clicked += Once;

        void Once()
        {
            button.Clicked -= Once;
            action();
        }
    }
}
