using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StorePageTests : StoreRun
{
    private static string Shown => Store.currentStoreTab!.tabContent!.Name;

    private bool IsSeen(StoreTab tab) => new Rect(Vector2.Zero, Host.ScreenSize).Contains(Host.MiddleOf(tab.ContentItems));

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    public void Pages_are_turned_by_tabs_and_by_hand(int width, int height)
    {
        Host.ScreenSize = new(width, height);
        Open();
        Assert.Equal(("Auditions", false, false), (Shown, IsSeen(Clothes), IsSeen(Food)));
        Click(Store.tabs[2].button!);
        Host.Run(0.5f);
        Assert.Equal(("StoreConsumables", true, false), (Shown, IsSeen(Food), IsSeen(Clothes)));

        var middle = Host.ScreenSize / 2;
        Host.Drag(middle, middle + new Vector2(260, 0));
        Host.Run(1);
        Assert.Equal(("StoreFurniture", 0.4f), (Shown, MathF.Round(Store.scrollRect.Offset.X / Store.scrollRect.Range.X, 3)));

        // The page stays in view when the window changes.
        Host.ScreenSize = new(height, width);
        Host.Run(0.1f);
        Assert.Equal(("StoreFurniture", 0.4f), (Shown, MathF.Round(Store.scrollRect.Offset.X / Store.scrollRect.Range.X, 3)));
    }

    [Fact]
    public void Without_an_avatar_there_are_no_clothes()
    {
        Roster.usePlayerAvatar = false;
        Open();
        Assert.Equal((5, "Auditions", false), (Store.ChildCount, Shown, Store.tabs[1].button!.Object.Active));
        Store.SwitchToTab(2);
        // One page at a time.
        Store.SwitchToTab(0);
        Host.Run(0.5f);
        Assert.Equal("StoreConsumables", Shown);
    }

    [Fact]
    public void Closing_tells_whoever_waits_once()
    {
        var told = 0;
        Open();
        Store.onClose = () => told++;
        var store = Store;
        store.ClosePopUp();
        store.ClosePopUp();
        Host.Run(0.5f);
        Assert.Equal((1, false), (told, store.IsAlive()));
    }
}
