using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells where players come from. No service is connected yet: nothing is tracked.</summary>
public static class AttributionService
{
    public static void Start(bool tracks) => Log.Info(tracks ? "Attribution: allowed, not connected" : "Attribution: not allowed");

    public static void Send(string name) => Log.Info("Attribution event: " + name);
}
