using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// The page of deals: the free card first, then those for sale.
internal static partial class ShopScreen
{
    private const float PortraitScale = 1.2f;

    private static RectLayout PortraitPlace => new() { Anchor = new(0.5f, 1), Size = new(200, 260), Position = new(0, -192) };

    private static RectLayout ProgressPlace => Place.Top(368, 242, 40);

    private static SceneObject DealsPage(IdleStorePopup shop)
    {
        var gift = Kit.Plate(
            // Shows during the rest, when the portrait has gone.
            Kit.Frame("cell-empty",
                Kit.Icon("gift", 120).At(Place.Top(28, 120, 120)),
                Kit.Paragraph("@HallShop_NextGift", TextStyles.Strong.Centered() with { LineHeight = 34 }).At(Place.TopStrip(160, 102, 20, 20))).At(Place.Top(48, 216, 290)),
            IdolPortrait.Declare(out var portrait, PortraitScale).At(PortraitPlace),
            CardProgress.Declare(out var progress).At(ProgressPlace),
            Kit.Mint("@Button_Free", icon: "video").Named("Watch").At(ButtonPlace).Part(out Button watch),
            Kit.Text("", TextStyles.Heading.Centered() with { Size = 44 }).At(Place.TopStrip(360, 64)).Part(out Label rest),
            Kit.SaleBadge("@Button_Free").With(new ScallingAnim()).At(Place.TopLeft(-20, -14, 112, 112))).Named("Gift").Off();
        var shelf = Shelf(4, WideCard, TallCard).With(gift, Deal(), Deal(), Deal());
        var page = new SceneObject("Deals").With(
            shelf,
            // In two lines: a tall window has little room left of the dots.
            new SceneObject("Renewal") { Layout = Place.BottomLeft(24, 34, 340, 64) }.With(
                Kit.Icon("clock", 44).At(Place.Left(0, 44, 44)),
                Kit.Text("@Store_NewDeals", TextStyles.Small).At(Place.TopStrip(0, 32, 54, 0)),
                Kit.Text("", TextStyles.Strong with { Size = 26 }).At(Place.BottomStrip(0, 34, 54, 0)).Part(out Label renewal)),
            Kit.Button(Looks.Cream, "@HallShop_Refresh", icon: "video", textSize: 30).Named("Refresh").At(Place.BottomRight(24, 32, 280, 70)).Part(out Button refresh));
        return page.With(new IdleRiroStoreTab
        {
            storePopup = shop,
            contentItems = shelf,
            timerRefreshText = renewal,
            refreshButton = refresh,
            giftCard = gift,
            giftPortrait = portrait,
            giftProgress = progress,
            adButton = watch,
            timerFreeItemText = rest,
        });
    }

    private static SceneObject Deal()
    {
        var tag = Kit.Frame("tag-sold", Kit.Text("@HallShop_Sold", TextStyles.Number with { Size = 36 }).At(Place.Fill(36, 4, 36, 14))).At(Place.Top(136, 260, 76));
        tag.Angle = 12;
        // What lies under it pales.
        var sold = new SceneObject("Sold") { Layout = Place.Top(4, 256, 350), Components = { new Panel { Tint = Color.White.WithAlpha(0.55f), CornerRadius = 30 } }, Children = { tag } };
        var (coins, gems) = (Kit.Icon(HallMoney.CoinIcon, 50), Kit.Icon(HallMoney.GemIcon, 50));
        var card = Kit.Plate(
            IdolPortrait.Declare(out var portrait, PortraitScale).At(PortraitPlace),
            CardProgress.Declare(out var progress).At(ProgressPlace),
            Kit.Price(Looks.Sun, out var price, coins, gems).At(ButtonPlace).Part(out Button buy),
            sold);
        return card.With(new IdleRiroStoreItem
        {
            portrait = portrait,
            title = portrait.Caption,
            progress = progress,
            price = price,
            CurrencyCoins = coins,
            CurrencyShards = gems,
            buyButton = buy,
            soldTag = sold,
        });
    }
}
