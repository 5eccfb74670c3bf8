using Encore.Engine;

namespace Encore.Game;

internal static class RoomUnlockedScreen
{
    public static SceneObject Declare()
    {
        var pieces = Kit.Grid(new(220, 282), 26).At(Place.Top(170, 958, 282), Place.Top(170, 466, 590));
        var card = Kit.Card("", 1180, 784,
            Kit.Ribbon("").Part(out Label title),
            Kit.Text("@Room_InStore", TextStyles.Body with { Size = 32, Align = TextAlign.Center }).At(Place.TopStrip(100, 50, 60, 60)),
            pieces,
            Kit.Row(16, Kit.Icon("idols", 84), Kit.Text("@Room_OneMoreIdol", TextStyles.Heading with { Size = 30 })).Named("Idols").At(Place.Bottom(208, 900, 90)),
            Kit.Mint("@Room_Hooray").At(Place.Bottom(68, 360, 120)).Part(out Button close)).Tall(1092);
        var popup = new UnlockRoomBfdPopup { contentRewards = pieces, _title = title, _closeButton = close };
        return RewardFrame.Declare("RoomUnlock_Popup", popup, card, "Idols");
    }
}
