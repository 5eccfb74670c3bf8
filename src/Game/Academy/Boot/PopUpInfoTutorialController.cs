namespace Encore.Game.ZiraReduvazo;

/// <summary>The lessons' note: the next press closes it.</summary>
public class PopUpInfoTutorialController : PopUpInfoController
{
    public event Action? OnClose;

    public override void HidePopup() => OnClose?.Invoke();
}
