using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Calls actions again and again while their owner lives. One timer for each action.</summary>
public class TimersManager : Component
{
    /// <summary>The first call comes one interval later.</summary>
    public static void SetLoopableTimer(object? owner, float interval, Action? action) { }

    public static void ClearTimer(Action? action) { }
}
