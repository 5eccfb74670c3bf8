using Encore.Engine;

namespace Encore.Game;

/// <summary>Something that can be bought for a stage. Stages have no shop yet.</summary>
public class UpgradeItem;

/// <summary>What can be bought for the stage on whose object it sits.</summary>
public class CheckListController : Component
{
    public List<UpgradeItem> upgradesList = [];
}

/// <summary>How a concert's pace changes while it is played. The stage plays at one pace yet.</summary>
public class ConcertCurves;
