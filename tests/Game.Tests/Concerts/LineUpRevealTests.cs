using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class LineUpRevealTests : ConcertRun
{
    private readonly BFD_Concert reveal;
    private int ended;

    public LineUpRevealTests()
    {
        Scenes.Current.Add(ConcertReveal.Declare());
        reveal = Game.BFDmanager!.BFD_Concert!;
        (reveal.enterDuration, reveal.riroInterval, reveal.exitDelay) = (1, 0.25f, 1);
        reveal.OpenBFD([Own("Pia"), Own("Honey"), Own("Wren")], () => ended++);
        Host.Step();
    }

    private int Lit => reveal.Idols.Count(static idol => idol.light.Active);

    [Fact]
    public void Idols_light_up_one_by_one_before_the_reveal_leaves()
    {
        Host.Run(0.98f);
        Assert.Equal(0, Lit);
        Host.Run(0.1f);
        Assert.Equal(1, Lit);
        Host.Run(0.5f);
        Assert.Equal(3, Lit);
        Assert.Equal((true, 0), (reveal.IsPlaying, ended));
        Assert.True(Host.RunUntil(() => ended == 1, 2));
        Assert.Equal((false, false), (reveal.IsPlaying, reveal.container.Active));
    }

    [Theory]
    [InlineData(0.05f, "BFD_PopupOpenPt1")]
    [InlineData(0.2f, "BFD_ConcertPanel1Van")]
    [InlineData(0.75f, "BFD_ConcertPanel2JacketShine")]
    [InlineData(1.3f, "BFD_ConcertPanel3GlassesShine")]
    [InlineData(2, "BFD_PopupOpenPt2")]
    public void The_way_to_the_concert_is_heard(float second, string sound)
    {
        Host.Run(second);
        Assert.NotNull(Zevra.AudioManager!.GetAudioSourceOfAudioPlayingByName(sound));
    }

    [Fact]
    public void A_player_in_a_hurry_ends_it_once()
    {
        reveal.OpenBFD([Own("Rocco")], () => ended += 10);
        Host.Run(1.2f);
        reveal.ShowSkip();
        Host.Run(0.4f);
        Host.Click(reveal.ButtonSkip);
        Assert.Equal((1, false), (ended, reveal.IsPlaying));
        reveal.Skip();
        Host.Run(4);
        Assert.Equal(1, ended);
    }
}
