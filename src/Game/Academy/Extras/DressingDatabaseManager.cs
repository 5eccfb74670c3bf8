using Encore.Engine;

namespace Encore.Game;

/// <summary>The catalogue of clothes, and which of them the player owns.</summary>
public partial class DressingDatabaseManager : Component
{
    public List<NStoreObject> DressingStores => [];
    public NStoreObject AllDressingStore => throw new NotImplementedException();

    public List<ProductObject> GetPoolDressing() => [];

    public List<ProductObject> GetPoolDressing(int itemsNeeded, List<int>? currentItems) => [];

    public List<ProductObject> GetLeftPoolDressing() => [];

    public List<DressData?> GetDressData(List<ProductObject> possibleProducts) => [];
}
