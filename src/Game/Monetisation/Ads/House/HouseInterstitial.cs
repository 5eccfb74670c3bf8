using Encore.Engine;

namespace Encore.Game;

/// <summary>House commercials between two screens. A load is done at once and never takes a ready one away.</summary>
internal sealed class HouseInterstitial(HouseMediation house) : IInterstitial
{
    private bool isLoaded;

    public event Action<string>? Loaded;
    public event Action? Displayed, Clicked, Closed;

    /// <summary>There is nothing to fetch, so nothing fails.</summary>
    public event Action<AdError>? LoadFailed { add { } remove { } }

    public bool IsReady => isLoaded && !CommercialScreen.IsPlaying;

    public bool IsCapped(string placement) => false;

    public void Load()
    {
        isLoaded = house.Offers(AdFormat.Interstitial);
        if (isLoaded) Loaded?.Invoke(HouseMediation.Network);
    }

    public void Show(string placement)
    {
        isLoaded = false;
        var screen = house.Broadcast(placement, null);
        screen.Clicked = () => Clicked?.Invoke();
        screen.Closed = _ => Closed?.Invoke();
        Displayed?.Invoke();
    }
}
