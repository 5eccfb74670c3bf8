using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class UpgradeItem;

public class CheckListController : Component
{
    public List<UpgradeItem> upgradesList = [];

    public void EnableNextUpgrade() { }
}
