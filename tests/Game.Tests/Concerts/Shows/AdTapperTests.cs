using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The clocks beside an idol who works.</summary>
public sealed class AdTapperTests : ShowRun
{
    private readonly InteractionTimer timer;

    public AdTapperTests()
    {
        Assert.True(Scenes.Find<RiroInteractionController>()!.OptionsController!.GoToStation(StationType.Work));
        Assert.True(Host.RunUntil(static () => Scenes.Find<InteractionTimer>() is { IsOnTimer: true }));
        timer = Scenes.Find<InteractionTimer>()!;
        timer.currentDuration = NTimeManager.CurrentTime.AddHours(1);
        Host.Run(1);
    }

    private static AdTappersManager Clocks => ZTGameManager.AdTappersManager;

    [Theory]
    [InlineData(100, 10), InlineData(25, 2), InlineData(3, 1)]
    public void Clocks_come_by_themselves_and_one_takes_a_tenth_off(int left, int cut)
    {
        Host.LocalNow += TimeSpan.FromSeconds(40);
        Host.Run(1.2f);
        Assert.InRange(Shows.Balloons.Count, 1, 3);
        var clock = Shows.Balloons[^1];
        var end = timer.currentDuration = NTimeManager.CurrentTime.AddSeconds(left + 0.5);

        // A press pops it, and what follows moves nothing.
        var (view, from) = (Camera.Main!.Object.WorldPosition, clock.Object.ToScreen());
        Host.Drag(from, from + new System.Numerics.Vector2(200, 0));
        Assert.Equal((cut, false, 0), ((int)(end - timer.currentDuration).TotalSeconds, clock.isTappable, Clocks.Combo));
        Assert.Equal(view.X, Camera.Main.Object.WorldPosition.X, 0.05f);
    }

    [Fact]
    public void The_first_clocks_in_sight_are_explained_once()
    {
        var note = ZTGameManager.MainHud.PopUpInfo;
        Zevra.PopUp!.CloseAll();
        // Whoever comes back to the window finds the stay as her record has it.
        timer.SpeedUp(1);
        Host.Run(1);
        for (var burst = 0; burst <= 2; burst++)
        {
            // Nobody is there for the very first.
            Host.Focused = burst > 0;
            Host.LocalNow += TimeSpan.FromSeconds(40);
            Host.Run(1);
            Assert.Equal(burst == 1, note.isEnabled && note.tmpro!.Text == "@Station_PopClocks");
            note.HidePopup();
            Host.Run(1);
        }
    }

    [Fact]
    public void They_keep_coming_while_the_offer_lasts_and_go_before_a_trip()
    {
        var offer = new AdAccelerateTime { isOnTappers = true };
        Clocks.SetAdAccelerateTime(offer);
        timer.SpitTimers = false;
        Clocks.StartSpawning();
        Clocks.StartSpawning();
        Host.Run(3.9f);
        Assert.InRange(Shows.Balloons.Count, 2, 3);
        offer.isOnTappers = false;
        Host.Run(9);
        Assert.Empty(Shows.Balloons);

        offer.isOnTappers = true;
        Clocks.StartSpawning();
        Host.Run(0.5f);
        Concerts.SetSelectedIndex(Garden);
        Concerts.Travel();
        Host.WaitForStage();
        Host.Run(5);
        Assert.Empty(Scenes.FindAll<AdConcertTapper>());
        Host.AssertNoErrors();
    }
}
