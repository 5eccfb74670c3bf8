using Encore.Engine;

namespace Encore.Game;

/// <summary>One page of the developers' panel.</summary>
public abstract class CheatsUISection : Component
{
    /// <summary>What the panel's list calls it.</summary>
    public string name = "";

    /// <summary>Leads to the result line, which shows no tags.</summary>
    public Action<string>? onResultChanged;

    public virtual void Enable() => Object.Active = true;

    public virtual void Disable() => Object.Active = false;

    public void NotifyResult(string text) => onResultChanged?.Invoke(text);

    protected override void OnCreate() => CheatsManager.OnResultNotifyCheatSystem += NotifyResult;

    protected override void OnDestroy() => CheatsManager.OnResultNotifyCheatSystem -= NotifyResult;
}
