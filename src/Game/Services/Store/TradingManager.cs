using Encore.Engine;

namespace Encore.Game;

/// <summary>All stores of the catalogue.</summary>
public static class TradingManager
{
    private static List<NStoreObject>? stores;

    public static List<NStoreObject> Stores => stores ??= [.. Assets.All<NStoreObject>("Stores")];
}
