using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The lessons' note: it takes the place of any other one, stays at least a second, and the next press closes it.</summary>
public class PopUpInfoTutorialController : PopUpInfoController
{
    public event Action? OnClose;

    public override void ShowPopup(string key, Picture? sprite)
    {
        if (isEnabled) return;
        foreach (var other in Object.Parent!.GetAllInChildren<PopUpInfoController>()) other.HidePopup();
        SetFront();
        StopAllRoutines();
        ClearText();
        animator?.SetBool(EnabledSwitch, true);
        isEnabled = true;
        SetText(key);
        StartRoutine(WaitForPress());
    }

    public override void HidePopup()
    {
        if (!isEnabled) return;
        base.HidePopup();
        OnClose?.Invoke();
    }

    private IEnumerator<Wait> WaitForPress()
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(static () => Input.PointerPressed);
        HidePopup();
    }
}
