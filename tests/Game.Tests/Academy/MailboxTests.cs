using System.Numerics;
using Encore.Engine;
using Encore.Game.Tests.World;

namespace Encore.Game.Tests;

public sealed class MailboxTests : WorldRun
{
    private readonly BFD_Mailbox reveal;

    public MailboxTests()
    {
        AddToScene(new TimersManager());
        var screen = MailboxReveal.Declare();
        reveal = screen.Get<BFD_Mailbox>()!;
        Scenes.Current.Add(screen);
    }

    private MailboxController Enter()
    {
        var box = Assets.Load<Template>("Academies/campus/Mailbox").Instantiate<MailboxController>();
        CameraController.Locked = true;
        CameraController.Position = box.Object.WorldPosition with { Z = -10 };
        Host.Run(0.1f);
        return box;
    }

    private static string Look(MailboxController box) => box.animator.Current.Name;

    private static DateTime Next => SaveManager.GetPersistentVariable("Dates", "NextMailboxUnlock", DateTime.MinValue);

    [Fact]
    public void A_full_box_pays_once_and_fills_again()
    {
        var box = Enter();
        Assert.Equal(("Ready", true), (Look(box), box.isReady));
        Host.Click(box.Object);
        Assert.Equal(100, Game.currencyController!.Coins);
        Host.Run(1.7f);
        Assert.InRange(Game.currencyController.Coins, 130, 159);
        Assert.InRange(Game.currencyController.Cash, 11, 12);
        Assert.Equal(("Non", " 0:29 <sprite name=Coin>"), (Look(box), box.displayTimer.Text));

        // A tap ends the reveal, but not before there was something to see.
        Host.Click(new Vector2(50, 50));
        Host.Run(0.6f);
        Assert.True(reveal.Object.Active);
        Host.Click(new Vector2(50, 50));
        Host.Run(0.6f);
        Assert.False(reveal.Object.Active);

        Host.Click(box.Object);
        Assert.False(reveal.Object.Active);
        Host.Run(29);
        Assert.Equal(("Ready", true), (Look(box), box.isReady));
        Host.AssertNoErrors();
    }

    [Fact]
    public void What_the_letters_brought_stays_as_long_as_the_box_and_outlives_a_tap()
    {
        Host.Click(Enter().Object);
        Host.Run(2.3f);
        Host.Click(new Vector2(50, 50));
        Host.Run(0.2f);
        Assert.Equal([1f, 1f], Sums());

        Scenes.Find<MailboxController>()!.OpenMailbox();
        Host.Run(2.6f);
        Assert.Equal([1f, 1f], Sums());
        Host.Run(0.9f);
        Assert.Equal((false, 0), (reveal.Object.Active, Sums().Count()));

        static IEnumerable<float> Sums() => Scenes.FindAll<GiveCurrencyBFD>().Select(static sum => sum.Face.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void It_stays_closed_longer_with_every_opening_of_a_day()
    {
        var box = Enter();
        Assert.Equal([30, 60, 120, 5 * 60, 15 * 60, 60 * 60, 180 * 60, 180 * 60], Enumerable.Range(0, 8).Select(_ => Close()));
        Host.LocalNow = Host.LocalNow.AddHours(5);
        Assert.Equal(180 * 60, Close());
        Host.LocalNow = Host.LocalNow.AddHours(6);
        Assert.Equal(5 * 60, Close());

        int Close()
        {
            box.SetNextTimer();
            return (int)Math.Round((Next - NTimeManager.CurrentTime).TotalSeconds);
        }
    }

    [Fact]
    public void An_unknown_last_opening_was_long_ago()
    {
        SaveManager.SetPersistentVariable("User", "MailboxesOpenedTotal", 50);
        SaveManager.SetPersistentVariable("User", "MailboxesOpenedToday", 3);
        Enter().SetNextTimer();
        Assert.Equal(5, (Next - NTimeManager.CurrentTime).TotalMinutes, 0.1);
    }

    [Fact]
    public void A_second_opening_during_the_first_pays_too()
    {
        var paid = new List<string>();
        reveal.Play(() => paid.Add("first"));
        Host.Run(2);
        reveal.Play(() => paid.Add("second"));
        Host.Run(2);
        Assert.Equal(["first", "second"], paid);
    }

    [Fact]
    public void A_video_brings_the_most_there_is()
    {
        var box = Enter();
        (box.useAd, box.useTimer) = (true, false);
        box.WatchAd(new PlacementReward("", "", 0), false);
        Assert.Equal(100, Game.currencyController!.Coins);
        SaveManager.SetPersistentVariable("User", "Fame", 99);
        box.SetupMailbox(true);
        Assert.Contains("+200", box.displayTimer.Text);
        box.OnBFDPayout();
        Assert.Equal((300, 11, true), (Game.currencyController.Coins, Game.currencyController.Cash, box.isReady));
    }

    [Fact]
    public void Letters_wait_for_the_last_lesson_and_for_the_decorator()
    {
        TutorialManager.Reset(TutorialKeys.End);
        var box = Enter();
        Assert.Equal(("Off", false), (Look(box), box.displayTimer.Object.Active));
        TutorialManager.ForceFinish(TutorialKeys.End);
        box.CheckForTutorial();
        Host.Step();
        Assert.Equal("Ready", Look(box));

        Game.decorationManager!.EnterDecorationMode();
        Host.Step();
        Assert.Equal("Off", Look(box));
        Host.Click(box.Object);
        Assert.False(reveal.Object.Active);
        Game.decorationManager.ExitDecorationMode();
        Host.Step();
        Assert.Equal("Ready", Look(box));
    }

    [Fact]
    public void The_clock_of_a_closed_box_makes_way_for_the_decorator()
    {
        var box = Enter();
        box.SetupMailbox(false);
        Game.decorationManager!.EnterDecorationMode();
        Host.Step();
        Assert.False(box.displayTimer.Object.ActiveInHierarchy);
        Game.decorationManager.ExitDecorationMode();
        Host.Step();
        Assert.Equal(("Non", true), (Look(box), box.displayTimer.Object.ActiveInHierarchy));
    }

    [Theory]
    [InlineData(3601, " 1H:00M ")]
    [InlineData(3600, " 60:00 ")]
    [InlineData(245, " 4:05 ")]
    public void Remaining_times_are_short(int seconds, string expected) =>
        Assert.StartsWith(expected, MailboxController.TimeText(TimeSpan.FromSeconds(seconds)));
}
