using Encore.Engine;
using Encore.Game.DadaZererazo;
using static Encore.Game.DadaZererazo.GameBalance;

namespace Encore.Game.Tests;

public sealed class StandTests : EconomyRun
{
    private List<StoreController> OpenAllStands()
    {
        StopRequests();
        var stands = Stores.Stores.OfType<StoreController>().ToList();
        foreach (var stand in stands.Where(static stand => !stand.IsUnlocked)) stand.Unlock();
        Host.Run(1);
        return stands;
    }

    [Fact]
    public void The_first_stand_serves_until_its_stock_is_gone_rests_and_serves_again()
    {
        Enter(idols: 3, level: 2);
        var stand = Assert.Single(Stores.OpenStands);
        var served = 0;
        stand.onCompleteFanRequest += _ => served++;
        stand.currentStock = 2;

        Assert.True(Host.RunUntil(() => stand.IsRestocking, 20));
        Assert.Equal(2, served);
        Host.Run(4.9f);
        Assert.Equal((2, 0), (served, stand.currentStock));
        Host.Run(0.2f + stand.WaitTime);
        Assert.Equal(3, served);
    }

    [Fact]
    public void A_service_keeps_the_speed_with_which_it_began()
    {
        Enter(idols: 3, level: 2);
        var ends = new List<double>();
        FirstStand.onCompleteFanRequest += _ => ends.Add(Time.Now);
        Assert.True(Host.RunUntil(() => ends.Count == 1, 20));
        Host.Run(0.5f);
        Stores.AddConcertMultiplier(MultiplierType.Timer, 2);

        Assert.True(Host.RunUntil(() => ends.Count == 3));
        Assert.Equal(2.5, ends[1] - ends[0], 0.05);
        Assert.Equal(1.25, ends[2] - ends[1], 0.05);
    }

    [Fact]
    public void A_tap_opens_the_card_of_a_stand_its_sign_leaves_it_open_and_the_floor_time_or_another_tap_closes_it()
    {
        Enter();
        var closed = 0;
        FirstStand.OnCloseStore += () => closed++;
        Host.Click(FirstStand.iconObj!);
        // A double click is no other tap.
        Host.Click(FirstStand.iconObj!);
        Assert.Same(FirstStand, Stores.CurrentStorePanel);

        Purse.Coins = 7;
        Host.Click(FirstStand.UpgradeButton!.Object);
        Assert.Equal((0, 7), (closed, Purse.Coins));

        Host.Click(PixelOf(0, -1.6f));
        Assert.Null(Stores.CurrentStorePanel);
        Assert.Equal(1, closed);

        Host.Click(FirstStand.iconObj!);
        Host.Run(5.1f);
        Assert.Null(Stores.CurrentStorePanel);

        var second = Stores.Stores.OfType<StoreController>().ElementAt(1);
        second.Unlock();
        foreach (var (tapped, open) in new[] { (FirstStand, FirstStand), (second, second), (second, null) })
        {
            Host.Click(tapped.iconObj!);
            Host.Run(0.5f);
            Assert.Same(open, Stores.CurrentStorePanel);
        }
    }

    [Fact]
    public void Every_part_of_a_stand_opens_its_card_also_while_it_rests()
    {
        Enter("Deck");
        foreach (var stand in OpenAllStands())
        {
            var body = stand.iconObj!;
            var area = body.Get<SpriteRenderer>()!.Bounds;
            DadaZererazo.ZTGameManager.ParticlesManager.PlaceBDF(RestingFeedback.Tag, stand.Above, 1);
            Host.Run(0.5f);
            foreach (var height in new[] { 0.2f, 0.4f, 0.6f, 0.8f, 0.9f })
            {
                Host.Click(body.ToScreen(new(area.Center.X, area.Bottom + height * area.Height)));
                Assert.True(Stores.CurrentStorePanel == stand, $"{stand.Name} at {height}");
                Stores.CloseStores();
                Host.Run(0.5f);
            }
        }
    }

    /// <summary>The two in the middle lie on either side of the border between the two arrangements.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(810, 1000)]
    [InlineData(790, 1000)]
    [InlineData(720, 1280)]
    public void Neither_a_stand_nor_its_card_lies_under_the_hud(int width, int height)
    {
        Host.ScreenSize = new(width, height);
        Enter("Deck");
        SceneObject[] hud = [Scenes.Find<HeartMeter>()!.Body, Hud.AdCoins!.Object, Hud.Shop!.Object, Hud.UpgradesList!.Object, MainButton];
        foreach (var stand in OpenAllStands())
            foreach (var thing in new[] { stand.UpgradeButton!.Object, stand.animatorController!.Object.Find("Plate")! })
                Assert.DoesNotContain(hud, piece => ScreenPoints.AreaOf(piece).Overlaps(ScreenPoints.AreaOf(thing)));
    }

    [Theory]
    [InlineData("Hall", 3, 16, 30, 13137)]
    [InlineData("Park", 3, 20, 200, 59892)]
    [InlineData("Deck", 4, 24, 500, 249019)]
    [InlineData("Dome", 4, 28, 1000, 968104)]
    public void Every_box_of_a_venue_can_be_tapped_and_then_all_stands_and_props_are_there(string id, int stands, int entries, double first, double last)
    {
        Enter(id);
        Assert.Equal((entries, first), (List.UpgradeItems.Count, List.UpgradeItems[0].Price));
        Assert.Equal(last, List.UpgradeItems[^1].Price, last / 1000);
        while (List.Cheapest is not null) List.EnableNextUpgrade();
        Hud.InfoNoteController.HidePopup();

        foreach (var item in List.UpgradeItems.Where(static item => item.Box is not null).OrderBy(static item => item.Box!.Object.Position.Y)) Unpack(item);
        Assert.All(List.UpgradeItems, static item => Assert.Null(item.Box));
        Assert.Equal(stands, Stores.OpenStands.Count());
        Assert.All(Stores.Stores, static store => Assert.True(store.iconObj!.ActiveInHierarchy, store.Name));
        Assert.All(Stores.OpenStands, static stand => Assert.True(Localization.KeyExist("Ware_" + stand.ware) && stand.IconSprite is not null));
    }
}
