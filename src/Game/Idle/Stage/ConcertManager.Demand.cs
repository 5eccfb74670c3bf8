using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Requests come a minute at a time; a video can call a crowd that fills every place.
public partial class ConcertManager
{
    /// <summary>Runs once, when the next fan of a crowd is due to leave.</summary>
    public Action? onFinishCrowd;

    private readonly List<FanSlotController> fansCrowEffect = [];
    private Routine? generationRequest, crowd;

    private float timeCrowEffect;

    /// <summary>So long the crowd still stays.</summary>
    public float CrowdSeconds => Math.Max(timeCrowEffect, 0);

    /// <summary>The crowd is there, or some of it still is.</summary>
    public bool IsInCrowEffect { get; private set; }

    /// <summary>The crowd's time runs.</summary>
    public bool CrowActive { get; private set; }

    /// <summary>Spreads the requests of one minute evenly over it, the first at once.</summary>
    public void GenerateRequestPerMinute()
    {
        StopGeneratingRequest();
        if (!IsOver) generationRequest = StartRoutine(GenerateRequests(ZTGameManager.SessionManager.RequestPerMinute));
    }

    public void StopGeneratingRequest()
    {
        generationRequest?.Stop();
        generationRequest = null;
    }

    /// <summary>The first free place asks at one of the stands. If there is none of either, the request is lost.</summary>
    public void GenerateRandomRequest()
    {
        foreach (var place in stageController?.Fans ?? [])
        {
            if (place.HasRequest || !place.Object.ActiveInHierarchy || !place.IsActive || !place.CanReciveRequest) continue;
            Ask(place);
            return;
        }
    }

    /// <summary>A boost or a crowd changes the pace.</summary>
    public void AddMultiplier(StoresManager.MultiplierItem? obj) => ChangePace();

    public void RemoveMultiplier(StoresManager.MultiplierItem? obj) => ChangePace();

    /// <summary>Calls the crowd for some seconds, or keeps it that much longer.</summary>
    public void SetCrowConcert(float duration)
    {
        if (IsOver) return;
        crowd?.Stop();
        timeCrowEffect = CrowdSeconds + duration;
        IsInCrowEffect = CrowActive = true;
        crowd = StartRoutine(Crowd());
    }

    private static void Ask(FanSlotController place)
    {
        if (Stores.GetAvailableStore(place) is { } store) place.SetRequest(store);
    }

    private void ChangePace()
    {
        GenerateRequestPerMinute();
        ZTGameManager.SessionManager.ChangeInfoShow(false);
    }

    private IEnumerator<Wait> GenerateRequests(int count)
    {
        for (var i = 0; i < count; i++)
        {
            GenerateRandomRequest();
            yield return Wait.Seconds(60f / count);
        }
    }

    private IEnumerator<Wait> Crowd()
    {
        ChangePace();
        foreach (var place in StageController.Fans)
        {
            if (place.HasFan) continue;
            place.SetActiveSlot(true);
            if (!ZTTutorialController.Finished) place.CallFan();
            else if (!place.HasRequest) Ask(place);
            if (!fansCrowEffect.Contains(place)) fansCrowEffect.Add(place);
        }
        for (; timeCrowEffect >= 0; timeCrowEffect -= Time.Delta) yield return Wait.NextFrame;
        // The lesson's crowd stays.
        if (!ZTTutorialController.Finished) yield break;

        CrowActive = false;
        ChangePace();
        for (var i = 0; i < fansCrowEffect.Count; i++)
        {
            yield return Wait.Seconds(Chance.Range(5f, 10f));
            if (fansCrowEffect.Find(static place => !place.HasRequest && place.IsActive) is { } idle)
            {
                idle.SetActiveSlot(false);
                idle.TakeOutFan();
            }
            var waiting = onFinishCrowd;
            onFinishCrowd = null;
            waiting?.Invoke();
        }
        crowd = null;
        StopCrowd();
        SaveProgress(fromInit: true);
    }

    private void StopCrowd()
    {
        crowd?.Stop();
        IsInCrowEffect = CrowActive = false;
        timeCrowEffect = 0;
        fansCrowEffect.Clear();
    }
}
