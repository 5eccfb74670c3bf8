namespace Encore.Engine;

/// <summary>Fades and switches everything below its object at once. Groups inside groups add up.</summary>
public sealed class CanvasGroup : Component
{
    private bool interactable = true;
    private SceneObject? only;

    public float Alpha { get; set; } = 1;

    /// <summary>While false, the controls below show themselves disabled and do nothing.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            if (HasObject) Refresh(Object);
        }
    }

    /// <summary>Set while nothing below but this can be used, or what it lies on: all other controls show themselves disabled and do nothing.</summary>
    public SceneObject? Only
    {
        get => only;
        set
        {
            if (only == value) return;
            only = value;
            if (HasObject) Refresh(Object);
        }
    }

    /// <summary>Off where the group only waits for a movement to end: its controls do nothing then, but look as always.</summary>
    public bool ShowsDisabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!interactable && HasObject) Refresh(Object);
        }
    } = true;

    /// <summary>While false, the pointer passes through everything below.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Whether no group around an object switches its controls off.</summary>
    public static bool AllowsInteraction(SceneObject o)
    {
        for (var at = o; at is not null; at = at.Parent)
            if (at.Get<CanvasGroup>() is { Enabled: true } group && (!group.interactable || group.HoldsBack(o))) return false;
        return true;
    }

    /// <summary>Whether a group around an object makes its controls look switched off.</summary>
    internal static bool Dims(SceneObject o)
    {
        for (var at = o; at is not null; at = at.Parent)
            if (at.Get<CanvasGroup>() is { Enabled: true } group && ((!group.interactable && group.ShowsDisabled) || group.HoldsBack(o))) return true;
        return false;
    }

    private bool HoldsBack(SceneObject o) => only is not null && !IsWithin(o, only) && !IsWithin(only, o);

    private static bool IsWithin(SceneObject o, SceneObject outer)
    {
        for (var at = o; at is not null; at = at.Parent)
            if (at == outer) return true;
        return false;
    }

    protected internal override void OnEnable() => Refresh(Object);

    protected internal override void OnDisable() => Refresh(Object);

    private static void Refresh(SceneObject o)
    {
        foreach (var component in o.Components) (component as Control)?.Refresh();
        foreach (var child in o.Children) Refresh(child);
    }
}
