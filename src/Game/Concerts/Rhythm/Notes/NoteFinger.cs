namespace Encore.Game;

/// <summary>What hits a note.</summary>
public enum NoteFinger
{
    left,
    right,
    combined,
}
