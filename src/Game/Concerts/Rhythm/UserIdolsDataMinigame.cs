/*
 * Passes the rhythm game's rewards on to the player's currencies and idols. Changes to idols go
 * through Change, which saves the roster afterwards; the currency methods only add to the balance.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>What the rhythm game may do with idols and purse.</summary>
public class UserIdolsDataMinigame : Component
{
    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    public void GiveTraining(int id) => Change(id, static idol => idol.Training(1));

    public void GiveCoins(int value) => ZTGameManager.CurrencyController.Coins += value;

    public void GiveShards(int value) => ZTGameManager.CurrencyController.Cash += value;

    /// <summary>
    /// An idol that is not found counts as not having played.
    /// </summary>
    public bool HasPlayed(int id) => Roster.GetUserRiroDataByInventoryID(id) is { HasPlayed: true };

    public void SetPlayed(int id) => Change(id, static idol => idol.SetPlayed());

    private static void Change(int id, Action<RiroData> change)
    {
        // Changes each idol with this id, not just the first, and saves once after the loop.
        foreach (var idol in Roster.MyIdols)
            if (idol.id == id) change(idol);
        Roster.SaveProgress();
    }
}
