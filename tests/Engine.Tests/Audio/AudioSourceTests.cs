namespace Encore.Engine.Tests;

public sealed class AudioSourceTests : IDisposable
{
    private const int Rate = 44_100;

    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } });
    private readonly AudioGroup music = new("MUSIC");
    private readonly AudioSource source;
    private readonly SceneObject speaker;

    public AudioSourceTests()
    {
        source = new AudioSource { Clip = Tone(1), Output = music };
        speaker = Scenes.Current.Add(new SceneObject("Speaker") { Components = { source } });
    }

    public void Dispose() => host.Dispose();

    /// <summary>A sine wave of 441 Hz: whole periods, so that its end fits its beginning.</summary>
    private static AudioClip Tone(float seconds)
    {
        var samples = new float[(int)(seconds * Rate) * 2];
        for (var i = 0; i < samples.Length; i++) samples[i] = 0.5f * MathF.Sin(i / 2 * MathF.Tau / 100);
        return new AudioClip("Tone", Rate, samples.Length / 2, () => SoundData.From(samples));
    }

    private const float ToneLevel = 0.3535f;
    private const float ToneStep = 0.032f;

    [Fact]
    public void A_clip_plays_once_and_a_loop_goes_on_without_a_gap()
    {
        var heard = host.Record();
        source.Play();
        host.Run(1.5f);
        Assert.False(source.IsPlaying);
        Assert.Equal(ToneLevel, heard.Level(0.1f, 0.9f), 0.001f);
        Assert.Equal(0, heard.Level(1.02f, 1.5f));

        source.Loop = true;
        source.Play();
        host.Run(3);
        Assert.True(source.IsPlaying);
        Assert.Equal(ToneLevel, heard.Level(1.52f, 4.5f), 0.001f);
        Assert.InRange(heard.LargestStep(1.52f, 4.5f), 0, ToneStep);
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("pause")]
    [InlineData("seek")]
    [InlineData("volume")]
    [InlineData("group")]
    [InlineData("hide")]
    public void No_change_clicks(string change)
    {
        var heard = host.Record();
        source.Loop = true;
        source.Play();
        host.Run(0.5f);
        switch (change)
        {
            case "stop": source.Stop(); break;
            case "pause": source.Pause(); break;
            case "seek": source.PlaySample = 12_345; break;
            case "volume": source.Volume = 0; break;
            case "group": music.Decibels = AudioGroup.Silence; break;
            case "hide": speaker.Active = false; break;
        }
        host.Run(0.5f);
        Assert.InRange(heard.LargestStep(0, 1), 0, 2 * ToneStep);
        Assert.Equal(change == "seek" ? ToneLevel : 0, heard.Level(0.6f, 1), 0.001f);
    }

    [Fact]
    public void Groups_are_set_in_decibels()
    {
        var heard = host.Record();
        source.Loop = true;
        source.Play();
        music.Decibels = -20;
        host.Run(1);
        Assert.Equal(ToneLevel / 10, heard.Level(0.1f, 1), 0.0005f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_playhead_follows_pitch_pauses_and_seeking_also_when_nobody_listens(bool isHeard)
    {
        if (isHeard) host.Record();
        source.PlayTime = 0.2f;
        source.Play();
        host.Run(0.3f, 0.1f);
        Assert.Equal(0.5f, source.PlayTime, 0.001f);

        source.Pitch = -2;
        host.Run(0.1f, 0.1f);
        Assert.Equal(0.3f, source.PlayTime, 0.001f);

        source.Pause();
        host.Run(0.1f, 0.1f);
        var held = source.PlaySample;
        host.Run(1);
        Assert.Equal(held, source.PlaySample);
        Assert.False(source.IsPlaying);

        source.Play();
        host.Run(1);
        Assert.False(source.IsPlaying);
        Assert.Equal(0, source.PlaySample);
    }

    [Fact]
    public void A_positional_sound_fades_with_the_distance_and_moves_to_its_side()
    {
        Scenes.Current.Add(new SceneObject("Ear") { Position = new(0, 0, -10), Components = { new AudioListener() } });
        var heard = host.Record();
        source.SpatialBlend = 1;
        source.MinDistance = 2;
        source.Loop = true;
        source.Play();
        host.Run(0.5f);
        speaker.Position = new(8, 0, 0);
        host.Run(0.5f);

        Assert.Equal(ToneLevel, heard.Level(0.1f, 0.5f), 0.001f);
        var late = heard.Samples[(int)(0.8f * Rate * 2)..];
        float left = 0, right = 0;
        for (var i = 0; i + 1 < late.Length; i += 2) (left, right) = (Math.Max(left, late[i]), Math.Max(right, late[i + 1]));
        Assert.Equal(0.125f, right, 0.002f);
        Assert.InRange(left, 0.01f, right - 0.02f);
    }

    [Fact]
    public void Many_loud_sounds_are_turned_down_together_instead_of_cut_off()
    {
        var heard = host.Record();
        for (var i = 0; i < 100; i++) source.PlayOneShot(Tone(1));
        host.Run(0.9f);
        // A sine wave at the full range; one that is cut off comes near 1.
        Assert.InRange(heard.Level(0.1f, 0.9f), 0.6f, 0.71f);
    }
}
