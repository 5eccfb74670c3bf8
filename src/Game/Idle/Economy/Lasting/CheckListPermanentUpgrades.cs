using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The rows of the lasting upgrades: the cheapest first, finished ones last.</summary>
public class CheckListPermanentUpgrades : Component
{
    private readonly List<PermanentUpgradeItem> rows = [];

    public required SceneObject ContentList { get; init; }

    public void UpdateOrderList()
    {
        foreach (var row in rows.OrderBy(static row => row.UpgradeData.IsComplete).ThenBy(static row => row.UpgradeData.CurrentCost)) row.Object.MoveToFront();
    }

    protected override void OnCreate()
    {
        foreach (var upgrade in ZTGameManager.UpgradesManager.Upgrades)
        {
            ContentList.Children.Add(UpgradesScreen.Row(upgrade).Part(out PermanentUpgradeItem row));
            row.onBuy += UpdateOrderList;
            rows.Add(row);
        }
        UpdateOrderList();
    }

    protected override void OnEnable() => Delay(ShowAffordable, 0);

    /// <summary>The badge on the tab comes for coins long before there are gems, whose small prices stand first.</summary>
    private void ShowAffordable()
    {
        if (ContentList.Children.FirstOrDefault(static row => row.Get<PermanentUpgradeItem>()!.UpgradeData.CanBuy) is { } row) row.GetInParents<ScrollView>()!.Reveal(row);
    }
}
