using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// The heart meter, bonus time and the shop's tile.
internal static partial class IdleHud
{
    private static void AddCards(MainHudController hud, ZTGameManager game)
    {
        BonusScreen.Prepare();
        // Beside the groups that come and go: a bonus time must not end with one of them.
        hud.canvasGroup.Object.Children.Add(BonusScreen.Declare(out var bonus));
        game.bonusTimeLoveUI = bonus;
        bonus.rectButton = game.storesManager!.mainButton!.Object;
        // The frame of bonus time covers neither the meter nor what the lesson has the player buy meanwhile.
        hud.BottomRow.MoveToFront();
        hud.Bonus.MoveToFront();
        hud.canvasGroup.Object.Children.Add(BFD_RiroConcert.Declare(out bonus.bfdRiroBonus));
        hud.Bonus.Children.Add(HeartMeter.Declare(out bonus.meter));
        hud.BottomRow.Children.Add(Kit.DockTile("shop", "@HallShop_Tile", hud.OpenRiroStore).Named("Shop")
            .At(Place.BottomLeft(32, 24, 152, 124), Place.BottomLeft(150, 62, 152, 124)).Part(out Button shop));
        hud.Shop = shop;
    }
}
