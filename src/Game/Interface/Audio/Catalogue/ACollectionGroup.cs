namespace Encore.Game;

/// <summary>The mixer's tracks. The players' levels are stored under the same names.</summary>
public enum ACollectionGroup
{
    SFX,
    MUSIC,
}
