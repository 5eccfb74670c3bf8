namespace Encore.Game;

public sealed class ToolAnalitycsManager : ZevraToolManager
{
    public FirebaseManager? firAnalytics;

    /// <summary>The backend's client once it can take events, else null.</summary>
    public FirebaseManager? FirAnalytics => FirebaseManager.AnalyticsInitialized ? firAnalytics : null;

    public override void Init()
    {
    }
}
