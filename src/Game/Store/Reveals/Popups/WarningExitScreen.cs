using Encore.Engine;

namespace Encore.Game;

/// <summary>Staying is the bright answer, as everywhere.</summary>
internal static class WarningExitScreen
{
    public static SceneObject Declare()
    {
        var card = Card(out var accept, out var close);
        return PopupFrame.Declare("WarningExitPopup", new WarningExitPopup { _acceptButton = accept, _closeButton = close }, card);
    }

    public static SceneObject Card(out Button accept, out Button close) =>
        Kit.Card("@Leave_Title", 940, 560,
            Guide.Declare("Mimi Castellane", "Riro_Wave").At(Place.BottomLeft(196, 78, 0, 0)),
            Kit.Paragraph("@Leave_Text", (TextStyles.Body with { Size = 32, LineHeight = 46 }).Centered()).At(Place.TopRight(60, 112, 530, 180)),
            Kit.Cream("@Leave_Go").Part(out accept).At(Place.BottomRight(348, 112, 242, 116)),
            Kit.Mint("@Exit_Stay").Part(out close).At(Place.BottomRight(62, 112, 266, 116)));
}
