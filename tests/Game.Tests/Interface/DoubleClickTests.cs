/*
 * Loads the academy scene, clicks one control twice in quick succession and compares the result
 * with what a single click should give. One theory picks the control by name and opens the popup
 * it lives in, and Check does the comparing. Popups need time to open and lists to move up, so the
 * cases run the host before they measure anything.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Many people at a desktop click twice by habit. Where nobody taps for speed, that does what one click does.</summary>
public sealed class DoubleClickTests : GameRun
{
    /// <summary>
    /// The starter pack is marked as claimed before the scene loads, and whatever popups are open
    /// after four seconds are closed, so that each case begins with a clear screen.
    /// </summary>
    public DoubleClickTests()
    {
        SaveManager.SetPersistentVariable(SaveVariables.StarterPackClaimed, true);
        Scenes.Load(AcademyScene.Name);
        Host.Run(4, 0.05f);
        Zevra.PopUp!.CloseAll();
        Host.Run(1, 0.05f);
    }

    private static MainHudController Hud => ZTGameManager.MainHud;

    private static DressingPopUp Wardrobe => Scenes.Find<DressingPopUp>()!;

    private static DecorationPopup Furniture => Scenes.Find<DecorationPopup>()!;

    private static int Pieces => Scenes.FindAll<PlaceableDecorationItemController>().Count;

    private static List<RiroDragSlotBase> Places => Scenes.Find<EditVizevazPopup>()!.riroSlots;

    private static Toggle Reminders => Scenes.Find<ToggleNotifications>()!._toggleBox;

    private void Click(SceneObject target, int times)
    {
        // Measured once, before the first click. The second click lands on the same spot even if
        // something else has moved there, as a real hand would.
        var place = Host.MiddleOf(target);
        for (var i = 0; i < times; i++)
        {
            Host.Click(place);
            Host.Run(0.15f);
        }
        Host.Run(1);
    }

    /// <summary>
    /// The expected value is worked out by the caller before any click, so Pieces + 1 and
    /// !Reminders.On refer to the old state. A second click that counted would give two more
    /// pieces, or turn the switch back. The state must also differ at the start, or the check would
    /// prove nothing.
    /// </summary>
    private void Check(SceneObject target, Func<object> state, object expected)
    {
        Assert.NotEqual(expected, state());
        Click(target, times: 2);
        Assert.Equal(expected, state());
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData("idol")]
    [InlineData("garment")]
    [InlineData("piece")]
    [InlineData("filter")]
    [InlineData("resident")]
    [InlineData("free place")]
    [InlineData("switch")]
    public void It_counts_once(string what)
    {
        switch (what)
        {
            case "idol":
                // Whoever has a wish says it instead.
                var idol = ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Values.Select(static o => o.Get<RiroInteractionController>()!)
                    .First(static idol => ZTGameManager.RequestManager.RiroRequestCount(idol.RiroID, getAll: true) == 0);
                Check(idol.Object, () => idol.OptionsController!.AreOptionsOpen, true);
                break;
            case "garment":
                Hud.OpenDressingPopUp();
                Host.Run(1);
                // The next one takes its place in the list.
                var top = Wardrobe.contentItemsRigth!.GetAllInChildren<DressingItem>()[1];
                Check(top.Object, static () => Wardrobe.mirror!.Object.GetInChildren<CharacterFigure>()!.ItemIn(FigureZone.Top), top.MyData!.localID);
                break;
            case "piece":
                // Adds one to the stock of up to six floor pieces, so the list has something to
                // put out and a next piece to move up.
                foreach (var piece in DecorationItemsDatabase.GetAllItemsOfType<PlaceableDecorationItemData>().Where(static piece => piece.PlaceableType == PlaceableType.Floor).Take(6))
                    piece.InventoryItemData!.SetAmount(piece.InventoryItemData.GetAmount() + 1);
                Hud.OpenDecorationPopup();
                Host.Run(1);
                Click(Furniture.CurrentItems[0].Object, times: 1);
                // What was put out leaves the list now, and the others move up.
                Check(Furniture.CurrentItems[0].Object, static () => Pieces, Pieces + 1);
                break;
            case "filter":
                Hud.OpenDecorationPopup();
                Host.Run(1);
                Check(Furniture.buttonsFilters[0].Object, static () => Furniture.filterFurniture, DecorationPopup.FilterFurniture.Rest);
                break;
            // Both cases first empty an occupied place, which must stay empty after the second
            // click. The free place case goes on to click the emptied place twice and expects
            // somebody in it.
            case "resident" or "free place":
                Hud.OpenEditVizevaz(ZTGameManager.VizevazManager.CurrentVizevazData!);
                Host.Run(1);
                Check(Places[0].Object, static () => Places[0].CurrentRiro is null, true);
                if (what == "free place") Check(Places[0].Object, static () => Places[0].CurrentRiro is null, false);
                break;
            case "switch":
                Hud.CallModalPopupWithName("SettingsPopup");
                Host.Run(1);
                Check(Reminders.Object, static () => Reminders.On, !Reminders.On);
                break;
        }
    }
}
