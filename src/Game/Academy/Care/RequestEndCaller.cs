using Encore.Engine;

namespace Encore.Game;

/// <summary>What a request's talk ends in: food, the store, a bed, a station.</summary>
public class RequestEndCaller : Component
{
    public RiroIdleRequest? request;

    public void InitRiro(RiroIdleRequest Request) => request = Request;

    public void InitCallBack(Action callback) { }

    public void ExecuteCallback() { }

    public void SetFirstProduct(ProductObject product) { }

    public void OpenStore() { }

    public void OpenQuickDisplayConsumables() { }

    public void OpenFurnitureStore() { }

    public void OpenStoreTutorial() { }

    public void OnEndRequest() { }

    public void MoveRiroToStation() { }

    public void MoveRiroToStation(StationType stationType) { }

    public void RequestMoveRiroToFurniture(RequestTypes requestType) { }

    public void OpenLevelUp() { }

    public void OpenEvolve() { }

    public void OpenConcert() { }

    public void CloseRequest() { }
}
