using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Drops, the roster and the shop.
internal static partial class IdleScene
{
    /// <summary>Popups and templates, once when the game starts.</summary>
    public static void DeclareCards()
    {
    }

    /// <summary>The HUD is declared already.</summary>
    private static SceneObject CardsManagers(ZTGameManager game) => new("Cards")
    {
        Components =
        {
            new TapperManager(),
            (game.idolsDatabase = new()),
            (game.idolsManager = new()),
            (game.gachalDatabase = new()),
        },
    };
}
