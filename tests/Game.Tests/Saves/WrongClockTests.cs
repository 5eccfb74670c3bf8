using Encore.Engine;
using Hall = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests;

/// <summary>
/// Somebody in the second week plays once with a clock that is a month ahead, and uses up everything that comes back by itself. Once the
/// clock is right nothing is there at once, and nothing takes longer than it always does.
/// </summary>
public sealed class WrongClockTests : IDisposable
{
    private static readonly DateTime Today = new(2025, 6, 10, 10, 13, 45);

    private readonly Computer computer = new();

    public WrongClockTests() =>
        File.Copy(Path.Combine(AppContext.BaseDirectory, "Saves", "second-week.preferences"), Path.Combine(computer.Folder, "preferences"));

    private static ConcertManager Concerts => ZTGameManager.ConcertManager;

    private static StorePopup Store => Scenes.Find<StorePopup>()!;

    private static StoreTab[] Pages => [Store.Get<StoreConsumables>()!, Store.Get<StoreFurniture>()!, Store.dressingStore.Get<StoreDress>()!];

    public void Dispose() => computer.Dispose();

    [Theory]
    [InlineData(true, false), InlineData(false, false), InlineData(false, true)]
    public void Everything_in_the_academy_waits_for_its_own_period(bool restarts, bool hasGoneBackBefore)
    {
        if (hasGoneBackBefore)
        {
            Start(Today.AddDays(-29));
            Start(Today.AddDays(-30));
        }
        var host = Start(Today.AddDays(30));
        UseUp(host);
        OpenStore(host);
        Assert.All(Waits(), static wait => Assert.InRange(wait.Left, TimeSpan.FromTicks(1), wait.Period));
        host.AssertNoErrors();

        if (restarts) host = Start(Today);
        else host.LocalNow = Today;
        // Rooms look for new trash every ten seconds.
        host.Run(10);
        OpenStore(host);
        var waits = Waits();
        Assert.All(waits, static wait => Assert.InRange(wait.Left, TimeSpan.FromTicks(1), wait.Period));
        host.AssertNoErrors();

        // Each start of the game would else put the end off again.
        var end = host.LocalNow;
        host = Start(end.AddSeconds(5));
        OpenStore(host);
        var passed = host.LocalNow - end;
        Assert.All(waits.Zip(Waits()), pair => Assert.InRange(pair.First.Left - pair.Second.Left, passed - TimeSpan.FromSeconds(1), passed + TimeSpan.FromSeconds(1)));
    }

    [Fact]
    public void Half_a_day_later_everything_is_there_even_if_nobody_has_looked_for_it()
    {
        UseUp(Start(Today.AddDays(30)));
        Start(Today);
        var host = Start(Today.AddHours(13));
        Assert.True(MailboxController.Instace!.isReady);
        Assert.True(Scenes.Find<UnlockRoomController>()!.done.Active);
        Assert.True(Scenes.FindAll<RiroFurnitureActivityController>().Single().Timer!.ClaimBtn!.Active);
        Assert.True(Shows.Venue("Green").ConcertSave.IsReady);
        Assert.True(Shows.Venue("Hall") is { ConcertSave.IsReady: true } hall && hall.ConcertAvaliable());
        Assert.All(Scenes.FindAll<RoomTrashController>(), static room => Assert.True(room.trashSpawned > 0));

        OpenStore(host);
        Assert.True(Scenes.Find<AdCoinsStore>()!.adButton.Object.Active);
        Assert.All(Pages, static page => Assert.False(page.itemsData.isAdOnCooldown));

        var gifts = ZTGameManager.DailyRewardManager.DaysClaimed;
        host = Start(Today.AddDays(1));
        Assert.Equal(gifts + 1, ZTGameManager.DailyRewardManager.DaysClaimed);
        host.AssertNoErrors();
    }

    [Fact]
    public void The_halls_shop_waits_for_its_own_periods()
    {
        var host = Start(Today.AddDays(30));
        Concerts.ConcertFinish(Shows.Venue("Hall"));
        var page = OpenHallShop(host);
        for (var i = 0; i < page.timesToClaimAd; i++) page.TapAdButton();
        Check();

        host = Start(Today);
        page = OpenHallShop(host);
        Check();

        void Check()
        {
            Assert.InRange(TimeUtils.TimeUntil(page.ReloadTime), TimeSpan.FromTicks(1), TimeSpan.FromHours(page.hoursToRefresh));
            Assert.InRange(TimeUtils.TimeUntil(page.FreeItemTime), TimeSpan.FromTicks(1), TimeSpan.FromHours(page.hoursCooldownFreeItem));
            var limited = Hall.GachalDatabase.CurrentGachas.FindAll(static audition => audition is { totalUses: > 0, minutesDuration: > 0 });
            Assert.NotEmpty(limited);
            Assert.All(limited, static audition => Assert.InRange(
                TimeUtils.TimeUntil(Hall.GachalDatabase.GachaSave.gachas.Find(entry => entry.ID == audition.id)!.DateReload), TimeSpan.FromTicks(1), TimeSpan.FromMinutes(audition.minutesDuration)));
            host.AssertNoErrors();
        }
    }

    private HeadlessHost Start(DateTime now)
    {
        var host = computer.Start(inAcademy: true, prepare: () => computer.Host.LocalNow = now);
        Zevra.Instance!.adsManager = new Videos { Exist = true };
        host.Run(5);
        // The gift of the day, and what it was.
        Zevra.PopUp!.CloseAll();
        host.Run(1);
        if (ZTGameManager.BFDManager.BFD_Items is { IsPlaying: true } gift) gift.Close();
        host.Run(2);
        return host;
    }

    private static void OpenStore(HeadlessHost host)
    {
        ZTGameManager.MainHud.OpenStoreIAP();
        host.Run(1);
    }

    private static DadaZererazo.IdleRiroStoreTab OpenHallShop(HeadlessHost host)
    {
        HallTrip.Enter(host);
        Zevra.Instance!.adsManager = new Videos { Exist = true };
        host.Click(Hall.MainHudController.Shop!.Object);
        host.Run(1);
        return Scenes.Find<DadaZererazo.IdleRiroStoreTab>()!;
    }

    private static void UseUp(HeadlessHost host)
    {
        // The first audition stands in the place of all others.
        ZTGameManager.GachalDatabaseManager.GiveSecondRiroBase = true;
        OpenStore(host);
        for (var i = 0; i < 3; i++) Scenes.Find<AdCoinsStore>()!.adButton.Click();
        foreach (var page in Pages)
            for (var i = 0; i < page.timesToClaimAd; i++) page.TapAdButton();
        host.Run(1);

        MailboxController.Instace!.SetNextTimer();
        Scenes.Find<UnlockRoomController>()!.StartUnlock();
        foreach (var room in Scenes.FindAll<RoomTrashController>())
            while (room.trashSpawned > 0) room.OnTrashCleaned(default);
        var worker = Scenes.FindAll<RiroFurnitureActivityController>().Single();
        worker.Timer!.ClaimButtonPressed();
        worker.RestCurrentFurniture();

        Concerts.ConcertFinish(Shows.Venue("Hall"));
        var idols = ZTGameManager.UserIdolsManager.MyIdols.FindAll(static idol => !idol.isAtStation);
        Concerts.LoadEvent(Shows.Venue("Green"), [idols[0]], null);
        Concerts.RiroOrders = [idols[1].Entry, idols[2].Entry, null];
        Concerts.Book(Shows.Venue("Hall"));
        host.Run(5);
        Zevra.PopUp!.CloseAll();
        host.Run(1);
    }

    private static List<(string What, TimeSpan Period, TimeSpan Left)> Waits()
    {
        var banners = ZTGameManager.GachalDatabaseManager;
        var worker = Scenes.FindAll<RiroFurnitureActivityController>().Single();
        var (repair, shelf) = (Scenes.Find<UnlockRoomController>()!.RoomData!, Scenes.Find<NStoreController>()!);
        List<(string What, TimeSpan Period, DateTime End)> waits =
        [
            ("The gift of the day", TimeSpan.FromDays(1), ZTGameManager.DailyRewardManager.NextDayReward),
            ("Today's tasks", TimeSpan.FromHours(1), ZTGameManager.ProgressPassManager.NextDailyQuests),
            ("Wishes", TimeSpan.FromMinutes(5), ZTGameManager.RequestManager.NextRequestReload),
            ("Fan mail", TimeSpan.FromSeconds(30), SaveManager.GetPersistentVariable(SaveVariables.NextMailboxUnlock, DateTime.MinValue)),
            ("Work", TimeSpan.FromSeconds(worker.RiroData!.CurrentTime), worker.Timer!.CurrentDuration),
            ("The repair", repair.DateToUnlock - repair.StartDateUnlock, repair.DateToUnlock),
            ("The concert in town", TimeSpan.FromMinutes(Shows.Venue("Green").concertDuration), Shows.Venue("Green").ConcertSave.ConcertDate),
            ("The concert on stage", TimeSpan.FromMinutes(Shows.Venue("Hall").concertDuration), Shows.Venue("Hall").ConcertSave.ConcertDate),
            ("The stage's rest", TimeSpan.FromSeconds(Shows.Venue("Hall").Couldowns[0]), Shows.Venue("Hall").ConcertSave.CooldownDate),
            ("Coins for videos", TimeSpan.FromHours(12), Scenes.Find<AdCoinsStore>()!.LastTime),
            ("Bargains", TimeSpan.FromSeconds(shelf.store.RestockTimeInSeconds), shelf.ReloadTime),
            ("The deal of the week", TimeSpan.FromDays(7), StoreUI.NextDealTime),
            .. Pages.Select(static page => ($"Products of {page}", TimeSpan.FromHours(page.hoursToRefresh), page.ReloadTime)),
            .. Pages.Select(static page => ($"The gift of {page}", TimeSpan.FromHours(page.hoursCooldownFreeItem), page.FreeItemTime)),
            .. banners.GachaSave.gachas.Select(entry => (entry.ID, TimeSpan.FromMinutes(banners.getGachaById(entry.ID)!.durationInMinutes), entry.DateReload))
                .Where(static banner => banner.Item2 > TimeSpan.Zero),
            .. banners.GachaPremiumSave.gachas.Select(static entry => (entry.ID, TimeSpan.FromHours(2), entry.DateReload)),
            .. Scenes.FindAll<RoomTrashController>().Select(static room => ("Trash", TimeSpan.FromHours(1), room.Room!.LayoutConfig.TrashDate)),
        ];
        return waits.ConvertAll(static wait => (wait.What, wait.Period, TimeUtils.TimeUntil(wait.End)));
    }
}
