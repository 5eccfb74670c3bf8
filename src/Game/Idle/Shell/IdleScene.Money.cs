using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Money, stands, upgrades and videos.
internal static partial class IdleScene
{
    /// <summary>Popups and templates, once when the game starts.</summary>
    public static void DeclareMoney()
    {
    }

    /// <summary>The HUD is declared already.</summary>
    private static SceneObject MoneyManagers(ZTGameManager game) => new("Money")
    {
        Components =
        {
            (game.gameBalance = new()),
            (game.userData = new()),
            (game.currencyController = new()),
            (game.storesManager = new()),
            (game.adsController = new()),
            (game.upgradesManager = new()),
        },
    };
}
