using Encore.Engine;

namespace Encore.Game;

// Offers that come with the store; their managers have a place in the academy already.

public class DailyRewardsManager : Component;

/// <summary>A bundle for new players. There is none yet.</summary>
public class StarterPackManager : Component
{
    public bool IsAvailable() => false;
}

public class StarterPackBanner : Component
{
    public StorePopup? storePopup;
}

public class StarterPackPopup : ModalWithClosePopup
{
    public void ClosePopuAfterBFD() => OnCloseButton();
}
