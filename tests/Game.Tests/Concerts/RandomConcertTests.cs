using System.Numerics;
using Encore.Engine;
using Encore.Game.Tests.Screens;
using Hall = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests;

/// <summary>
/// Play without a plan on the stages, on a machine whose clock and window do not hold still. Whatever happens there, the way home
/// stays open, and every idol comes back.
/// </summary>
public sealed class RandomConcertTests : GameRun
{
    private const float Frame = 0.05f;

    private static ConcertManager Concerts => ZTGameManager.ConcertManager;

    private static List<RiroData> Idols => ZTGameManager.UserIdolsManager.MyIdols;

    private static bool IsHome => Scenes.Current.Name == AcademyScene.Name && !ZTGameManager.MainHud.Transition.IsTransitioning;

    [Theory]
    [InlineData("Hall", 1, 150)]
    [InlineData("Dome", 2, 150)]
    [InlineData("Garden", 3, 60)]
    [InlineData("Club", 4, 70)]
    public void Playing_on_a_stage_without_a_plan_breaks_nothing_and_keeps_nobody(string id, int seed, float seconds)
    {
        ScreenTable.EnterAcademy(Host);
        var random = new Random(seed);
        Chance.Source = random.NextDouble;
        var player = new AimlessPlayer(Host, random) { Frame = Frame };
        HallTrip.LineUp(6).ForEach(static idol => idol.level = 8);
        foreach (var venue in Concerts.ConcertDatas) venue.SetUnlocked();

        for (var until = Time.RealNow + seconds; Time.RealNow < until;)
        {
            Enter(Shows.Venue(id));
            while (Time.RealNow < until && Concerts.ReturnToShow && !Host.HasQuit)
            {
                Assert.True(Zevra.PopUp?.Top is not (StorePopup or Popup_DoubleRiro), $"{player.Moves}: the academy has opened {Zevra.PopUp?.Top?.Name}");
                Move(player, random);
            }
            if (Host.HasQuit) return;
            FindWayHome(player);

            Host.LocalNow = Host.LocalNow.AddDays(1);
            Concerts.ConcertFinish(Concerts.ConcertDatas.FindAll(static venue => venue.ConcertSave.IsReady));
            player.Do("the fees");
            Assert.DoesNotContain(Concerts.ConcertDatas, static venue => venue.AutoConcertInProgress());
            Assert.DoesNotContain(Idols, static idol => idol.isInConcert || (idol.isAtHome && idol.vizevazID == ""));
        }
    }

    private void Enter(ConcertData venue)
    {
        // The fees may have brought a new level, with its gifts.
        for (var tries = 0; tries < 60 && !ZTGameManager.MainHud.IsFree; tries++)
        {
            Host.Press(Key.Escape);
            Host.Run(1, Frame);
        }
        ZTGameManager.RequestManager.currentRequest.Clear();
        Concerts.RiroOrders = [.. Idols.Take(venue.MaxIdols).Select(static idol => idol.Entry)];
        Concerts.LoadShow(venue);
        Assert.True(Host.RunUntil(static () => Concerts.ReturnToShow, 5));
        Host.Run(0.5f, Frame);
        if (Hall.Instance is not null) (Hall.CurrencyController.Coins, Hall.CurrencyController.Cash) = (20_000, 200);
    }

    /// <summary>Most of what a stage offers is no button, and a player who finds the way out too often sees little of it.</summary>
    private void Move(AimlessPlayer player, Random random)
    {
        var things = Scenes.FindAll<Collider>().FindAll(static collider => collider.Enabled);
        switch (random.Next(20))
        {
            case 0:
                player.Upset();
                break;
            case 1 when Hall.IsAllDataLoaded && !Hall.ConcertManager.IsOver:
                Hall.BonusTimeLoveUI.AddLove(Hall.ConcertManager.LoveRequired / 2, default, "OverUI");
                break;
            case < 6 when CommercialScreen.IsOnAir:
                Host.Run(Commercial.Seconds, frame: 0.25f);
                break;
            case < 9 when things.Count > 0 && Camera.Main is { } view:
                var thing = things[random.Next(things.Count)];
                Host.Click(view.WorldToScreen(new Vector3(thing.Bounds.Center, 0)));
                player.Do(thing.Object.Name);
                break;
            case < 11 when Scenes.FindAll<DadaZererazo.RiroSelectorViewItem>() is { Count: > 0 } cards:
                Host.Click(cards[random.Next(cards.Count)].Object);
                player.Do("a card");
                break;
            case < 17 when Scenes.FindAll<Button>().FindAll(static button => button.IsUsable && button.Object.Name != "Back") is { Count: > 0 } buttons:
                player.Click(buttons[random.Next(buttons.Count)]);
                break;
            case < 17:
                Host.Click(Shows.Nowhere);
                player.Do("a tap");
                break;
            default:
                player.Move();
                break;
        }
    }

    /// <summary>With the back key alone, but for the end of a video and the question before a show is left.</summary>
    private void FindWayHome(AimlessPlayer player)
    {
        for (var tries = 0; tries < 60 && Concerts.ReturnToShow; tries++)
        {
            if (CommercialScreen.Current?.Object.Find("Question/Card/Leave") is { ActiveInHierarchy: true } leave) Host.Click(leave);
            else if (Zevra.PopUp?.Top is Question question) Host.Click(question._acceptButton!.Object);
            else Host.Press(Key.Escape);
            player.Do("the way home");
        }
        Assert.True(Host.RunUntil(static () => IsHome, 12), $"{player.Moves}: still in {Scenes.Current.Name}, under {Zevra.PopUp?.Top?.Name}");
    }
}
