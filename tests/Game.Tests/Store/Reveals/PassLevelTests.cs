/*
 * Checks the popup that presents the contents of a pass level, and what closing it sets off. Show
 * opens the popup and proves that an early click doesn't dismiss it, and Close then clicks the
 * same button for real. After that the tests look at the academy, the roster and the next reveal
 * in line. The last test covers the warning shown before a web page is opened.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class PassLevelTests : RevealRun
{
    /// <summary>
    /// Show makes this item the inventory item of Harbour, so a level that contains it brings that
    /// academy.
    /// </summary>
    private readonly InventoryItemData ticket = new() { id = 1, uniqueID = Guid.NewGuid().ToString() };

    public PassLevelTests()
    {
        Game.mainHudController!.topLayoutController = new TopLayoutController { location = new ZTButton() };
        AddToScene(Game.mainHudController.topLayoutController, new Button(), Game.mainHudController.topLayoutController.location);
    }

    private ProgressPass_BFD Show(bool preview, params List<InventoryItemData> items)
    {
        Harbour.vizevazInventory = ticket;
        var popup = Game.mainHudController!.CallModalPopupWithName<ProgressPass_BFD>("ProgressPass_BFD")!;
        popup.SetData(items, 4, randomRiro: false, preview);
        // A tap that was meant for the tasks behind it.
        Host.Run(0.4f);
        Host.Click(popup.CloseButton!.Object);
        Host.Run(1.5f);
        // The click at 0.4 seconds must have been ignored. The 1.5 seconds after it would be
        // enough for a closing popup to go, and they also bring the popup to the point where
        // Close's click counts.
        Assert.Same(popup, Zevra.PopUp!.Top);
        return popup;
    }

    private void Close(ProgressPass_BFD popup)
    {
        Host.Click(popup.CloseButton!.Object);
        Host.Run(0.1f);
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_new_academy_comes_with_its_first_idol()
    {
        var popup = Show(preview: false, Entry("Pia"), ticket, new InventoryItemData { id = 2 });
        // An idol, an academy and a further item together light the second of the three cards and
        // no other.
        Assert.Equal([false, true, false], popup.cardsUnlocks.Select(static card => card.Object.Active));
        Assert.Equal("Pia joins you!", popup.riroUnlockCard.titleText.Text);
        Close(popup);
        Assert.True(Harbour.IsPurchased);
        Assert.Equal("harbour", Roster.GetUserRiroDataByInventoryID(Entry("Pia").id)!.vizevazID);
        Assert.True(Game.BFDmanager!.BFD_Contract!.container.Active);
    }

    [Theory]
    [InlineData(0), InlineData(1)]
    public void One_celebration_follows_the_other(int copies)
    {
        // With 0 copies the idol's own reveal is the contract, with 1 copy it is the card reveal.
        // The level star comes second in both cases.
        var (contract, star) = (copies == 0 ? Game.BFDmanager!.BFD_Contract! : Game.BFDmanager!.BFD_RiroCard!, Game.BFDmanager.BFD_LevelUp!);
        Own("Pia").SetDuplicate(copies);
        var popup = Show(preview: false, Entry("Pia"));
        Assert.Equal(copies == 0 ? "Pia joins you!" : "One more copy of Pia", popup.riroUnlockCard.titleText.Text);
        // The star is requested while the popup is still open, so it has to queue behind the
        // idol's reveal instead of covering it.
        star.SetLevelUp(2);
        Close(popup);
        Assert.Equal((true, false), (contract.container.Active, star.container.Active));
        contract.Close();
        Host.Run(0.1f);
        Assert.Equal((false, true), (contract.container.Active, star.container.Active));
    }

    [Fact]
    public void The_photo_card_of_a_copy_is_kept()
    {
        Own("Pia").SetDuplicate(1);
        Close(Show(preview: false, Entry("Pia")));
        // Loading the progress again means the card must have been saved, not only added to the
        // idol in memory.
        Roster.LoadProgress();
        Assert.Single(Roster.GetUserRiroDataByInventoryID(Entry("Pia").id)!.photocardsUnlocked);
    }

    [Fact]
    public void A_photo_card_that_came_with_the_copy_is_only_shown()
    {
        var pia = Own("Pia");
        pia.SetDuplicate(1);
        var popup = Show(preview: false, Entry("Pia"));
        // Set after SetData, so that it replaces the popup's own choice: 1 picks photoCards[1],
        // and false leaves photocardsUnlocked empty.
        popup.photoCard = (1, false);
        Close(popup);
        Assert.Same(pia.Entry!.photoCards[1], Game.BFDmanager!.BFD_RiroCard!.previewRiro.Picture);
        Assert.Empty(pia.photocardsUnlocked);
    }

    [Fact]
    public void A_preview_gives_nothing()
    {
        Close(Show(preview: true, Entry("Pia"), ticket));
        // The one idol left is Lulu, whom the base class gives to the player.
        Assert.Equal((false, 1), (Harbour.IsPurchased, Roster.MyIdols.Count));
    }

    [Theory]
    [InlineData(false, "Pia")]
    [InlineData(true, "Lulu")]
    public void One_of_few_idols_moves_into_an_empty_academy(bool areBusy, string mover)
    {
        Own("Pia");
        foreach (var idol in Roster.MyIdols)
        {
            idol.MoveAtVizevaz(true, "home");
            // Both idols get the same state. When they are free Pia moves, and when they are at
            // the station Lulu does and is taken off it.
            idol.MoveAtStation(areBusy);
        }
        Close(Show(preview: false, ticket));
        Assert.Equal([Entry(mover).id], Roster.MyIdols.Where(static idol => idol.vizevazID == "harbour").Select(static idol => idol.id));
        Assert.False(Roster.GetUserRiroDataByInventoryID(Entry(mover).id)!.isAtStation);
    }

    [Fact]
    public void Minors_are_asked_before_the_browser_opens()
    {
        var popup = Game.mainHudController!.CallModalPopupWithName<WarningExitPopup>("WarningExitPopup")!;
        popup.SetData("https://example.org/privacy");
        popup.SetCallback(End);
        Host.Run(0.5f);
        Host.Click(popup._acceptButton!.Object);
        Host.Run(0.5f);
        Assert.Equal(["https://example.org/privacy"], Host.OpenedUrls);
        Assert.Equal((1, false), (Ended, Zevra.PopUp!.IsAnyPopupOpen()));
    }
}
