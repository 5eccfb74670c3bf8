namespace Encore.Game;

// Wishes that lessons put into the bubble. They are in no list.
public partial class RiroIdleRequest
{
    /// <summary>The first wish of all: food.</summary>
    public void GenerateTutorialRequest(Action OnOpen)
    {
        Enter();
        canOpen = true;
        SetIcon(Manager.AnyFoodIcon, RequestTypes.Food);
        onRecibedRequest?.Invoke(new Request { Type = RequestTypes.Food });
        OnClickRequest = () =>
        {
            OnOpen();
            OnClickRequest = null;
            RequestLesson.Current?.StartRequest(this);
        };
    }

    public void CreateTutorialRequest(RequestTypes type, Action? OnFinishRequest, Action? OnOpen)
    {
        myRequests = [Manager.GenerateRequestTutorial(data!.id, type)];
        Show(myRequests[0]);
        onFinishRequest = OnFinishRequest;
        if (OnOpen is null) return;
        OnClickRequest = () =>
        {
            OnClickRequest = null;
            OnOpen();
        };
    }
}
