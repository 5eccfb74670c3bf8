using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The money in a pack.</summary>
internal static class PackMoney
{
    public static void Pay(GachaData pack)
    {
        var place = PlaceOf(0);
        foreach (var reward in pack.CurrencyRewards)
            ZTGameManager.CurrencyController.AddTo(reward.CurrencyType, reward.value, place.X, place.Y, SortingLayers.WorldUI);
    }

    /// <summary>Tells how much it was, one line above the other.</summary>
    public static void Show(GachaData pack)
    {
        for (var i = 0; i < pack.CurrencyRewards.Count; i++)
        {
            var reward = pack.CurrencyRewards[i];
            ZTGameManager.ParticlesManager.PlaceBDF("GiveCurrencyBFD", PlaceOf(i), 1)?.Get<GiveCurrencyBFD>()?
                .SetCurrencyReward(reward.value, reward.CurrencyType, frontUI: false, 1);
        }
    }

    private static Vector3 PlaceOf(int line) => Camera.Main!.Object.WorldPosition with { Z = 10 } + new Vector3(0, line - 1, 0);
}
