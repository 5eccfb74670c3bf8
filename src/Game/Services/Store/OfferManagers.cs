using Encore.Engine;

namespace Encore.Game;

// Offers that come with the store; their managers have a place in the academy already.

public class DailyRewardsManager : Component;

public class StarterPackManager : Component;
