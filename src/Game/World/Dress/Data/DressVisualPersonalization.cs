namespace Encore.Game.Kestrow.DressFramework;

/// <summary>What somebody wears beyond the default outfit, as it is saved.</summary>
public sealed class DressVisualPersonalization
{
    /// <summary>Numbers below this one are local ones of the wearer's profile. They are read, but never written.</summary>
    public const int FirstFullID = 1000;

    /// <summary>In the order of wearing.</summary>
    public List<int> DressDatas_ID = [];

    public DressVisualPersonalization() { }

    internal DressVisualPersonalization(List<DressData> worn) => DressDatas_ID = worn.ConvertAll(static item => item.fullID);

    public override string ToString() => "Dress ids:" + string.Concat(DressDatas_ID.Select(static id => $" {id},"));
}
