using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Tells when one play session has ended.</summary>
public class SessionManager : Component
{
    public event Action? onSessionEnd;

    public void ResetSession() => onSessionEnd?.Invoke();
}
