using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

internal static class AlbumScreen
{
    private static readonly Vector2 Card = new(176, 244);

    private const float Gap = 14, Head = 194, Foot = 140;

    public static SceneObject Declare()
    {
        var popup = new AlbumPopup();
        var pictures = Pictures(popup);
        var cards = Cards().Off();
        var card = Kit.Card("@Photos_Album", 1320, 834,
            Kit.Close(popup.OnCloseButton),
            Kit.Inset().At(Place.Fill(40, 168, 40, Foot - 20)),
            Kit.Tabs(tab => (pictures.Active, cards.Active) = (tab == 0, tab == 1), ("camera", "@Photos_Pictures"), ("photo-card", "@Photos_Cards"))
                .At(Place.TopStrip(80, 96, 72, 72)),
            pictures, cards).Tall(1500);
        return PopupFrame.Declare(AlbumPopup.PopupName, popup, card);
    }

    /// <summary>The photo cards with their count; it fills a popup's card below the tabs.</summary>
    /// <param name="foot">Room below them.</param>
    public static SceneObject Cards(float foot = Foot)
    {
        var grid = Kit.Grid(Card, Gap).Named("Cards").At(Place.TopStrip(0, 0));
        return Page("Cards", grid, "photo-card", out var count, foot)
            .With(new InventoryCardsTab { container = grid, itemPrefab = new Template("Card", Slot), countText = count });
    }

    private static SceneObject Pictures(AlbumPopup popup)
    {
        popup.list = new VirtualList<AlbumPopup.StoredPicture> { Make = Print, Bind = Show, CellSize = new(Card.X, 148 + PhotoPaper.Margins.Y), Gap = new(Gap), Across = 0 };
        popup.invitation = new SceneObject("Invitation") { Layout = Place.Center(760, 0, 0, (Foot - Head) / 2), Components = { new Column { Gap = 24, FitsHeight = true } } }.With(
            Kit.Icon("camera", 160),
            Kit.Paragraph("@Photos_None", TextStyles.Heading.Centered()),
            Kit.Mint("@Photos_Take", AlbumPopup.TakePicture).At(Place.Center(440, 112)));
        return Page("Pictures", new SceneObject("List") { Layout = Place.TopStrip(0, 0), Components = { popup.list } }, "camera", out popup.countText).With(popup.invitation);
    }

    private static SceneObject Page(string name, SceneObject content, string icon, out Label count, float foot = Foot) => new(name)
    {
        Layout = Place.Fill(),
        Children =
        {
            Kit.Scroll(content).At(Place.Fill(60, Head, 60, foot)),
            Kit.Row(12, Kit.Icon(icon, 52), Kit.Text("", TextStyles.Strong).Part(out count)).At(Place.Bottom(foot - 86, 800, 52)),
        },
    };

    private static SceneObject Print() => PhotoPaper.Declare(1, out _, out _).With(new Button { Sound = "SFX_Tap" });

    private static void Show(SceneObject print, AlbumPopup.StoredPicture stored)
    {
        print.Find("Window/Image")!.Get<Image>()!.Picture = stored.Picture;
        print.Find("Caption")!.Get<Label>()!.Text = stored.Date;
        print.Get<Button>()!.Clicked = () => RiroCardPreviewPopup.Show(popup => popup.SetPicture(stored.Picture, stored.Date));
    }

    /// <summary>The place of one card.</summary>
    public static SceneObject Slot()
    {
        var place = new InventoryRiroCardUI
        {
            button = new Button { Sound = "SFX_Tap" },
            unlockedCard = PhotoPaper.Declare(1, out var image, out var name).At(Place.Fill()),
            lockedCard = Kit.Frame("photo-back", Kit.Icon("lock", 76).At(Place.Center(76, 76, 0, 2))).At(Place.Fill()),
            iconImage = image,
            nameText = name,
        };
        return new SceneObject("Card")
        {
            Layout = Place.Center(Card.X, Card.Y),
            Components = { place.button, place },
            Children = { place.unlockedCard, place.lockedCard },
        };
    }
}
