using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A mirror with lamps around it. Whoever stands in it hops for joy over every change.</summary>
public sealed class DressingMirror : Component
{
    private const string Hop = "Hop", Greeting = "Riro_Wave", Waiting = "Riro_Idle";

    /// <summary>Pixels of the mirror's picture from its middle down to the floor, and those of a world unit.</summary>
    private const float Floor = 158, Unit = 204;

    private readonly ParticleEmitter sparkles = new() { Style = Effects.Sparkles };

    /// <param name="models">Figures to stand in the mirror, one at a time.</param>
    public static SceneObject Declare(params ReadOnlySpan<SceneObject> models)
    {
        var mirror = new DressingMirror();
        foreach (var model in models)
        {
            model.Scale = new Vector2(Unit);
            model.Position = new Vector3(0, -Floor, 0);
        }
        return Kit.Frame("mirror",
            new SceneObject("Spot") { Layout = Place.Center(0, 0), Components = { new Animator { Controller = Hopping } } }.With(models),
            new SceneObject("Sparkles") { Layout = Place.Center(0, 0), Scale = new Vector2(Unit), Components = { mirror.sparkles } }).With(mirror);
    }

    public void Cheer()
    {
        Object.Find("Spot")!.Get<Animator>()!.Play(Hop);
        sparkles.Play();
    }

    /// <summary>Waves once.</summary>
    public void Greet(DressCharacter model)
    {
        var movement = model.Get<Animator>()!;
        movement.Play(Greeting);
        CancelDelayed();
        Delay(() => movement.Play(Waiting), FigureClips.Find(Greeting).Length);
    }

    private static AnimatorController Hopping { get; } = new()
    {
        new AnimatorState("Still"),
        new AnimatorState(Hop, new AnimationClip { { "", Channel.Y, new AnimationCurve((0, 0, Easing.OutQuad), (0.12f, 20, Easing.InQuad), (0.26f, 0)) } }) { Next = "Still" },
    };
}
