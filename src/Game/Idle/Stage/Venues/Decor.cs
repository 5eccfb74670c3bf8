using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How the decorations of a venue move: each pops up when it is shown, and then has a life of its own.</summary>
internal static class Decor
{
    private const string Body = "Body";

    public static SceneObject Declare(HallPiece piece)
    {
        var body = (piece with { At = [0, 0] }).Declare().Named(Body);
        var motion = piece.Picture switch
        {
            "decor_balloons" => Swaying,
            "decor_banner" or "decor_flowers" => Nodding,
            "decor_lights" => Twinkling,
            "decor_spark_fountain" => Sparking,
            _ => Beating,
        };
        switch (piece.Picture)
        {
            case "decor_spark_fountain":
                body.With(new HallPiece("decor_spark_jet", [0, 0.23f]).Declare().Named("Jet"));
                break;
            case "decor_bubble_machine":
                body.With(Emitter(Bubbles, new(0, 1.3f)));
                break;
            case "decor_fog_machine":
                body.With(Emitter(Fog, new(-0.9f, 0)));
                break;
            case "hall_showpiece" or "park_showpiece" or "deck_showpiece" or "dome_showpiece":
                body.With(Emitter(Effects.Glitter, body.Get<SpriteRenderer>()!.Bounds.Center, 2));
                break;
        }
        return new SceneObject(piece.Picture) { Position = new(piece.Place, 0), Components = { new Animator { Controller = motion } }, Children = { body } };
    }

    /// <summary>The many in front of the hall, who hop while there is music.</summary>
    public static SceneObject Crowd(HallPiece piece)
    {
        var crowd = piece.Declare().With(new Hopping());
        crowd.Get<SpriteRenderer>()!.SortingLayer = "Fore";
        return crowd;
    }

    private static AnimatorController Swaying { get; } = Life(Body, Channel.Angle, -3, 3, 3.4f);
    private static AnimatorController Nodding { get; } = Life(Body, Channel.Angle, -0.8f, 0.8f, 4.2f);
    private static AnimatorController Twinkling { get; } = Life(Body, Channel.Alpha, 1, 0.75f, 1.4f);
    private static AnimatorController Sparking { get; } = Life(Body + "/Jet", Channel.ScaleY, 1, 0.8f, 0.26f);
    private static AnimatorController Beating { get; } = Life(Body, Channel.Scale, 1, 1.015f, 0.94f);

    private static ParticleStyle Bubbles { get; } = new()
    {
        Pictures = ["art/effects/ring"],
        Rate = 1.6f,
        Loop = true,
        Life = (2, 3),
        Size = (0.14f, 0.3f),
        Speed = (0.4f, 0.7f),
        Direction = (60, 120),
        Tints = [Color.Hex("#DFF3FF")],
        AlphaOverLife = new AnimationCurve((0, 0), (0.15f, 0.8f), (0.85f, 0.7f), (1, 0)),
    };

    private static ParticleStyle Fog { get; } = new()
    {
        Pictures = ["art/effects/smoke"],
        Rate = 1.4f,
        Loop = true,
        Life = (2, 3),
        Size = (0.5f, 0.8f),
        Speed = (0.3f, 0.5f),
        Direction = (180, 205),
        SizeOverLife = AnimationCurve.Between(0.6f, 1.3f),
        AlphaOverLife = new AnimationCurve((0, 0), (0.25f, 0.5f), (1, 0)),
    };

    private static SceneObject Emitter(ParticleStyle style, Vector2 place, float scale = 1) =>
        new("Particles") { Position = new(place, 0), Scale = new(scale), Components = { new ParticleEmitter { Style = style } } };

    /// <summary>Pops up, then swings between two values.</summary>
    private static AnimatorController Life(string path, Channel channel, float from, float to, float seconds) => new()
    {
        new AnimatorState("Pop", new AnimationClip { { "", Channel.Scale, AnimationCurve.Between(0.2f, 1, 0.45f, Easing.OutBack) } }) { Next = "Live" },
        new AnimatorState("Live", new AnimationClip { { path, channel, new AnimationCurve((0, from), (seconds / 2, to), (seconds, from)) } }) { Next = "Live" },
    };

    private sealed class Hopping : Component
    {
        private const float Height = 0.09f, HopsPerSecond = 128 / 120f;

        private float zest;

        protected override void OnUpdate()
        {
            var plays = ZTGameManager.Instance?.concertManager is { ConcertEnabled: true };
            if (!plays && zest == 0) return;
            zest = Math.Clamp(zest + (plays ? Time.Delta : -Time.Delta), 0, 1);
            Object.Position = Object.Position with { Y = zest * Height * Math.Abs((float)Math.Sin(Time.Now * HopsPerSecond * Math.PI)) };
        }
    }
}
