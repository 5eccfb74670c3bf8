namespace Encore.Game;

/// <summary>The zones of the one body that everybody has. A zone's number is its bit in masks and its place in the profile.</summary>
internal enum DressZone
{
    Hair,
    Skin,
    Eyes,
    Top,
    Bottom,
    Shoes,
    Accessory,
    HairColor,
    Mouth,
}

internal static class DressZones
{
    /// <summary>The mask of what dresses this zone alone.</summary>
    public static int Mask(this DressZone zone) => 1 << (int)zone;

    public static DressZone ToDressZone(this FigureZone zone) => Enum.Parse<DressZone>(zone.ToString());

    /// <summary>Tops and bottoms exist in as many copies as the player owns; everything else is there for all at once.</summary>
    public static bool IsCounted(int mask) => mask == DressZone.Top.Mask() || mask == DressZone.Bottom.Mask();
}
