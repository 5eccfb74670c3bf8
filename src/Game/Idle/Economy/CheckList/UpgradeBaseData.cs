using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>What an upgrade looks like in a list.</summary>
public abstract class UpgradeBaseData : DataAsset
{
    public Picture? icon;

    /// <summary>Of the plate behind the icon.</summary>
    public Color color = Palette.Peach;

    /// <summary>Keys of texts. In the description {0} is the upgrade's multiplier.</summary>
    public string title = "", description = "";

    public Picture? Icon => icon;
    public string Description => description;
}

/// <summary>A kind of entry of the check lists. In its description {1} is the ware of its stand.</summary>
public class CheckListUpgradeData : UpgradeBaseData
{
    public GameBalance.MultiplierType upgradeType;

    public GameBalance.MultiplierType UpgradeType => upgradeType;
}
