using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps the daily rewards' place among the tool managers; the rewards set themselves up.</summary>
public sealed class ToolDailyRewardsManager : ZevraToolManager
{
    public override void Init()
    {
        if (BeginInit()) Log.Info("Init From Daily Reward Manager");
    }
}
