namespace Encore.Game;

/// <summary>Help in steps.</summary>
public class Information_Popup : ModalWithClosePopup
{
    public void ShowInformation(string dataName) { }

    public void ChangeStep(bool right) { }

    public void NextStep() { }

    public void SetStep(int step) { }
}
