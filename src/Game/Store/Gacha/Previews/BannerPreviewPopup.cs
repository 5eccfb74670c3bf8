using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells what a banner holds before anything is paid.</summary>
public abstract class BannerPreviewPopup : ModalWithClosePopup
{
    public required SceneObject contentRewards;
    public GachaData? gacha;
    public Action? OnCloseBFD;

    public Button? CloseButton => _closeButton;

    public void SetData(GachaData gacha, Action? onClose)
    {
        (this.gacha, OnCloseBFD) = (gacha, onClose);
        title!.Text = gacha.Title;
        Fill(gacha);
    }

    protected abstract void Fill(GachaData gacha);

    public override void OnCloseButton()
    {
        base.OnCloseButton();
        OnCloseBFD?.Invoke();
    }
}
