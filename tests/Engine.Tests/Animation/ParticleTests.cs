using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class ParticleTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } });

    public void Dispose() => host.Dispose();

    private static ParticleEmitter Add(ParticleStyle style)
    {
        var emitter = new ParticleEmitter { Style = style };
        Scenes.Current.Add(new SceneObject("Emitter") { Position = new Vector3(10, 0, 0), Components = { emitter } });
        return emitter;
    }

    [Fact]
    public void An_effect_gives_off_its_particles_and_ends()
    {
        var emitter = Add(new ParticleStyle { Pictures = ["dot"], Rate = 10, Duration = 1, Bursts = [(0, 5), (0.45f, 3)], Life = 0.35f });
        host.Run(0.1f, 0.1f);
        Assert.Equal(6, emitter.Count);
        host.Run(0.9f, 0.1f);
        Assert.InRange(emitter.Count, 3, 4);
        Assert.False(emitter.IsEmitting);
        host.Run(0.5f, 0.1f);
        Assert.False(emitter.IsPlaying);
    }

    [Fact]
    public void A_looping_effect_goes_on_until_it_is_stopped()
    {
        var emitter = Add(new ParticleStyle { Pictures = ["dot"], Bursts = [(0, 1)], Duration = 0.5f, Loop = true, Life = 0.3f });
        host.Run(3.15f, 0.05f);
        Assert.Equal(1, emitter.Count);
        emitter.Pause();
        host.Run(1, 0.05f);
        Assert.Equal(1, emitter.Count);
        emitter.Resume();
        emitter.Stop();
        host.Run(1, 0.05f);
        Assert.False(emitter.IsPlaying);
    }

    [Theory]
    [InlineData(true, -20)]
    [InlineData(false, 0)]
    public void Only_particles_in_the_world_stay_behind(bool inWorld, float expectedX)
    {
        var emitter = Add(new ParticleStyle { Pictures = ["dot"], Bursts = [(0, 1)], Life = 5, Speed = 0, InWorld = inWorld });
        host.Step();
        emitter.Object.Position = new Vector3(30, 0, 0);
        host.Step();
        Assert.Equal(expectedX, emitter.Bounds.Center.X, 3);
    }
}
