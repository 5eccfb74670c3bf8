using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>From the button in the dock through a concert and back, as a player goes.</summary>
public sealed class ConcertTripTests : GameRun
{
    public ConcertTripTests()
    {
        Scenes.Load("main");
        Arrive();
        OpenList();
    }

    private static MainHudController Hud => ZTGameManager.MainHud;

    private static int Coins => ZTGameManager.CurrencyController.Coins;

    private void Arrive() => Assert.True(Host.RunUntil(static () => ZTGameManager.Instance is not null && ZTGameManager.UserIdolsManager.MyIdols.Count == 2 && !Hud.Transition.IsTransitioning, 12));

    private void OpenList()
    {
        ZTGameManager.RequestManager.currentRequest.Clear();
        Press(Hud.BottomLayoutController.Concert.Object);
    }

    private void Press(SceneObject button)
    {
        Host.Click(button);
        Host.Run(0.8f);
    }

    [Fact]
    public void A_concert_in_town_is_planned_celebrated_and_paid()
    {
        var card = Scenes.FindAll<ConcertUIItem>()[0];
        Press(card.startButton.Object);
        var popup = Scenes.Find<EventPopup>()!;
        foreach (var idol in popup.LineUpIdols) Press(idol.Object);
        Host.Click(popup.AcceptButton!.Object);
        Host.Click(popup.AcceptButton.Object);
        Assert.Equal(2, card.Venue.ConcertSave.IdolsInConcert.Count);
        Host.Run(8);
        Assert.True(card.inProgressPanel.Active);
        Assert.False(card.startButton.Interactable);
        Assert.True(Scenes.FindAll<ConcertUIItem>()[1].notConcertAvailable.Active);

        Host.LocalNow = Host.LocalNow.AddMinutes(3);
        Host.Run(0.3f);
        Assert.True(card.claimPanel.Active);
        var expected = Coins + int.Parse(card.coinsReward.Text, SaveCulture.Instance);
        Press(card.claimButton.Object);
        Assert.Equal(expected, Coins);
        Host.Run(1);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
        Assert.True(Hud.canvasGroup!.Interactable);
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_stage_is_visited_left_and_paid_when_its_time_is_over()
    {
        Press(Scenes.Find<Concert_Popup2>()!.stageButton.Object);
        Host.Run(1);
        Press(Scenes.Find<Concert_Popup>()!.AcceptButton!.Object);
        Assert.True(Host.RunUntil(static () => DadaZererazo.ZTGameManager.IsAllDataLoaded, 4));
        Host.Run(1.5f);
        var venue = ZTGameManager.ConcertManager.CurrentConcert!;
        Assert.Equal(2, Scenes.FindAll<DadaZererazo.RiroConcertSlot>().Count(static place => place.IsInUse));
        Assert.Equal((true, false), (venue.ConcertSave.availableClaim, venue.ConcertSave.IsReady));

        // Once is enough, and asks nothing.
        Host.Press(Key.Escape);
        Host.Run(0.3f);
        Host.Press(Key.Escape);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
        Assert.True(Host.RunUntil(static () => Scenes.Current.Name == "main", 4));
        Assert.True(Host.RunUntil(static () => Hud.PopUpInfo.isEnabled, 8));
        Assert.Equal((false, 1f), (ConcertManager.isOnConcert, Hud.canvasGroup!.Alpha));
        Assert.True(venue.ConcertSave.availableClaim);

        var before = Coins;
        Host.LocalNow = Host.LocalNow.AddMinutes(6);
        Host.Run(1);
        Press(Hud.BottomLayoutController.Concert.Object);
        Assert.True(Coins > before + 60);
        Assert.DoesNotContain(ZTGameManager.UserIdolsManager.MyIdols, static idol => idol.isInConcert);
        Host.AssertNoErrors();
    }
}
