/*
 * Looks up foods by id for the game manager; the product may be null, so callers must check it.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The catalogue of foods.</summary>
public class ConsumablesDatabaseManager : Component
{
    public NStoreObject ConsumablesStore => throw new NotImplementedException();
    public InventoryData ConsumablesInventory => throw new NotImplementedException();

    public ProductObject? GetItemById(int id) => null;
}
