/*
 * Builds the scene objects for the abilities and wires them to their components. Declare makes the
 * banner and one hidden button for each place, hands both to a new ConcertAbilitiesManager and
 * returns it, while the caller puts the banner on the canvas. Button assembles an AbilityDisplay
 * with its sprites, particles and collider, and IconOf and ColorOf give it the look of a
 * personality in Setup. The animator controllers at the end find objects by name and react to
 * triggers, so names and triggers must change together with them.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The idols' buttons, and the banner that crosses the window.</summary>
internal static class AbilityScreen
{
    /// <summary>Idols stand 5.1 apart, and a button that is ready swells to a quarter more than this.</summary>
    private const float Width = 4;

    private const float BannerWidth = 1920, BannerHeight = 380;

    /// <param name="places">How many idols the stage holds.</param>
    /// <param name="height">Of a button's middle over its idol's feet.</param>
    /// <param name="banner">To be put on the canvas.</param>
    public static ConcertAbilitiesManager Declare(int places, float height, out SceneObject banner)
    {
        // The names Band, Star, Idol and Words are parts of the paths in Crossing; a renamed
        // object would no longer be animated.
        var band = new SceneObject("Band").At(Across(), Place.Center(BannerWidth, BannerHeight)).With(
            Kit.Frame("action-call").At(Place.Fill()).Part(out Image tinted),
            Kit.Frame("action-call-top").At(Place.Fill()));
        // The idol rises over the band, and is cut by its lower edge.
        var star = new SceneObject("Star") { Layout = Place.Center(520, 520, -360, 104), Components = { new ClipArea() } }.With(
            Kit.Image(null, 520, 720).Named("Idol").At(Place.Top(-10, 520, 720)).Part(out Image idol));
        // Idols are drawn looking left, and the words stand on the right.
        idol.Object.Scale = new(-1, 1);
        var words = Kit.Text("", TextStyles.Number with { Size = 58, LineHeight = 70 }).Named("Words").At(Place.Center(660, 220, 176, 8)).Part(out Label label);
        (words.Angle, label.Wraps) = (2.2f, true);
        // The animator sits on the parent that stays active, so that its clip can switch the
        // hidden Call on and off.
        banner = new SceneObject("ActionCall") { Layout = Place.Fill() }.With(new Animator { Controller = Crossing }.As(out var animator)).With(
            new SceneObject("Call") { Layout = Place.Fill(), Components = { new CanvasGroup() } }.With(band, star, words).Off());

        var manager = new ConcertAbilitiesManager
        {
            abilityDisplays = [.. Enumerable.Range(0, places).Select(_ => Button(new(0, height)))],
            actionCallAnimator = animator,
            actionCallBand = tinted,
            actionCallRiro = idol,
            actionCallLabel = label,
        };
        // The new object is not returned; the caller reaches it through the manager.
        new SceneObject("Abilities").With(manager).With([.. manager.abilityDisplays.Select(static button => button.Object)]);
        return manager;

        // Anchored to both sides with no width of its own, the band is as wide as its parent and
        // 380 high.
        static RectLayout Across() => new() { AnchorMin = new(0, 0.5f), AnchorMax = new(1, 0.5f), Size = new(0, BannerHeight) };
    }

    /// <summary>
    /// Sport gives "ability-sport". The name comes from the enum member, so renaming a member means
    /// renaming its picture, and the invariant lower case keeps it the same in every language.
    /// </summary>
    public static Picture IconOf(Personality personality) => Kit.IconPicture("ability-" + personality.ToString().ToLowerInvariant());

    /// <summary>
    /// The last arm takes Sexy and any value that is not listed, so a new personality gets that
    /// colour without an error.
    /// </summary>
    public static Color ColorOf(Personality personality) => personality switch
    {
        Personality.Sport => Palette.Coral,
        Personality.Sassy => Palette.Pink,
        Personality.Sweet => Color.Hex("#FFB3D1"),
        Personality.Sad => Color.Hex("#7FA6FF"),
        Personality.Smart => Palette.Mint,
        _ => Color.Hex("#E0457B"),
    };

    /// <summary>
    /// The button's own object keeps its origin, and face, effects and collider are all shifted by
    /// the same middle. They must move together, or taps would miss the picture.
    /// </summary>
    private static AbilityDisplay Button(Vector2 middle)
    {
        var arrow = ShowSprites.Sized(Kit.Piece("ability-arrow"), 1.5f).With(new Animator { Controller = Bobbing });
        // Close to the button, or it would sit on somebody's head like a hat.
        arrow.Position = new(0, -2, 0);
        // Moods scales only the face. The effects are its siblings, so the flames of heatUp still
        // show at full size after Close has shrunk the face to nothing.
        var face = new SceneObject("Face") { Position = new(middle, 0) }.With(new Animator { Controller = Moods }.As(out var animator)).With(
            ShowSprites.Sized(Kit.Piece("ability-base"), Width),
            ShowSprites.Sized(new SpriteRing { Picture = Kit.Piece("ability-ring") }, Width).Part(out SpriteRing ring),
            ShowSprites.Sized(Kit.Piece("ability-ready"), Width * 1.1f).As(out var ready),
            ShowSprites.Sized(IconOf(default), Width * 0.52f).Part(out SpriteRenderer icon),
            arrow);
        var effects = new SceneObject("Effects") { Position = new(middle, 0) }.With(
            ShowSprites.Emitter(Effects.Hearts, 5).Part(out ParticleEmitter recharge),
            ShowSprites.Emitter(ShowEffects.Flames, 1).Part(out ParticleEmitter heatUp),
            ShowSprites.Emitter(Effects.Glitter, 5).Part(out ParticleEmitter glitter),
            ShowSprites.Emitter(Effects.Taps, 5).Part(out ParticleEmitter change));
        // The icon made above is just a first picture; Setup replaces it and tints the ring.
        var button = new AbilityDisplay
        {
            progressBar = ring,
            icon = icon,
            readyIndicator = ready,
            arrow = arrow,
            coll = new CircleCollider { Radius = Width / 2, Offset = middle },
            recharge = recharge,
            heatUp = heatUp,
            readyParticles = glitter,
            changeParticle = change,
            canvasAnim = animator,
        };
        // The collider is both a component here and a field of the display, which switches it off
        // in Close. The button starts off, and Open turns it on.
        new SceneObject("Ability") { Layer = Layers.Find(WorldLayers.UI) }
            .With(new SortingGroup { SortingLayer = "Fore" }, button.coll, button).With(face, effects).Off();
        return button;
    }

    /// <summary>
    /// The triggers are those that AbilityDisplay sets. Ready names itself as next and so pulses
    /// until Close. At its peak the glow is 4 * 1.1 * 1.12 = 4.93 wide, still less than the 5.1
    /// between idols.
    /// </summary>
    private static AnimatorController Moods { get; } = new()
    {
        new AnimatorState("Open", new AnimationClip { { "", Channel.Scale, AnimationCurve.Between(0, 1, 0.35f, Easing.OutBack) } }),
        new AnimatorState("Ready", new AnimationClip { { "", Channel.Scale, new AnimationCurve((0, 1), (0.3f, 1.12f), (0.6f, 1)) } }) { Next = "Ready" },
        new AnimatorState("Close", new AnimationClip { { "", Channel.Scale, AnimationCurve.Between(1, 0, 0.25f, Easing.InBack) } }),
        Transition.On("Open", "Open"),
        Transition.On("Ready", "Ready"),
        Transition.On("Close", "Close"),
    };

    private static AnimatorController Bobbing { get; } = new()
    {
        new AnimatorState("Bob", new AnimationClip { { "", Channel.Y, new AnimationCurve((0, 0), (0.35f, -0.3f), (0.7f, 0)) } }) { Next = "Bob" },
    };

    /// <summary>
    /// Call is active for 1.55 of the clip's 1.6 seconds and fades from 1.35 on. Fire waits 1.5
    /// seconds after ShowActionCall before the effect, so a change of length here needs one of
    /// BannerSeconds in AbilityDisplay too.
    /// </summary>
    private static AnimatorController Crossing { get; } = new()
    {
        new AnimatorState("Hidden"),
        new AnimatorState("Call", new AnimationClip(1.6f)
        {
            { "Call", AnimationClip.Active(0, 1.55f) },
            { "Call", Channel.Alpha, new AnimationCurve((0, 0), (0.1f, 1), (1.35f, 1), (1.55f, 0)) },
            { "Call/Band", Channel.ScaleY, new AnimationCurve((0, 0.2f, Easing.OutBack), (0.22f, 1), (1.35f, 1, Easing.InCubic), (1.55f, 0.4f)) },
            { "Call/Star/Idol", Channel.Y, new AnimationCurve((0.08f, -520, Easing.OutBack), (0.4f, 0), (1.3f, 0, Easing.InCubic), (1.5f, -520)) },
            { "Call/Words", Channel.Scale, new AnimationCurve((0.1f, 0, Easing.OutBack), (0.35f, 1)) },
        }) { Next = "Hidden" },
        Transition.On("Call", "Call"),
    };
}
