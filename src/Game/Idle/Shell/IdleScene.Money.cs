using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Money, stands, upgrades and videos.
internal static partial class IdleScene
{
    /// <summary>Popups and templates, once when the game starts.</summary>
    public static void DeclareMoney()
    {
        Assets.Declare("Popups/" + CheckListUpgradesPopup.PopupName, UpgradesScreen.Declare);
        Assets.Declare("Popups/" + ReturnRewardPopup.PopupName, ReturnRewardScreen.Declare);
    }

    /// <summary>The HUD is declared already, and with it the two managers that have buttons there.</summary>
    private static SceneObject MoneyManagers(ZTGameManager game)
    {
        game.particlesManager!.particleBFDPool.AddRange(
            new(GiveCurrencyBFD.Tag, new Template(GiveCurrencyBFD.Tag, GiveCurrencyBFD.Declare), 1.6f),
            new(RestingFeedback.Tag, new Template(RestingFeedback.Tag, RestingFeedback.Declare), 2.4f),
            new(UpgradeFeedback.Tag, new Template(UpgradeFeedback.Tag, UpgradeFeedback.Declare), 1.7f));
        return new SceneObject("Money").With(
            game.gameBalance = new(),
            game.userData = new(),
            game.currencyController = new(),
            game.storesManager!,
            game.adsController!,
            game.upgradesManager = new(),
            new ReturnRewardController());
    }
}
