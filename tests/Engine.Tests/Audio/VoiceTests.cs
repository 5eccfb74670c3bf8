namespace Encore.Engine.Tests;

public sealed class VoiceTests
{
    private const int Frame = Mixer.Rate / 60;

    /// <summary>Mixed samples that a loudspeaker still holds: 50 ms.</summary>
    private const int Waiting = 3 * Frame;

    private static Voice StartAt(int second) =>
        new(new AudioClip("Song", Mixer.Rate, 10 * Mixer.Rate, static () => throw new InvalidOperationException()), second * Mixer.Rate);

    [Fact]
    public void A_sound_is_heard_from_its_start_when_the_loudspeaker_gets_to_it()
    {
        var voice = StartAt(2);
        for (var frame = 1; frame < 10; frame++)
        {
            voice.Advance(Frame);
            voice.Observe(Waiting);
            Assert.Equal(2 * Mixer.Rate + Math.Max(0, frame - 3) * Frame, voice.Playhead);
        }
    }

    [Fact]
    public void A_sound_that_was_wound_back_passes_its_start_without_a_leap()
    {
        var voice = StartAt(5);
        voice.Pitch = -2;
        voice.Advance(10 * Frame);
        voice.Pitch = 1;
        voice.Advance(Waiting);
        voice.Observe(Waiting);
        for (var frame = 0; frame < 40; frame++)
        {
            var last = voice.Playhead;
            voice.Advance(Frame);
            voice.Observe(Waiting);
            Assert.Equal(Frame, voice.Playhead - last);
        }
    }
}
