using Encore.Engine;

namespace Encore.Game;

internal static class StarterPackScreen
{
    public static SceneObject Declare()
    {
        var things = Kit.Grid(new(320, 222), 20).Wide();
        var card = Kit.Card("@StarterPack_Title", 1180, 836,
            Kit.Close().Part(out Button close),
            Kit.Text("@StarterPack_Message", TextStyles.Body.Centered()).At(Place.TopStrip(92, 46, 60, 60)),
            new SceneObject("Things") { Layout = Place.Fill(60, 156, 60, 230), Children = { things } },
            Kit.Row(14, Kit.Icon("clock", 46), Kit.Text("", TextStyles.Strong).Part(out Label time)).At(Place.BottomLeft(76, 68, 300, 96)),
            Kit.Price(Looks.Pink, out var price, Kit.Icon("shard", 52)).Part(out Button buy).At(Place.Bottom(64, 360, 116))).Tall(1078);
        var popup = new StarterPackPopup
        {
            keepsStrayTapsOff = true,
            pieceCell = new Template("Piece", ItemCard.DeclareSmall),
            moneyCell = new Template("Money", Money),
            content = things,
            leftTimer = time,
            price = price,
            buyButton = buy,
            _closeButton = close,
        };
        return PopupFrame.Declare(StarterPackPopup.PopupName, popup, card);
    }

    private static SceneObject Money() => Kit.Frame("cell",
        Kit.Artwork(Palette.Mint, StoreScreen.CoinHeap(4)).At(Place.Fill(10, 10, 10, 68)),
        Kit.Text("", TextStyles.Small.Centered() with { Size = 24 }).Part(out Label amount).At(Place.BottomStrip(16, 50, 8, 8))).With(new StoreIAPItemController { amountText = amount });
}
