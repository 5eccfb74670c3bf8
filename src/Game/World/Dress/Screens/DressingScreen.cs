/*
 * Registers the builders of the dressing popups and puts together their trees of objects. Declare
 * gives the popup its templates and categories, then builds the card from Modes, Well, Face and
 * Middle, which store the parts they make in the popup's fields. DressingPopUp works through those
 * fields later, so a part must be stored here to be usable there. Clothes, Colour and Idol make
 * the single buttons of the lists.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Three columns: who or which face on the left, the mirror in the middle, clothes on the right. In a tall window the clothes
/// lie below the others.
/// </summary>
internal static class DressingScreen
{
    private const int NameLimit = 16;

    public static void Declare()
    {
        // The order of modes matters: DressingPopUp.Init takes button 0 as idols and any other as
        // the avatar. The popup for idols only has just the first.
        Assets.Declare("Popups/Dressing_Popup", static () => Declare("Dressing_Popup", new DressingPopUp(), ("idols", "@Button_Idols"), ("mirror", "@Dressing_Me")));
        Assets.Declare($"Popups/{nameof(DressingIdolsPopUp)}", static () => Declare(nameof(DressingIdolsPopUp), new DressingIdolsPopUp(), ("idols", "@Button_Idols")));
        Assets.Declare("Popups/TutorialDress_Popup", FirstLookScreen.Declare);
    }

    private static SceneObject Declare(string name, DressingPopUp popup, params ReadOnlySpan<(string Icon, string Text)> modes)
    {
        popup.dressingItem = new Template("Clothes", Clothes);
        popup.dressingColor = new Template("Colour", Colour);
        popup.riroItem = new Template("Idol", Idol);
        // Category buttons report their index, so both arrays keep the order of the names given to
        // Kit.Categories: hair 0, eyes 1, mouth 2, skin 3. HairColor comes last because it has no
        // button; SetContent lists it together with hair.
        popup.displaysLeft = [new(DressZone.Hair), new(DressZone.Eyes), new(DressZone.Mouth), new(DressZone.Skin), new(DressZone.HairColor)];
        popup.displaysRigth = [new(DressZone.Top), new(DressZone.Bottom), new(DressZone.Shoes), new(DressZone.Accessory)];
        // Where two places are given, the second is for the tall card. There the middle column
        // ends at 92 + 728 = 820, the clothes' categories begin at 846 and their cells at 958.
        // Idols and faces share one place, since ShowMode leaves only one of them active.
        var card = Kit.Card("@Dressing_Title", 1320, 840,
            Kit.Close(popup.OnCloseButton),
            Modes(popup, modes).At(Place.TopLeft(38, 82, 390, 104), Place.TopLeft(90, 92, 390, 104)),
            (popup.leftIdols = Well(out popup.contentItemsIdols)).At(Place.TopLeft(38, 190, 390, 566), Place.TopLeft(90, 200, 390, 566)),
            (popup.leftPanel = Face(popup)).At(Place.TopLeft(38, 190, 390, 566), Place.TopLeft(90, 200, 390, 566)),
            Middle(popup).At(Place.TopLeft(466, 82, 388, 700), Place.TopLeft(522, 92, 388, 728)),
            Kit.Categories(null, "top", "bottom", "shoes", "accessory").Part(out Choice clothes).At(Place.TopLeft(890, 82, 390, 104), Place.Top(846, 390, 104)),
            Well(out popup.contentItemsRigth).At(Place.TopLeft(889, 190, 392, 566), Place.TopLeft(90, 958, 820, 432))).Tall(1480, 1000);
        popup.categoriesRight = clothes;
        return PopupFrame.Declare(name, popup, card);
    }

    private static SceneObject Modes(DressingPopUp popup, ReadOnlySpan<(string Icon, string Text)> modes)
    {
        var choice = popup.modes = new Choice { On = Looks.Mint, Off = Looks.Cream };
        var row = Kit.Row(10).Named("Modes").With(choice);
        foreach (var (icon, text) in modes)
        {
            row.Children.Add(Kit.Button(Looks.Cream, text, icon: icon, textSize: 30).At(Place.Fill()).Part(out Button mode));
            choice.Add(mode);
        }
        return row;
    }

    /// <summary>Hair, eyes, mouth and skin, and the colours of hair.</summary>
    private static SceneObject Face(DressingPopUp popup)
    {
        var cells = View(out popup.contentItemsLefts);
        // Skins do not come from the pool: SetSkins pairs these four with the owned ones in order
        // and stops at the shorter list. A button left without a skin is not active, so SetContent
        // keeps it hidden.
        for (var i = 0; i < 4; i++)
        {
            popup.contentItemsLefts.Children.Add(Clothes().Off().Part(out DressingItem skin));
            popup.displaySkins.Add(skin);
        }
        // Five swatches fill a line, 5 * 64 + 4 * 12 = 368 of 370, and two lines need 140 of the
        // strip's 148.
        popup.colors = Kit.Grid(new(64), 12).Named("Colours");
        var face = Kit.Inset(
            Kit.Categories(null, "hair", "eyes", "mouth", "skin").Part(out Choice parts).At(Place.Top(10, 390, 104)),
            Kit.Column(8, cells.At(Place.Fill()), popup.colors.At(Place.TopStrip(0, 148))).At(Place.Fill(10, 124, 10, 18)));
        popup.categoriesLeft = parts;
        return face;
    }

    private static SceneObject Middle(DressingPopUp popup)
    {
        var (avatar, idol) = (DressedFigure.Avatar(), DressedFigure.Idol());
        var column = new SceneObject("Middle")
        {
            Children =
            {
                Kit.NamePlate("", 34, 326).Part(out Label name).At(Place.Top(4, 0, 84)),
                NameField(out popup.InputName).At(Place.TopStrip(0, 90)),
                DressingMirror.Declare(avatar, idol.Off()).Part(out DressingMirror mirror).At(Place.Fill(0, 104, 0, 124)),
                Kit.Row(12,
                    Kit.Cream("", icon: "dress-reset").Part(out Button reset).At(Place.Left(0, 126, 112)),
                    Kit.Button(Looks.Mint, "@Dressing_Wear", textSize: 40).Part(out Button accept).At(Place.Fill())).At(Place.BottomStrip(0, 112)),
            },
        };
        popup.InputName.Style = popup.InputName.Style.Centered();
        (popup.nameIdols, popup.mirror, popup.resetPersonalization, popup._acceptButton) = (name, mirror, reset, accept);
        (popup.characterDisplay, popup.characterRiroDisplay) = (avatar.Get<DressCharacter>(), idol.Get<DressCharacter>());
        return column;
    }

    public static SceneObject NameField(out TextField field)
    {
        // The pencil takes 20 + 52 = 72 from the right edge, so the padding of 80 leaves 8 between
        // it and the text.
        var frame = Kit.Field("", Localization.Get("Dressing_YourName"), NameLimit).Part(out field).With(Kit.Icon("pencil", 52).At(Place.Right(20, 52, 52, 2)));
        // A long name ends before the pencil, and shows whole.
        field.Padding = field.Padding with { Right = 80 };
        field.SmallestShrink = 0.5f;
        return frame;
    }

    private static SceneObject Well(out SceneObject cells) => Kit.Inset(View(out cells).At(Place.Fill(10, 16, 10, 14)));

    /// <summary>Cells that scroll when there are too many. The bar lies beside the well.</summary>
    private static SceneObject View(out SceneObject cells)
    {
        // Three cells fill a line in a well 390 wide: 3 * 114 + 2 * 14 = 370, the width less 10 on
        // both sides. A line with its gap is 118 + 16 = 134 high, the step ShowFrom scrolls by,
        // and a well 566 high shows 536, four such lines. The lower padding stands in for the gap
        // after the last line.
        cells = new SceneObject("Cells") { Components = { new Grid { CellSize = new(114, 118), Gap = new(14, 16), Padding = new(0, 0, 0, 16) }, new EmptyCells() } };
        // Turn searches upwards from the cells for the Animator that plays FromRight, so it has to
        // sit on an object above them.
        return new SceneObject("View")
        {
            Components = { new CanvasGroup(), new Animator { RealTime = true, Controller = PopupMotion.Pages(40) } },
            Children =
            {
                new SceneObject("Window") { Layout = Place.Fill(), Components = { new ScrollView { Overhang = new(8, 0, 8, 0) }.As(out var view) }, Children = { cells } },
                new SceneObject("Bar")
                {
                    Layout = Place.RightStrip(-42, 28),
                    Components = { new ScrollBar { View = view, Track = Kit.Piece("scroll-track"), Thumb = Kit.Piece("scroll-thumb") } },
                },
            },
        };
    }

    /// <summary>Pressed, or dragged out of the list into the mirror.</summary>
    private static SceneObject Clothes()
    {
        var cell = Clothes(counts: true).Part(out DressingItem item);
        return cell.With(new LiftFromList { Moved = item.Carry, Dropped = item.Drop });
    }

    public static SceneObject Clothes(bool counts)
    {
        var item = new DressingItem();
        // The item is made before the cell because the press is bound to it. The label is sought
        // among hidden ones too; without one UseCount is false, and no count limits putting the
        // thing on.
        var cell = Kit.Cell(InWindow(ClothesPreview.Declare()), counts ? "0" : "", item.ApplyDress).Part(out ClothesPreview display);
        (item.dressDisplay, item.countDisplay) = (display, cell.GetInChildren<Label>(includeInactive: true));
        return cell.With(item);
    }

    private static SceneObject Colour()
    {
        // Without a countDisplay, colours are not counted. With check set, ShowWearer switches
        // that mark and leaves the button's look alone.
        var item = new DressingItem { check = Kit.Frame("swatch-check") };
        var face = new SceneObject("Face") { Layout = Place.Fill(), Children = { ClothesPreview.Declare(isColor: true).Part(out ClothesPreview display), item.check } };
        item.dressDisplay = display;
        return Kit.Pressable(new ButtonLook { Depth = 0 }, face, item.ApplyDress).At(Place.Center(64, 64)).With(item);
    }

    private static SceneObject Idol()
    {
        // The picture comes later, from SetData, and ListIdols adds what a click does.
        var cell = Kit.Cell(InWindow(Kit.Image(null, 122, 122).At(Place.Center(122, 122, 0, -10)).Part(out Image icon))).Part(out Button button);
        return cell.With(new DressingRiroItem { riroIcon = icon, button = button });
    }

    /// <summary>What is larger than a cell ends at its rim.</summary>
    private static SceneObject InWindow(SceneObject thing) =>
        new("Window") { Layout = Place.Fill(-8, -8, -8, -8), Components = { new ClipArea { CornerRadius = 20 } }, Children = { thing } };
}
