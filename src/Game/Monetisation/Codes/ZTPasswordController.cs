using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>What the bundles of a code give in the academy.</summary>
public class ZTPasswordController : PasswordController
{
    public override void CheckExistingRewardBundlesAndDo(RewardResponse reward)
    {
        base.CheckExistingRewardBundlesAndDo(reward);
        var resetsRooms = false;
        foreach (var bundle in reward.bundles ?? [])
        {
            var type = bundle.reward_type.ToUpperInvariant();
            if (type == "EXP-REWARD") Give(CurrencyController.CurrencyType.Exp, bundle.quantity);
            resetsRooms |= type == "RESET-ROOMS";
        }
        if (resetsRooms) Question.Ask("@Codes_ResetTitle", "@Codes_ResetText", "@Codes_Reset", DecorationManager.ResetRoomsInHouse);
    }

    public override void GiveGems(RewardResponseData bundle) => Give(CurrencyController.CurrencyType.Cash, bundle.quantity);

    public override void GiveCoins(RewardResponseData bundle) => Give(CurrencyController.CurrencyType.Coins, bundle.quantity);

    /// <summary>Gives the idol whose number in the catalogue is "3000" followed by these digits.</summary>
    public void UnlockRiroID(string ID)
    {
        if (!int.TryParse("3000" + ID, NumberStyles.None, CultureInfo.InvariantCulture, out var number)) return;
        if (ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(number) is not { } idol) return;
        Log.Info($"GIVE CHEAT RIRO {number}");
        ZTGameManager.UserIdolsManager.UnlockRiroList([idol]);
    }

    private void Give(CurrencyController.CurrencyType type, int quantity)
    {
        var purse = ZTGameManager.CurrencyController;
        // Each level of fame is celebrated: with more than the whole table asks for, the party would never end.
        var most = type == CurrencyController.CurrencyType.Exp ? ZTGameManager.BalanceManager.ExpFame.Data.Values.Sum(static row => row.Exp) : int.MaxValue;
        var amount = (int)Math.Min(quantity, (long)most - purse.BalanceOf(type));
        if (amount < 1) return;
        purse.Add(type, amount);
        purse.Fly(type, amount, Source, "OverUI");
    }
}
