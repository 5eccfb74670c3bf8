using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// The heart meter, bonus time and the shop's tile.
internal static partial class IdleHud
{
    private static void AddCards(MainHudController hud, ZTGameManager game)
    {
        // Stub: fill hud.Bonus and hud.BottomRow.
        hud.Bonus.With(game.bonusTimeLoveUI = new BonusTimeLoveUI());
    }
}
