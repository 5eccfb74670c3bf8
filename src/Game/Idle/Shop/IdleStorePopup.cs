namespace Encore.Game.DadaZererazo;

// Stub
public class IdleStorePopup : ModalWithClosePopup
{
    public void SwitchToTab(int tab) { }
}
