namespace Encore.Game.DadaZererazo;

// Stub
public class RiroSelectorPopup : ModalWithClosePopup
{
    public void SetCurrentSlot(RiroConcertSlot slot) { }
}
