using Encore.Engine;

namespace Encore.Game;

internal static class HelpScreen
{
    private const int MostSteps = 6;

    public static SceneObject Declare()
    {
        var popup = new Information_Popup { informationDatas = [.. Assets.All<InformationData>("Information")] };
        var dots = Kit.Dots(popup.stepsCircles = new SceneObject[MostSteps]);
        var page = new SceneObject("Page")
        {
            Layout = Place.Fill(),
            Components = { new CanvasGroup(), (popup.page = new Animator { RealTime = true, Controller = PopupMotion.Pages(60) }) },
            Children =
            {
                Kit.View(40, 6, new SceneObject("Picture") { Layout = Place.Fill(), Components = { new Image { Covers = true }.As(out var picture) } }).At(Place.TopStrip(86, 446, 74, 74)),
                Kit.Paragraph("", TextStyles.Body with { Size = 32, LineHeight = 40, Align = TextAlign.Center })
                    .At(Place.TopStrip(540, 124, 110, 110)).Part(out Label text),
            },
        };
        text.VerticalAlign = VerticalAlign.Middle;
        popup.dragger = new UIDragger { DragTarget = page, Looped = false, Released = popup.OnSwiped };
        var pages = new SceneObject("Pages").At(Place.Fill()).With(new ClipArea { Inset = new(40, 0, 40, 0) }, new Panel { Tint = Color.Clear, CatchesPointer = true }, popup.dragger, new PageTap(popup)).With(page);
        var card = Kit.Card("", 1060, 802,
            Kit.Ribbon("@Hud_Help").Part(out Label title),
            pages, Kit.Close(popup.OnCloseButton), dots.At(Place.Bottom(92, 400, 36)),
            // A tall window leaves less room beside the card.
            new SceneObject("Arrows").At(Place.Fill(-48, 0, -48, 0), Place.Fill(-30, 0, -30, 0)).With(
                Kit.Previous(() => popup.ChangeStep(false)).At(Place.Left(0, 96, 104, 40)).Part(out Button left),
                Kit.Next(() => popup.ChangeStep(true)).At(Place.Right(0, 96, 104, 40)).Part(out Button right)));
        (popup.icon, popup.textDescription, popup.titleInformation, popup.arrowLeft, popup.arrowRight) = (picture, text, title, left, right);
        return PopupFrame.Declare("Info_Popup", popup, card);
    }

    /// <summary>A tap on the page turns it.</summary>
    private sealed class PageTap(Information_Popup popup) : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent e) => popup.NextStep();
    }
}
