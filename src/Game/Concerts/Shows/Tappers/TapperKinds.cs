/*
 * Builds the balloons that players tap, as list entries whose templates assemble the object. Kind
 * and Clock each set up a tapper with its numbers and pass it to Balloon, which adds the look,
 * collider and animation and wires the parts into the tapper's fields. Colour and icon come from
 * LookOf by reward type, so a kind looks the same wherever it turns up. Chances stay on the Tapper
 * entry, while taps and rewards belong to the component in the template.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The balloons: what each kind asks and pays, and how it looks.</summary>
internal static class TapperKinds
{
    /// <summary>Of a balloon at a concert, in world units.</summary>
    public const float Radius = 2.7f;

    /// <summary>The academy's world is a third the size, and its clocks grow to half their scale.</summary>
    private const float ClockRadius = 1.1f;

    /// <summary>The picture is a little wider than the ring in it.</summary>
    private const float PictureWidth = 2.08f;

    /// <summary>
    /// Shared by every kind as the pauseColor that Tappable blends towards while a balloon does not
    /// age.
    /// </summary>
    private static readonly Color Paused = Color.Hex("#B9B0C4");

    /// <summary>Made anew for each concert, which changes the chances as it goes.</summary>
    public static Tapper[] OfConcerts() =>
    [
        Kind(ConcertTapperRewards.Coins, taps: (1, 3), bonusReward: 5, comboModifier: 0.125f, probabilityBonus: 50),
        Kind(ConcertTapperRewards.Shards, taps: (3, 5), bonusReward: 1, comboModifier: 0, probabilityBonus: 2),
        Kind(ConcertTapperRewards.GiftProgress, taps: (1, 1), bonusReward: 3, comboModifier: 0, probabilityBonus: 35),
        Kind(ConcertTapperRewards.Fame, taps: (1, 3), bonusReward: 1, comboModifier: 0, probabilityBonus: 5),
        Kind(ConcertTapperRewards.Charge, taps: (1, 1), bonusReward: 3, comboModifier: 0, probabilityBonus: 0),
        Kind(ConcertTapperRewards.Time, taps: (1, 1), bonusReward: 2, comboModifier: 0, probabilityBonus: 8),
    ];

    /// <summary>
    /// Neither chance is set, so both stay 0. The radius sizes picture and collider alike.
    /// </summary>
    public static Tapper Clock() => new()
    {
        name = "Clock",
        concertTapper = new("Clock", static () => Balloon(new AdConcertTapper { rewardType = ConcertTapperRewards.Time, minLifeTime = 4, maxLifeTime = 6 }, ClockRadius,
            // A tap on it must not reach the button of a sign.
            new SortingGroup { SortingLayer = SortingLayers.WorldUI, SortingOrder = TimerScreen.ClockOrder })),
    };

    /// <summary>
    /// Balloon takes its icon from here too, so a reward shown elsewhere matches the balloon that
    /// pays it.
    /// </summary>
    public static Picture IconOf(ConcertTapperRewards kind) => Kit.IconPicture(LookOf(kind).Icon);

    /// <summary>
    /// Charge has no arm of its own and falls to the last one. A new kind without an arm would look
    /// like Charge instead of failing.
    /// </summary>
    private static (string Icon, Color Color) LookOf(ConcertTapperRewards kind) => kind switch
    {
        ConcertTapperRewards.Coins => ("coin", Palette.Sun),
        ConcertTapperRewards.Shards => ("shard", Palette.Sky),
        ConcertTapperRewards.GiftProgress => ("gift", Palette.Pink),
        ConcertTapperRewards.Fame => ("fame", Palette.Lavender),
        ConcertTapperRewards.Time => ("clock", Palette.Mint),
        _ => ("energy", Palette.Coral),
    };

    /// <summary>
    /// The upper number of taps is not drawn: (1, 3) asks for 1 or 2 taps, (3, 5) for 3 or 4.
    /// </summary>
    private static Tapper Kind(ConcertTapperRewards kind, (int Min, int Max) taps, int bonusReward, float comboModifier, float probabilityBonus) => new()
    {
        name = kind.ToString(),
        probabilityBonus = probabilityBonus,
        concertTapper = new(kind.ToString(), () => Balloon(
            new ConcertTapper { rewardType = kind, minTaps = taps.Min, maxTaps = taps.Max, bonusReward = bonusReward, comboModifier = comboModifier }, Radius, new SortingGroup { SortingLayer = "WorldVFX" })),
    };

    /// <summary>
    /// Tappable skips visual parts that are null, so one left unwired here would fail silently: the
    /// balloon still works but loses its ring, tint or animation.
    /// </summary>
    private static SceneObject Balloon(ConcertTapper tapper, float radius, SortingGroup group)
    {
        (tapper.normalColor, tapper.pauseColor) = (LookOf(tapper.rewardType).Color, Paused);
        // The size sits on this child because Tappable tweens the root's scale between 0 and 1. At
        // radius 2.7 the layers are 2.08 * 2.7, about 5.6 units wide, over a collider 5.4 across.
        var look = new SceneObject("Look") { Scale = new(radius) }.With(tapper.anim = new Animator { Controller = Wobbling }).With(
            Layer("tapper_track"),
            ShowSprites.Sized(tapper.fillProgress = new SpriteRing { Picture = ShowSprites.Effect("tapper_ring") }, PictureWidth),
            Layer("tapper_body").Part(out SpriteRenderer body),
            Layer("tapper_shine"),
            ShowSprites.Sized(IconOf(tapper.rewardType), PictureWidth / 2),
            ShowSprites.Emitter(Effects.Taps, 2).Part(out ParticleEmitter tapped),
            ShowSprites.Emitter(ShowEffects.Pop, 1).Part(out ParticleEmitter popped));
        (tapper.fillSprite, tapper.tapParticles, tapper.completeParticles) = (body, tapped, popped);
        // Needs normalColor, set at the top. A channel of 0.2 becomes 0.2 + 0.8 * 0.35 = 0.48.
        popped.Tint = Color.Lerp(tapper.normalColor, Color.White, 0.35f);
        // Starts inactive, which TapperPool reads as free; Appear switches it on.
        return new SceneObject("Tapper")
        {
            Active = false,
            // On this layer a press does not reach the world behind it.
            Layer = Layers.Find(WorldLayers.UI),
            Components = { group, new CircleCollider { Radius = radius }, tapper },
            Children = { look },
        };

        static SceneObject Layer(string picture) => ShowSprites.Sized(ShowSprites.Effect(picture), PictureWidth);
    }

    /// <summary>
    /// Float swings 4 degrees each way in 2 seconds and follows itself, so it loops. Tap squashes
    /// for 0.22 seconds and returns to Float. The trigger name must stay "Tap", since Tappable sets
    /// it by that string.
    /// </summary>
    private static AnimatorController Wobbling { get; } = new()
    {
        new AnimatorState("Float", new AnimationClip { { "", Channel.Angle, new AnimationCurve((0, 0), (0.5f, 4), (1.5f, -4), (2, 0)) } }) { Next = "Float" },
        new AnimatorState("Tap", new AnimationClip
        {
            { "", Channel.ScaleX, new AnimationCurve((0, 1.22f, Easing.OutBack), (0.22f, 1)) },
            { "", Channel.ScaleY, new AnimationCurve((0, 0.8f, Easing.OutBack), (0.22f, 1)) },
        }) { Next = "Float" },
        Transition.On("Tap", "Tap"),
    };
}
