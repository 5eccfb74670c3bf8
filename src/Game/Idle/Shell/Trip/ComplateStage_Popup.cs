using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Says that the concert is over, and leads home.</summary>
public class ComplateStage_Popup : ModalWithClosePopup
{
    public const string PopupName = "ComplateStage";

    public string[] messages = ["Hall_Complete1", "Hall_Complete2"];

    public Button AcceptButton => _acceptButton!;

    public void SetData() => _message!.Text = "@" + messages[Chance.Range(0, 2)];

    public override void OnAcceptButton()
    {
        OnCloseButton();
        base.OnAcceptButton();
        // The lesson goes on with the map.
        if (ZTTutorialController.Finished) ZTGameManager.TransitionController.BackToVizevaz();
    }
}
