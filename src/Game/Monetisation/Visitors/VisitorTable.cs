using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The fans who come with gifts, and the ways on which they walk in each academy.</summary>
public sealed class VisitorTable : DataAsset
{
    public List<CharacterAdBaseData> visitors = [];
    public List<VisitorLane> lanes = [];

    public static VisitorTable Current => Assets.Load<VisitorTable>("Ads/Visitors");
}

/// <summary>The settings of one <see cref="Base_AdCharacter"/>. Points count from <see cref="at"/>.</summary>
public sealed class VisitorLane
{
    /// <summary>The art of the academy.</summary>
    public string academy = "";
    public List<CharacterAdBaseData> visitors = [];
    public Vector2 at, entrance, exit;

    /// <summary>In place of <see cref="at"/> in a wide window, whose dock covers the ground before the first room.</summary>
    public Vector2 atWide;
    public List<Vector2> path = [];
    public bool walksAbout, vanishes, appearsInPlace;
    public float pause = 4;

    /// <summary>The ground that is kept free of plants.</summary>
    internal IEnumerable<Rect> Clearings => new[] { at, atWide }.Select(place => Rect.FromCorners(place + entrance - new Vector2(0.4f, 0), place + new Vector2(0.7f, 1.6f)));
}
