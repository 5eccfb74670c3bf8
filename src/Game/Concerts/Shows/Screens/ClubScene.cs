using Encore.Engine;

namespace Encore.Game;

/// <summary>The Neon Club.</summary>
internal static class ClubScene
{
    public const string Name = "Heat Concert";

    private const float MeterHeight = 620;

    public static IEnumerable<SceneObject> Declare()
    {
        var lights = ShowScenery.Strip("show_club_lights");
        var fireworks = new ParticleEmitter { Style = ShowEffects.Fireworks, SortingOrder = ShowScenery.Order + 1 };
        SceneObject[] hud = [Side(isRight: false), Side(isRight: true), RandomSoundWaves.Declare(), Meter(out var meter, out var flames, out var badge)];
        SceneObject[] world =
        [
            new SceneObject("Fireworks") { Position = new(0, 10, 0) }.With(fireworks),
            ShowSprites.Emitter(Effects.Taps, 7, "WorldVFX").Part(out ParticleEmitter tap),
        ];
        var game = new ConcertMinigameManagerV2
        {
            MusicName = "Loop_Club",
            tempo = 128,
            MaxSpawners = 8,
            normalTap = tap,
            fillMeter = meter,
            overHeat = flames,
            heatBadge = badge,
            imgRiroHeat = badge.Find("Face/Image")!.Get<Image>()!,
            areaParticles = fireworks,
            lights = lights.GetAllInChildren<Renderer>(includeInactive: true),
            TapLeft = hud[0],
            TapRigth = hud[1],
        };
        return ShowStage.Declare(game, "show_club", ShowArt.Current.Club, abilities: -2.4f, "@Concert_ClubHint", (UnderBar: false, Left: 170), hud, world, lights);
    }

    private static SceneObject Side(bool isRight)
    {
        var glow = Kit.Frame("tap-side").At(Place.Fill()).Part(out Image image);
        (image.Tint, glow.Scale) = (Palette.Pink.WithAlpha(0.7f), new(isRight ? -1 : 1, 1));
        return new SceneObject("Side") { Layout = isRight ? Place.RightStrip(0, 240) : Place.LeftStrip(0, 240) }.With(glow).Off();
    }

    /// <summary>A thermometer, which burns when it is over-full.</summary>
    private static SceneObject Meter(out FillMeter meter, out SceneObject flames, out SceneObject badge)
    {
        flames = Kit.Frame("heat-over").At(Place.Bottom(-26, 220, 730)).With(new Animator { Controller = Flickering }).Off();
        badge = new SceneObject("Badge") { Layout = Place.Center(140, 140, 0, MeterHeight / 2 + 84) }.With(
            new SceneObject("Face") { Layout = Place.Center(104, 104) }.With(new Panel { Tint = Palette.Peach, CornerRadius = 52 }, new ClipArea { CornerRadius = 52 })
                .With(Kit.Image(null, 140, 140).At(Place.Center(140, 140, 0, -4))),
            Kit.Frame("heat-badge")).Off();
        var bar = new SceneObject("Meter") { Layout = Place.Center(120, MeterHeight) }.With(
            flames, Kit.Frame("heat-track"), Kit.Frame("heat-fill").Part(out Image fill), Kit.Frame("heat-top"));
        fill.Fill = FillMode.FromBottom;
        meter = new FillMeter
        {
            progressFill = fill,
            colorGradient = new((0.2f, Palette.Sky), (0.4f, Palette.Sun), (0.55f, Palette.Sun), (0.75f, Palette.Coral), (0.9f, Palette.Pink)),
            colorExtreFull = Color.Hex("#FF3D6E"),
            shownEmpty = 120 / MeterHeight,
            shownFull = 593 / MeterHeight,
        };
        return new SceneObject("Heat").At(Place.Left(46, 120, MeterHeight, -76), Place.BottomLeft(30, 170, 120, MeterHeight)).With(bar.With(meter), badge);
    }

    private static AnimatorController Flickering { get; } = new()
    {
        new AnimatorState("Burn", new AnimationClip
        {
            { "", Channel.ScaleY, new AnimationCurve((0, 1), (0.09f, 1.03f), (0.2f, 0.99f), (0.3f, 1.02f), (0.4f, 1)) },
        }) { Next = "Burn" },
    };
}
