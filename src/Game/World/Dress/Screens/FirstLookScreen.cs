using Encore.Engine;

namespace Encore.Game;

/// <summary>The avatar in the mirror with its name below it, and beside it a row of buttons for each kind of things to choose.</summary>
internal static class FirstLookScreen
{
    private const float RowHeight = 128, CellStep = 126;

    /// <summary>Icon, zone and number of buttons.</summary>
    private static readonly (string Icon, DressZone Zone, int Count)[] Rows =
        [("skin", DressZone.Skin, 4), ("hair", DressZone.Hair, 5), ("top", DressZone.Top, 5), ("bottom", DressZone.Bottom, 5), ("shoes", DressZone.Shoes, 5)];

    public static SceneObject Declare()
    {
        var popup = new TutorialDressingPopUp();
        var avatar = DressedFigure.Avatar();
        var rows = new SceneObject("Rows");
        foreach (var (icon, zone, count) in Rows) rows.Children.Add(Row(popup, icon, zone, count).At(Place.TopStrip(rows.Children.Count * RowHeight, 118)));
        var card = Kit.Card("@FirstLook_Title", 1280, 816,
            DressingMirror.Declare(avatar).Part(out DressingMirror mirror).Named("Mirror").At(Place.TopLeft(64, 90, 400, 516), Place.Top(90, 400, 516)),
            DressingScreen.NameField(out popup.InputName).At(Place.TopLeft(64, 624, 400, 90), Place.Top(624, 400, 90)),
            rows.At(Place.TopLeft(500, 90, 720, 640), Place.Top(748, 720, 640)),
            Kit.Button(Looks.Mint, "@FirstLook_Done", textSize: 40).Part(out Button accept).At(Place.Bottom(-56, 378, 116))).Tall(1470, 900);
        (popup.mirror, popup.character, popup._acceptButton) = (mirror, avatar.Get<DressCharacter>(), accept);
        return PopupFrame.Declare("TutorialDress_Popup", popup, card, Rows.Select(static row => "Rows/" + row.Icon));
    }

    private static SceneObject Row(TutorialDressingPopUp popup, string icon, DressZone zone, int count)
    {
        var group = new DisplayTutorialDress { name = icon, mask = zone.Mask() };
        var row = new SceneObject(icon) { Children = { Kit.Icon(icon, 72).At(Place.Left(0, 72, 72, 4)) } };
        for (var i = 0; i < count; i++)
        {
            row.Children.Add(DressingScreen.Clothes(counts: false).Off().Part(out DressingItem item).At(Place.Left(90 + i * CellStep, 112, 118)));
            group.dresssingsItems.Add(item);
        }
        popup.displaysDress.Add(group);
        return row;
    }
}
