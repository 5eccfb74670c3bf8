using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game.Tests;

public sealed class ConcertRewardTests : ConcertRun
{
    private int Coins => Game.currencyController!.Coins;

    private int CoinsOf(Action claim)
    {
        var before = Coins;
        claim();
        Host.Run(0.2f);
        return Coins - before;
    }

    [Fact]
    public void The_reward_grows_with_the_line_up_and_with_what_each_idol_earns()
    {
        Venue.maxIdols = 6;
        Venue.BonusReward = Line(CurrencyType.Coins, 7);
        var idols = Play(Venue, "Pia", "Honey", "Wren");
        Save.hasBonus = true;
        var own = idols.Sum(static i => i.GetCoins());
        Assert.Equal(50 + own + 7, CoinsOf(() => Concerts.ConcertFinish(Venue)));
        Assert.Equal((false, false, -1), (Save.availableClaim, Save.hasBonus, Save.currentPersonality));
        Assert.All(idols, static idol => Assert.False(idol.isInConcert));
    }

    [Fact]
    public void With_two_academies_the_player_reads_where_the_idols_live_after_a_concert()
    {
        Play(Venue, "Pia");
        Concerts.ConcertFinish(Venue);
        Assert.Null(Toast.Showing);

        foreach (var academy in (VizevazData[])[Home, Harbour]) Game.vizevazManager!.vizevazSave.AddVizevaz(academy.id);
        (Home.initialRiroLimit, Harbour.initialRiroLimit, Harbour.unlocked, Harbour.TitleKey) = (0, 2, true, "Academy_Harbour");
        Play(Venue, "Honey", "Wren");
        Concerts.ConcertFinish([Venue]);
        Assert.Equal("Now at Harbour Academy: Honey, Wren", Toast.Showing);
    }

    [Fact]
    public void The_pay_stays_in_the_middle_while_the_camera_moves()
    {
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag, Components = { new Camera() } };
        Scenes.Current.Add(camera);
        Play(Venue, "Pia");
        Concerts.ConcertFinish(Venue);
        Host.Run(0.2f);
        camera.Position = new(3, 0, 0);
        Host.Run(0.6f);
        Assert.Equal(3, Scenes.Find<GiveCurrencyBFD>()!.Object.WorldPosition.X, 0.1f);
    }

    [Fact]
    public void The_end_of_a_concert_is_reported_with_its_own_line_up()
    {
        Play(Venue, "Pia", "Honey");
        Concerts.ConcertFinish(Venue);
        var sent = FirebaseManager.FIFOEvents.Single(static waiting => waiting.Name == "Concert_End").Parameters;
        Assert.Equal("Riro_Amount=2 Type=AutoConcert Id=0", string.Join(" ", sent.TakeLast(3).Select(static p => $"{p.Key}={p.Value}")));
    }

    [Fact]
    public void A_concert_without_idols_still_pays_one()
    {
        Venue.concertRewards = [Line(CurrencyType.Coins, 100), Line(CurrencyType.Season, 5)];
        Save.SetClaim(true);
        Assert.Equal(1, CoinsOf(() => Concerts.ConcertFinish(Venue)));
    }

    [Fact]
    public void Of_two_lines_in_one_currency_a_single_claim_pays_the_later_one_and_a_common_claim_both()
    {
        Venue.maxIdols = 1;
        Venue.concertRewards = [Line(CurrencyType.Coins, 30), Line(CurrencyType.Coins, 50)];
        var pia = Play(Venue, "Pia")[0];
        Assert.Equal(50 + pia.GetCoins(), CoinsOf(() => Concerts.ConcertFinish(Venue)));
        Concerts.LoadEvent(Venue, [pia], null);
        Assert.Equal(80 + 2 * pia.GetCoins(), CoinsOf(() => Concerts.ConcertFinish([Venue])));
    }

    [Fact]
    public void The_button_in_the_dock_calls_and_takes_all_that_is_ready()
    {
        var other = new ConcertData { ID = "Pier", concerType = ConcertData.ConcerType.Event, concertRewards = [Line(CurrencyType.Coins, 10)] };
        Concerts.concertDatas.Add(other);
        var used = 0;
        Concerts.OnUseConcert = () => used++;
        var (pia, honey) = (Play(Venue, "Pia")[0], Play(other, "Honey")[0]);
        Host.Run(0.6f);
        var button = Game.mainHudController!.BottomLayoutController.Concert;
        Assert.Equal((ConcertManager.ConcertState.ReadyToClaim, true), (Concerts.ConcertsState, button.alert!.Active));
        Assert.Equal(33 + 10 + pia.GetCoins() + honey.GetCoins(), CoinsOf(() => Host.Click(button.Object)));
        Host.Run(0.6f);
        Assert.Equal((ConcertManager.ConcertState.None, false, 1), (Concerts.ConcertsState, button.alert.Active, used));
    }

    [Fact]
    public void Behind_an_open_popup_the_button_rests()
    {
        Concerts.LoadEvent(Venue, [Own("Pia")], null);
        Host.Run(0.6f);
        Assert.Equal(ConcertManager.ConcertState.Running, Concerts.ConcertsState);
        Game.mainHudController!.OpenInfoPopup();
        Host.Run(0.6f);
        Assert.Equal(ConcertManager.ConcertState.None, Concerts.ConcertsState);
    }
}
