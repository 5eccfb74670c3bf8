using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Passes the offer of a crowd over while the hall is crowded anyway.</summary>
public class CrowFanAd : Component
{
    public required float MaxPercFans { get; init; }

    protected override void OnEnable()
    {
        if (ZTGameManager.IsAllDataLoaded && ZTGameManager.ConcertManager.CurrentFansPerc > MaxPercFans) ZTGameManager.AdsController.ForceNextAd();
    }
}
