/*
 * Builds the templates for world effects and for reveals, each filed under the tag by which the
 * game asks for it. Effects hold an emitter that waits to be started, while the bursts play as
 * soon as they appear. Emitter puts the particles of both on one sorting layer. Rising and
 * Bursting animate the text and the picture, and start afresh whenever their object is enabled.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>What <see cref="ParticlesManager"/> has in store: effects and reveals by the names that the game calls.</summary>
public static class WorldEffects
{
    private const string Layer = "WorldVFX";

    /// <summary>
    /// The tags are what callers pass as plain strings, so a changed tag must be changed at the
    /// calls too. VFX_MinusTimer shares its particles with VFX_Tap and differs by the rising text.
    /// </summary>
    internal static List<ParticlesManager.ParticlePool> MakeEffects() =>
    [
        Effect("VFX_Alert", Effects.Glitter),
        Effect("VFX_Land", Effects.Smoke),
        Effect("VFX_Shards", Effects.Shards),
        Effect("VFX_MinusTimer", Effects.Taps, static () => Kit.Text("@Timer_LessSecond", TextStyles.Number with { Size = 44 }).With(new Rising())),
        Effect("VFX_Food", Effects.Crumbs),
        Effect("VFX_Love", Effects.Adored),
        Effect("VFX_Tap", Effects.Taps),
        Effect("VFX_Finish", Effects.Stars),
        Effect("Work", Effects.Wages),
        Effect("Training", Effects.Sweat),
    ];

    internal static List<ParticlesManager.ParticleGameObject> MakeReveals() =>
    [
        new("GiveCurrencyBFD", new Template("GiveCurrencyBFD", GiveCurrencyBFD.Declare), 1.6f),
        new("GiveTrainingBFD", new Template("GiveTrainingBFD", GiveTrainingBFD.Declare), 2.8f),
        new("VFX_LoveUp", Burst("VFX_LoveUp", "heart", Effects.Hearts, Effects.Sparkles), 1.4f),
        new("VFX_LevelUP", Burst("VFX_LevelUP", "level-up", Effects.Stars, Effects.Confetti), 2),
    ];

    /// <summary>
    /// The extra content comes as a function, called inside the template's builder, so each build
    /// gets an object of its own and not one shared child.
    /// </summary>
    private static ParticlesManager.ParticlePool Effect(string tag, ParticleStyle style, Func<SceneObject>? more = null) => new(tag, new Template(tag, () =>
    {
        var effect = new SceneObject(tag) { Components = { Emitter(style, playsAtOnce: false) } };
        // The extra gets a child with a world canvas, apart from the emitter on the parent.
        if (more is not null) effect.Children.Add(new SceneObject("More") { Components = { new Canvas { Space = CanvasSpace.World } }, Children = { more() } });
        return effect;
    }));

    /// <summary>A picture that pops up and bursts.</summary>
    private static Template Burst(string name, string icon, params ParticleStyle[] styles) => new(name, () =>
    {
        var burst = new SceneObject(name)
        {
            Components = { new Canvas { Space = CanvasSpace.World } },
            Children = { Kit.Icon(icon, 160).With(new Bursting()) },
        };
        // One child per style lets several emitters go off together around the same icon.
        foreach (var style in styles) burst.Children.Add(new SceneObject("Particles") { Components = { Emitter(style, playsAtOnce: true) } });
        return burst;
    });

    private static ParticleEmitter Emitter(ParticleStyle style, bool playsAtOnce) =>
        new() { Style = style, SortingLayer = Layer, PlaysAtOnce = playsAtOnce };

    private sealed class Rising : Component
    {
        /// <summary>
        /// Undoes the last run before starting the next. That run left the label 0.7 units up and
        /// faded out, so without the reset a second showing would be invisible.
        /// </summary>
        protected override void OnEnable()
        {
            Object.Scale = new(WorldReveal.Unit);
            Object.Position = default;
            Object.Get<Label>()!.Tint = Color.White;
            Object.MoveTo(new(0, 0.7f, 0), 0.7f);
            Object.FadeTo(0, 0.7f, Easing.InCubic);
        }
    }

    private sealed class Bursting : Component
    {
        protected override void OnEnable()
        {
            Object.Scale = default;
            Object.Get<Image>()!.Tint = Color.White;
            // Grows from nothing to full size in 0.3 s, then swells to 1.6 times that in another
            // 0.25 s.
            Object.ScaleTo(WorldReveal.Unit, 0.3f, Easing.OutBack).Then(() => Object.ScaleTo(WorldReveal.Unit * 1.6f, 0.25f));
            // The fade starts at 0.35 s and lasts 0.2 s, so it ends at 0.55 s, together with the
            // swelling (0.3 + 0.25).
            Delay(() => Object.FadeTo(0, 0.2f), 0.35f);
        }
    }
}
