namespace Encore.Game;

/// <summary>A category of things to wear: those that dress exactly these zones.</summary>
public sealed class DressDataDisplayType
{
    public int mask;

    /// <summary>Colours have buttons of their own, below the hair.</summary>
    public bool isColor;

    internal DressDataDisplayType(DressZone zone) => (mask, isColor) = (zone.Mask(), zone == DressZone.HairColor);
}
