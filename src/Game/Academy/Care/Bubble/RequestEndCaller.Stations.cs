using Encore.Engine;

namespace Encore.Game;

// Sending the idol to a piece of furniture. Without a free one the wish stays, and the menu opens where the player gets one.
public partial class RequestEndCaller
{
    private const float MenuDelay = 0.5f;

    private Routine? menu;

    private RiroOptionsController? Options => request.OrNone()?.Idol?.OptionsController;

    /// <summary>The end of a talk.</summary>
    public void MoveRiroToStation()
    {
        Send(StationType.Training, static idol => !idol.IsFullyTrained);
        CloseRequest();
    }

    public void MoveRiroToStation(StationType stationType) => Send(stationType, static idol => idol.level < idol.GetMaxLevel());

    /// <summary>Sends the idol to a bed, a seat or a bath.</summary>
    public void RequestMoveRiroToFurniture(RequestTypes requestType)
    {
        Log.Info("Request type: " + requestType);
        if (Options is not { } options) return;
        ForgetLastAnswer();
        var texts = ZTGameManager.RequestManager;
        var (activity, missing) = requestType switch
        {
            RequestTypes.Sleep => (ActivityTag.RiroSleep, texts.InfoBedAvailable),
            RequestTypes.Rest => (ActivityTag.RiroSit, texts.InfoChairAvailable),
            RequestTypes.Clean => (ActivityTag.RiroSpa, texts.InfoBathtubAvailable),
            _ => (ActivityTag.None, ""),
        };
        var piece = options.MoveToFurniture(activity);
        if (piece is null && requestType == RequestTypes.Clean) piece = options.MoveToFurniture(ActivityTag.RiroToilet);
        if (piece is null)
        {
            SendForPiece(missing, item => DecorationItem.MarkOf(item) == texts.GetIconRequestType(requestType));
            return;
        }
        piece.OnFinishCare += texts.CareCompleted;
        request!.ComplateRequest(false);
    }

    private void Send(StationType type, Func<RiroData, bool> stillHelps)
    {
        if (Options is not { } options || request?.Data is not { } idol) return;
        ForgetLastAnswer();
        if (!options.GoToStation(type) && stillHelps(idol)) SendForPiece(ZTGameManager.RequestManager.InfoStationTrain, piece => piece.InteracctionType == type);
        else request.ComplateRequest(false);
    }

    /// <summary>It may still show, and would keep the next one from being said.</summary>
    private static void ForgetLastAnswer() => ZTGameManager.MainHud.PopUpInfo.HidePopup();

    private void SendForPiece(string missing, Func<PlaceableDecorationItemData, bool> isOfKind)
    {
        var note = RiroOptionsController.NoteFor(missing, isOfKind);
        ZTGameManager.MainHud.PopUpInfo.Tell(note, PopUpInfoController.TypeInfo.Decoration);
        request!.ReOpenRequestBubble();
        request.IsHeard = true;
        menu?.Stop();
        menu = StartRoutine(OpenMenu(isPutAway: note != missing));
    }

    private IEnumerator<Wait> OpenMenu(bool isPutAway)
    {
        for (var end = Time.Now + MenuDelay; Time.Now < end;)
        {
            yield return Wait.NextFrame;
            // The wish stays: whoever goes on to the next one is not called away. The second click of a double click is no next one.
            if (Input.PointerPressed && Input.PointerClicks == 1) yield break;
        }
        // The player has turned to something else already.
        if (ZTGameManager.RequestManager.ResquestOpen || !ZTGameManager.MainHud.IsInView) yield break;
        if (isPutAway) ZTGameManager.MainHud.CallModalPopupWithName("PopUp_Decoration");
        else OpenShop()?.SwitchToFurniture();
        ZTGameManager.MainHud.PopUpInfo.SetFront();
        yield return Wait.Seconds(0.5f);
        ZTGameManager.MainHud.PopUpInfo.SetFront();
    }
}
