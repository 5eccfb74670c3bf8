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
    public List<Vector2> path = [];
    public bool walksAbout, vanishes, appearsInPlace;
    public float pause = 4;
}
