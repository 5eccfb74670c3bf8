using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Drops, the roster and the shop.
internal static partial class IdleScene
{
    /// <summary>Popups and templates, once when the game starts.</summary>
    public static void DeclareCards()
    {
        IdolsDatabaseManager.Declare();
        Assets.Declare("Popups/" + RiroSelectorPopup.PopupName, SelectorScreen.Declare);
        Assets.Declare("Popups/" + IdleStorePopup.PopupName, ShopScreen.Declare);
        Assets.Declare("Popups/" + BFD_Idle_Gacha.PopupName, DrawnCardScreen.Declare);
        Assets.Declare("Popups/" + BFD_Idle_Evolve.PopupName, BFD_Idle_Evolve.Declare);
    }

    /// <summary>The HUD is declared already.</summary>
    private static SceneObject CardsManagers(ZTGameManager game) => new("Cards")
    {
        Components =
        {
            new TapperManager(),
            new DropSweeper(),
            (game.idolsDatabase = new()),
            (game.idolsManager = new()),
            (game.gachalDatabase = new()),
        },
    };
}
