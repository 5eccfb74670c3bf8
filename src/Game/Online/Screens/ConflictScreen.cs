/*
 * Builds the popup in which the player chooses between the save on this computer and the one in
 * the cloud. Declare calls Side once for each save and hands the widgets it gets back to a
 * CloudDifferenceManager, which runs the popup. Nothing is filled in here: dates and rows start
 * empty.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Two saves side by side. Both buttons look alike, so that neither is urged.</summary>
internal static class ConflictScreen
{
    public static SceneObject Declare()
    {
        var card = Kit.ColumnCard("@Conflict_Title", 1240, 12,
            Kit.Close().Part(out Button close),
            Kit.Text("@Conflict_Question", TextStyles.Heading.Centered()).At(Place.TopStrip(0, 52)),
            AccountScreen.Halves("Sides",
                Side("computer", "@Conflict_Computer", Palette.Lavender, out var here),
                Side("cloud", "@Conflict_Cloud", Palette.Sky, out var there), 24),
            Kit.Row(12, Kit.Icon("privacy", 48), Kit.Text("@Conflict_Backup")).At(Place.TopStrip(0, 52)));
        card.Get<Column>()!.Padding = new(56, 88, 56, 50);
        // The card has to be built before this, as building it is what assigns close, here and
        // there. Swapping here and there would put one save's rows and date over the button that
        // keeps the other.
        return PopupFrame.Declare(CloudDifferenceManager.PopupName, new CloudDifferenceManager
        {
            _closeButton = close,
            localDifferenceParent = here.Rows,
            keepLocalDataButton = here.Keep,
            localDate = here.Date,
            localIsNewer = here.Newer,
            cloudDifferenceParent = there.Rows,
            keepCloudSaveButton = there.Keep,
            cloudDate = there.Date,
            cloudIsNewer = there.Newer,
        }, card);
    }

    /// <summary>
    /// Builds one half and gives out the four parts that differ between the saves. Each must be
    /// assigned before the return: Date and Newer while the head is made, Rows after it, Keep
    /// within the plate.
    /// </summary>
    private static SceneObject Side(string icon, string name, Color color, out (SceneObject Rows, Button Keep, Label Date, SceneObject Newer) parts)
    {
        // The name starts at 18 and is 46 high, so the date follows at 64. Both begin at 138,
        // clear of the icon, which ends at 18 + 104 = 122.
        var head = new SceneObject("Head")
        {
            Layout = Place.TopStrip(0, 124),
            Components = { new Panel { Tint = Color.Lerp(Color.White, color, 0.28f), CornerRadius = 22 } },
            Children =
            {
                Kit.Icon(icon, 104).At(Place.Left(18, 104, 104)),
                Kit.Text(name, TextStyles.Heading).At(Place.TopStrip(18, 46, 138, 16)),
                Kit.Text("", TextStyles.Small).At(Place.TopStrip(64, 40, 138, 16)).Part(out parts.Date),
                (parts.Newer = Kit.Badge("@Conflict_Newer").At(Place.TopRight(-4, -28, 0, 48))),
            },
        };
        parts.Rows = Kit.Column(6).At(Place.TopStrip(0, 0));
        return Kit.Plate(head, parts.Rows, Kit.Mint("@Conflict_Keep").At(Place.Center(300, 112)).Part(out parts.Keep))
            .Named(icon).With(new Column { Gap = 12, Padding = new(14, 14, 14, 26) }).At(Place.TopStrip(0, 0));
    }
}
