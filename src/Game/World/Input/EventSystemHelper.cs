using Encore.Engine;

namespace Encore.Game;

/// <summary>Sees to it that a scene can be touched, even one that was opened without the others' event system.</summary>
public class EventSystemHelper : Component
{
    /// <summary>Kept inactive until it is needed.</summary>
    public PointerEvents? eventSystemBackup;

    public virtual void CheckEventSystem()
    {
        if (PointerEvents.Current is null) eventSystemBackup?.Object.Active = true;
    }

    protected override void OnStart() => CheckEventSystem();
}
