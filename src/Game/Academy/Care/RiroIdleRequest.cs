using Encore.Engine;

namespace Encore.Game;

/// <summary>The speech bubble over an idol that shows one of its requests.</summary>
public class RiroIdleRequest : Component
{
    public static float lastTimeOpen;

    public RiroRequest? currentRequest;
    /// <summary>Who speaks for the idol.</summary>
    public Character? character;
    public Action? onFinishRequest;
    public Action? onFinishLoveBfd;
    public Action<Request>? onRecibedRequest;

    public class RiroRequest
    {
        public Request request = new();
        public Picture? requestSprte;
    }

    public bool CanOpen => false;
    public RiroData? Data => null;
    public RiroRequest? CurrentRequest => currentRequest;
    public Character? Character => character;
    public bool IsShowingBubble { get; set; }

    public void Init(RiroData riroData) { }

    public void GenerateManualRequest() { }

    public void OpenRequest() { }

    public void ShowBubble(bool value) => IsShowingBubble = value;

    public void ComplateRequest(bool ignoreAnimationTrigger) => onFinishRequest?.Invoke();

    public void CloseRequest() { }

    public void CallComplateDialog() { }

    public void ReOpenRequestBubble() { }

    public void DesactiveRequest() { }

    public void ResetBubble() { }

    public void GiveRequestConsumable(int consumableID, Action? CallToEnd) { }

    public void GiveRequestFurniture(int FurnitureID) { }

    public void GiveLevelUp() { }

    public void GiveEnvolve() { }

    public void GiveLove(int loveCount, int loveRequired, bool LevelUp, float Wait) { }

    public void GenerateTutorialRequest(Action OnOpen) { }

    public void CreateTutorialRequest(RequestTypes type, Action? OnFinishRequest, Action? OnOpen) { }
}
