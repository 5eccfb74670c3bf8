using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>
/// A place in front of the stage. A fan walks here, shows what it wants and waits in that stand's queue, until it is served or
/// loses patience. The place is in a queue only while it has a request.
/// </summary>
public partial class FanSlotController : Component
{
    public required Image requestIcon, fillRequest;
    public required Animator requestAnim;

    /// <summary>The bubble's ring while the stand is at work, and while the fan's patience runs out.</summary>
    public required Picture colorDispatching, colorCancel;

    /// <summary>Seconds until a served fan may ask again, until it leaves, and until an impatient one gives up.</summary>
    public float cooldownRequest, waitTimeToExit, timeToCancel;
    public string SFX_Open = "SFX_Request_Open", SFX_Complate = "SFX_Request_Done", SFX_Cancel = "SFX_Request_Cancel";

    private StoreController? currentStore;
    private bool isDispatching, isBubbleShown;
    private double? prevTimeRequest;
    private float coolDownRest;
    private Routine? waitingRequest, waitingToExit;

    /// <summary>Who stands here or is on the way.</summary>
    public IdleFanController? CurrentFan { get; private set; }
    public bool HasRequest { get; private set; }

    /// <summary>The fan has arrived.</summary>
    public bool HasFan { get; private set; }

    /// <summary>The line-up's fame, or a crowd, has opened the place.</summary>
    public bool IsActive { get; private set; }
    public float CooldDown => Math.Max(cooldownRequest - coolDownRest, 0);
    public bool CanReciveRequest => prevTimeRequest is not { } last || Time.Now - last > CooldDown;

    private static ConcertManager Stage => ZTGameManager.ConcertManager;

    public void SetActiveSlot(bool flag) => IsActive = flag;

    public void SetRestCoodown(float rest) => coolDownRest = rest;

    /// <summary>The place is in that store's queue already. A fan that is still here asks again.</summary>
    public void SetRequest(StoreController store)
    {
        if (HasRequest) return;
        requestIcon.Picture = store.IconSprite;
        (HasRequest, currentStore, isDispatching) = (true, store, false);
        if (HasFan) ShowRequest();
        else CallFan();
    }

    public void CallFan()
    {
        if (CurrentFan is not null) return;
        var fan = CurrentFan = Stage.GetFan();
        fan.SetSlot(this, () =>
        {
            if (!HasRequest) fan.ChangeState(IdleFanController.FanState.Happy);
        });
        fan.ResetDefaultVisual();
    }

    /// <summary>A fan without a request stands and may ask later.</summary>
    internal void OnFanArrived()
    {
        HasFan = true;
        if (HasRequest) ShowRequest();
        else LeaveSoon();
    }

    public void ShowRequest()
    {
        if (!HasRequest) return;
        Play(SFX_Open);
        waitingRequest?.Stop();
        waitingToExit?.Stop();
        ResumeRequest();
        fillRequest.FillAmount = 0;
        // In the lesson fans wait for as long as it takes.
        if (ZTTutorialController.Finished) waitingRequest = StartRoutine(LosePatience());
    }

    public void ResumeRequest()
    {
        if (!HasRequest) return;
        isBubbleShown = true;
        requestAnim.SetBool(FanPlace.Dying, false);
        requestAnim.Play(FanPlace.Enter);
    }

    /// <summary>The store has begun to serve.</summary>
    public void DispatchRequest()
    {
        isDispatching = true;
        waitingRequest?.Stop();
        fillRequest.Picture = colorDispatching;
        requestAnim.SetBool(FanPlace.Dying, false);
        CurrentFan?.ChangeState(IdleFanController.FanState.Normal);
    }

    public void UpdateProgress(float fill) => fillRequest.FillAmount = fill;

    /// <summary>The store has served, and takes the place out of its queue itself.</summary>
    public void CompleteRequest()
    {
        CloseRequest();
        prevTimeRequest = Time.Now;
        CurrentFan?.ChangeState(IdleFanController.FanState.Happy);
        Play(SFX_Complate);
        LeaveSoon();
        // Those that lie there wait for a held player; more would only pile up.
        if (Stage.TutorialLoveEnd && !TheAcademy.HoldsPlayer) ThrowDrops();
    }

    public void CancelRequest()
    {
        if (!HasRequest) return;
        currentStore?.Fans.Remove(this);
        CloseRequest();
    }

    /// <summary>The stage has ended: the fan stays where it is and leaves within a few seconds.</summary>
    public void EndRequest()
    {
        waitingRequest?.Stop();
        CurrentFan?.StopMove();
        CurrentFan?.ChangeState(IdleFanController.FanState.Angry);
        CancelRequest();
        waitTimeToExit = Chance.Range(1, 10);
        LeaveSoon();
    }

    /// <summary>Sends the fan away at once, also one that is still on its way here, but none that is being served.</summary>
    public void TakeOutFan()
    {
        if (isDispatching) return;
        StopAllRoutines();
        CancelRequest();
        SendFanAway();
    }

    private void CloseRequest()
    {
        HasRequest = isDispatching = false;
        if (isBubbleShown) requestAnim.Play(FanPlace.Exit);
        isBubbleShown = false;
    }

    private IEnumerator<Wait> LosePatience()
    {
        yield return Wait.Seconds(2 * currentStore!.WaitTime);
        fillRequest.Picture = colorCancel;
        requestAnim.SetBool(FanPlace.Dying, true);
        CurrentFan?.ChangeState(IdleFanController.FanState.Taired);
        for (var elapsed = 0f; elapsed <= timeToCancel; elapsed += Time.Delta)
        {
            fillRequest.FillAmount = elapsed / timeToCancel;
            yield return Wait.NextFrame;
        }
        Play(SFX_Cancel);
        CurrentFan?.ChangeState(IdleFanController.FanState.Angry);
        CancelRequest();
        LeaveSoon();
    }

    private void LeaveSoon()
    {
        waitingToExit?.Stop();
        if (ZTTutorialController.Finished && CurrentFan is not null) waitingToExit = StartRoutine(Leave());
    }

    private IEnumerator<Wait> Leave()
    {
        yield return Wait.Seconds(waitTimeToExit);
        if (Stage.IsInCrowEffect) yield break;
        Play(SFX_Cancel);
        SendFanAway();
    }

    private void SendFanAway()
    {
        Stage.ExitFan(CurrentFan);
        CurrentFan = null;
        HasFan = false;
    }

    private static void Play(string sound)
    {
        if (sound.Length > 0) Zevra.AudioManager?.PlaySFXByName(sound);
    }
}
