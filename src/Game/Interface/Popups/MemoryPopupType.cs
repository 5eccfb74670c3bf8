namespace Encore.Game;

/// <summary>What becomes of a popup when it has closed.</summary>
public enum MemoryPopupType
{
    /// <summary>Kept, to be shown again.</summary>
    Cached = 0,

    /// <summary>Removed.</summary>
    Disposable = 1,
}
