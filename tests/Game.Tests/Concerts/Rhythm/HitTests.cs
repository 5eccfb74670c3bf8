using Encore.Engine;
using static Encore.Game.NoteFinger;

namespace Encore.Game.Tests;

/// <summary>Single notes before a hit zone with the usual thresholds.</summary>
public sealed class HitTests : RhythmRun
{
    private readonly TapHit zone;

    public HitTests()
    {
        zone = Scenes.Find<TapHit>()!;
        (zone.radius, zone.backThreshold, zone.perfectThreshold) = (0.5f, 0.5f, 0.25f);
    }

    private Note Put(NoteFinger finger, float x, int hold = 0)
    {
        var note = Note.Declare(finger, hold, new(x, Track.Lane));
        Scenes.Current.Add(note);
        return note.Get<Note>()!;
    }

    private string Outcome(Action taps)
    {
        var (perfect, good, misses) = (Manager.PerfectCount, Manager.GoodCount, 0);
        Manager.onMissHit += Count;
        taps();
        Host.Run(0.1f);
        Manager.onMissHit -= Count;
        return misses > 0 ? "miss" : Manager.PerfectCount > perfect ? "perfect" : Manager.GoodCount > good ? "good" : "nothing";

        void Count() => misses++;
    }

    [Theory]
    [InlineData(right, 0.2f, right, "perfect")]
    [InlineData(right, 0.3f, right, "good")]
    [InlineData(left, -0.45f, left, "good")]
    [InlineData(left, -0.6f, left, "miss")]
    [InlineData(left, 0, right, "miss")]
    [InlineData(right, 0, combined, "miss")]
    [InlineData(combined, 0, combined, "perfect")]
    [InlineData(combined, 0, left, "nothing")]
    [InlineData(left, 2, left, "nothing")]
    public void A_tap_is_judged_by_distance_and_finger(NoteFinger note, float x, NoteFinger tap, string outcome)
    {
        Put(note, x);
        Assert.Equal(outcome, Outcome(() =>
        {
            if (tap != right) zone.OnLeftDown();
            if (tap != left) zone.OnRightDown();
        }));
    }

    [Theory]
    [InlineData(left, Key.Z, Key.Z), InlineData(right, Key.M, Key.M), InlineData(combined, Key.Z, Key.M)]
    public void Keys_that_go_down_and_up_within_a_frame_hit(NoteFinger note, Key one, Key other)
    {
        Put(note, 0);
        Assert.Equal("perfect", Outcome(() =>
        {
            foreach (var key in (Key[])[one, other]) Host.HoldKey(key);
            foreach (var key in (Key[])[one, other]) Host.ReleaseKey(key);
            Host.Step(0.03f);
            Host.Step(0.03f);
        }));
    }

    [Fact]
    public void A_key_is_judged_in_the_frame_in_which_it_goes_down()
    {
        Put(left, 0);
        Host.HoldKey(Key.Z);
        Host.Step(0.03f);
        Assert.Equal(1, Manager.PerfectCount);
    }

    [Fact]
    public void Of_two_notes_the_one_further_along_is_hit()
    {
        var (late, early) = (Put(left, -0.4f), Put(left, 0.3f));
        Outcome(zone.OnLeftDown);
        Assert.Equal((false, true), (late.Object.Active, early.Object.Active));
    }

    [Theory]
    [InlineData(0.2f, 2, 3)]
    [InlineData(1, 1, 0)]
    [InlineData(-0.7f, 1, 0)]
    public void A_held_note_is_let_go_at_its_tail(float tail, int hits, int combo)
    {
        var note = Put(right, 0, hold: 2);
        Outcome(zone.OnRightDown);
        note.Object.Position = new(tail - 4, Track.Lane, 0);
        Outcome(tail < -0.5f ? static () => { } : zone.OnRightUp);
        Assert.Equal((hits, combo), (Manager.HitCount, Manager.ComboCount));
    }

    [Fact]
    public void A_held_note_that_is_given_up_for_a_wrong_tap_fades()
    {
        var held = Put(right, 0, hold: 2);
        Outcome(zone.OnRightDown);
        Put(left, 0);
        Assert.Equal("miss", Outcome(zone.OnLeftDown));
        Host.Run(0.4f);
        Assert.False(held.Object.Active);
    }

    [Theory]
    [InlineData(0), InlineData(2)]
    public void A_note_that_is_held_when_its_song_is_begun_again_counts_no_more(float tail)
    {
        var held = Put(right, 0, hold: 2);
        Outcome(zone.OnRightDown);
        held.Object.Position = new(tail - 4, Track.Lane, 0);
        held.Object.Remove();
        Host.Step();
        Assert.Equal("nothing", Outcome(zone.OnRightUp));
        Assert.False(zone.holdParticleSystem.IsPlaying);
        Host.AssertNoErrors();
    }

    [Fact]
    public void What_passes_the_zone_is_missed_once()
    {
        var note = Put(left, -1.6f);
        Manager.InvokePerfectHit();
        Assert.Equal("miss", Outcome(static () => { }));
        Assert.Equal((0, false), (Manager.ComboCount, note.Object.Active));
    }

    [Fact]
    public void The_mouse_plays_with_its_two_buttons_and_fingers_on_their_halves()
    {
        Zevra.PopUp!.CloseAll();
        Host.Run(0.5f);
        Put(left, 0);
        Assert.Equal("perfect", Outcome(() => Host.Click(new System.Numerics.Vector2(1200, 700))));
        Put(right, 0);
        Assert.Equal("perfect", Outcome(() => Host.Press(Key.MouseRight)));
        Put(right, 0);
        Assert.Equal("perfect", Outcome(() => Host.PressTouch(1, new(1200, 700))));
    }
}
