/*
 * Builds the popup in which idols are dragged between a list and the places of an academy. Declare
 * lays out the card with two versions of the list, small and large, and passes both to
 * EditVizevazPopup together with the templates for idols and places. SetVizevaz later picks one
 * list by the number of idols, hides the other, and lowers the card if the small one is used.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The academy with its places above, the idols below.</summary>
internal static class EditAcademyScreen
{
    public static SceneObject Declare()
    {
        // SetVizevaz hides the parent of the scroll view that it does not use, so each list needs
        // a parent of its own inside the inset.
        var card = Kit.Card("", 1320, EditVizevazPopup.CardHeight,
            Kit.Ribbon("").Part(out Label title),
            Kit.Close().Part(out Button close),
            Kit.Photo(out var picture).At(Place.TopLeft(56, 118, 292, 216), Place.TopLeft(60, 92, 250, 152)),
            Kit.Text("@EditAcademy_Homes", TextStyles.Heading).At(Place.TopLeft(384, 98, 800, 50), Place.TopLeft(344, 152, 600, 50)),
            Cells(6).As(out var places).At(Place.TopLeft(380, 172, 890, 0), Place.Top(276, 890, 0)),
            Kit.Inset(
                Kit.Scroll(Cells().As(out var few)).Part(out ScrollView small),
                Kit.Scroll(Cells().As(out var many)).Part(out ScrollView large),
                Kit.Text("@EditAcademy_Nobody", TextStyles.Quiet.Centered()).At(Place.Fill(40, 0, 40, 0)).Off().As(out var nobody)).At(Place.Fill(40, 414, 40, 48), Place.Fill(40, 536, 40, 56)),
            Kit.Text("@EditAcademy_Help", TextStyles.Quiet.Centered()).Part(out Label help).At(Place.TopStrip(362, 44, 60, 60), Place.TopStrip(452, 76, 60, 60))).Tall(1150);
        help.Wraps = true;
        var popup = new EditVizevazPopup
        {
            riroBase = new Template("Idol", Idol),
            slotBase = new Template("Place", static () => IdolCells.Slot(new RiroDragSlotBase())),
            emptyList = nobody,
            vizevazTitle = title,
            vizevazPreview = picture,
            slotsParent = places,
            idolsParent = few,
            scroll = small,
            idolsParentLargeAlt = many,
            scrollLargeAlt = large,
            card = card.Get<CardPlace>()!,
            _closeButton = close,
        };
        return PopupFrame.Declare("PopUp_EditVizevaz", popup, card);
    }

    /// <summary>
    /// Six columns fill the width of the places exactly: 6 * 140 + 5 * 10 = 890.
    /// </summary>
    private static SceneObject Cells(int columns = 0) => new("Cells") { Components = { new Grid { Columns = columns, CellSize = IdolCells.Size, Gap = new(10, 10), Padding = new(0, 2, 0, 0) } } };

    private static SceneObject Idol()
    {
        // IdolCells.Idol builds the request bubble only if showRequest is already set when it
        // runs.
        var icon = new RiroDragVizevaz { showRequest = true, VizevazIcon = Kit.Icon("map", 42).At(Place.BottomLeft(-2, 46, 42, 42)) };
        return IdolCells.Idol(icon, icon.VizevazIcon);
    }
}
