namespace Encore.Game.DadaZererazo;

// Stub
public class CheckListUpgradesPopup : ModalWithClosePopup
{
    public void SetList(int i) { }
}
