/*
 * Checks the reveal that lays out received items in rows of slots, and the popup that hands out
 * the pre-registration rewards. The row test skips the show and reads the finished layout. The
 * timing test leaves the clock running and probes just before and just after each change of state.
 * Both count closings through End and Ended from the base class.
 */
namespace Encore.Game.Tests;

public sealed class ItemsRevealTests : RevealRun
{
    private BFD_Items Reveal => Game.BFDmanager!.BFD_Items!;

    private static List<InventoryItemData> Things(int count) => [.. InventoryDatabase.GetAllItems().OfType<DecorationInventoryData>().Take(count)];

    /// <summary>
    /// ActiveInHierarchy needs the parents to be active as well, so a slot in a hidden row counts
    /// as zero.
    /// </summary>
    private static int Shown(BFDItemSlot[] slots) => slots.Count(static slot => slot.Object.ActiveInHierarchy);

    [Theory]
    [InlineData(5, 5, 0, 0, 0, "")]
    [InlineData(6, 0, 6, 0, 0, "")]
    [InlineData(8, 0, 7, 1, 0, "2")]
    [InlineData(13, 0, 7, 6, 0, "")]
    [InlineData(14, 0, 7, 6, 1, "")]
    [InlineData(15, 0, 7, 6, 2, "3")]
    [InlineData(23, 0, 7, 6, 7, "")]
    public void Things_stand_in_up_to_three_rows(int count, int single, int first, int second, int third, string stars)
    {
        Reveal.OpenBFD(Things(count), End, null);
        Reveal.Skip();
        Host.Step();
        Assert.Equal((single, first, second, third), (Shown(Reveal.slots), Shown(Reveal.slots1), Shown(Reveal.slots2), Shown(Reveal.slots3)));
        Assert.Equal(stars, (Reveal.WildCardSlotRow2.ActiveInHierarchy ? "2" : "") + (Reveal.WildCardSlotRow3.ActiveInHierarchy ? "3" : ""));
        // The rows hold 7 + 6 + 7 = 20 cards, so 23 things still make 20 cards.
        Assert.Equal(Math.Min(count, 20), Reveal.container.GetAllInChildren<ItemCard>().Count);
    }

    [Fact]
    public void They_come_open_and_leave_one_after_the_other()
    {
        Reveal.OpenBFD([], End, null);
        Assert.False(Reveal.IsPlaying);
        Reveal.OpenBFD(Things(2), End, [Kit.IconPicture("gift")]);
        Reveal.OnTap();
        Host.Run(5.3f);
        Assert.Equal(GiftReveal.States.BFD, Reveal.currentState);
        Host.Run(0.3f);
        Assert.Equal(GiftReveal.States.Idle, Reveal.currentState);
        Reveal.OnTap();
        Host.Run(1.5f);
        // Ended is still 0 here, so opening with an empty list hasn't called End either.
        Assert.Equal((0, true), (Ended, Reveal.IsPlaying));
        Host.Run(0.3f);
        Assert.Equal((1, false), (Ended, Reveal.IsPlaying));
        Host.AssertNoErrors();
    }

    [Fact]
    public void Early_birds_get_their_present_once()
    {
        var popup = Game.mainHudController!.CallModalPopupWithName<PreRegisterRewardsPopup>("PreRegisterRewardPopup")!;
        Host.Step();
        Assert.Contains("150,000", popup.message!.Text);
        Assert.True(Game.dailyRewardManager!.PreRegisterRewardsClaimed);
    }
}
