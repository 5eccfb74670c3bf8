using Encore.Engine;

namespace Encore.Game;

/// <summary>A visitor who brings things.</summary>
public class InventoryAdCharacter : CharacterAdBaseData
{
    public List<InventoryItemData> inventoryRewards = [];

    /// <summary>How many of each; with <see cref="giveAleatory"/>, how many are drawn.</summary>
    public int Amount;
    public bool giveAleatory;

    public override string GetText() => SimpleText;

    public override void GiveReward()
    {
        Log.Info("<color=green>GiveReward</color>");
        var items = giveAleatory ? Draw() : [.. inventoryRewards.SelectMany(item => Enumerable.Repeat(item, Math.Max(0, Amount)))];
        foreach (var item in items)
        {
            Log.Info($"GIVE INVENTORY {item.dataName} amount {item.GetAmount()}");
            item.ChangeAmount(1);
        }
        if (items.Count > 0) ZTGameManager.BFDManager.BFD_Items?.OpenBFD(items, static () => { }, null);
    }

    /// <summary>No place of the list is drawn twice, unless it is too short.</summary>
    private List<InventoryItemData> Draw()
    {
        List<InventoryItemData> left = [.. inventoryRewards], drawn = [];
        while (drawn.Count < Amount && left.Count > 0)
        {
            var place = Chance.Range(0, left.Count);
            drawn.Add(left[place]);
            if (Amount <= inventoryRewards.Count) left.RemoveAt(place);
        }
        return drawn;
    }
}
