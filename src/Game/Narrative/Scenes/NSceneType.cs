namespace Encore.Game;

/// <summary>The kinds of story scenes.</summary>
public sealed class NSceneType(int id, string name) : Enumeration(id, name)
{
    public static readonly NSceneType Basic = new(0, "Basic");

    public override Type Type => typeof(NSceneType);
}

/// <summary>The regions of the world that own scenes.</summary>
public enum RegionType
{
    Campus = 0,
    Harbour = 1,
    City = 2,
}
