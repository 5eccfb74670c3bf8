namespace Encore.Game.Kestrow.DressFramework;

/// <summary>What somebody wears beyond the default outfit, as it is saved.</summary>
public sealed class DressVisualPersonalization
{
    /// <summary>In the order of wearing. Numbers below 1000 are local ones of the wearer's profile.</summary>
    public List<int> DressDatas_ID = [];

    public override string ToString() => "Dress ids:" + string.Concat(DressDatas_ID.Select(static id => $" {id},"));
}
