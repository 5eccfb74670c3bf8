using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Counters, video offers and their timers, the upgrade button and the check list's tile.
internal static partial class IdleHud
{
    private static void AddMoney(MainHudController hud, ZTGameManager game)
    {
        // Stub: fill hud.Currencies, hud.Offers and hud.BottomRow, and name the buttons on the HUD.
    }
}
