using Encore.Engine;

namespace Encore.Game;

/// <summary>Makes, keeps and saves the idols' care requests.</summary>
public class RequestManager : Component
{
    public List<Request> currentRequest = [];
    public bool requestOpen;
    public Picture? AnyFoodIcon, AnyFurnitureIcon, AnyTrainIcon, AnyWorkIcon, AnyStoryIcon, EnvolveIcon, ConcertIcon, StoryIcon,
        RestIcon, SleepIcon, CleanIcon, TimeIcon;

    /// <summary>Raised by station timers when one opens and when one finishes.</summary>
    public Action? OnStartTime, OnEndTime;

    public DateTime NextRequestReload { get; set; }
    public string SavedRequests { get; set; } = "";
    public bool IsRequestOpening => false;
    public bool ResquestOpen => requestOpen;
    public float RequestRefresh => 5;
    public int MaxRequests => 2;
    public string InfoStationTrain => "";
    public string InfoChairAvailable => "";
    public string InfoBedAvailable => "";
    public string InfoBathtubAvailable => "";

    public void ToggleRequestOpen(bool value) => requestOpen = value;

    public void ReloadRequest() { }

    public void GenerateIdolsRequests() { }

    public void CreateRequest(int riroID) { }

    public void AddRequestToRiro(int CharacterID, RequestTypes type) { }

    public void GenerateTypeRequest(RequestTypes type) { }

    public RequestTypes GetRequestByLevel(int lvl) => RequestTypes.Food;

    public void GenerateRequestsAfterConcert(List<RiroData> idols) { }

    public void ActiveRequests() { }

    public List<RiroIdleRequest.RiroRequest> GetRequests(int CharacterID) => [];

    public RiroIdleRequest.RiroRequest GenerateRequestTutorial(int CharacterID, RequestTypes type) => new();

    public Picture? GetIconRequestType(RequestTypes type) => null;

    public int LessRequests() => 0;

    public int LessRequestsConcert() => 0;

    public int RiroRequestCount(int ID, bool getAll) => 0;

    public void ComplatedRequest(Request requestFinish, bool finish) { }

    public void ComplateRequestByID(int RiroID, RequestTypes type) { }

    public void ResetRequestByCharacter(int RiroID) { }

    public void CareCompleted(RiroInteractionController idol) { }
}
