using Encore.Engine;

namespace Encore.Game;

/// <summary>What players can own of the wardrobe that was drawn, by the numbers of the pictures.</summary>
public class WardrobePlan : DataAsset
{
    /// <summary>The inventory number of the first of the <see cref="presents"/>; the others follow.</summary>
    public const int FirstPresent = 200020149;

    public List<Color> hairColors = [];

    /// <summary>Eyes and mouths to choose; the others are those of moods.</summary>
    public List<int> faces = [];

    /// <summary>Hair and clothes that everybody owns from the first day, as they own all skins, faces and colours.</summary>
    public List<int> firstClothes = [];

    /// <summary>Clothes for those who signed up early. No store sells them.</summary>
    public List<int> presents = [];
}
