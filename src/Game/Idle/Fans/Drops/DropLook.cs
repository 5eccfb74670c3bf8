using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How drops look and sound: a picture in the ring of its life, bobbing over its shadow.</summary>
internal static class DropLook
{
    /// <summary>Among the world's effects: in front of fans and their bubbles, so that none hides behind them.</summary>
    public const int Order = 20;

    /// <summary>Clocks have to stand out from furniture.</summary>
    public const float ClockSize = 1.4f;

    /// <summary>A little more than is drawn: sweeping should feel generous.</summary>
    private const float Reach = 0.54f;

    /// <summary>Larger than the bubbles of the fans between which they lie.</summary>
    private const float Size = 1.15f;

    private static AnimatorController Bobbing { get; } = new()
    {
        new AnimatorState("Bob", new AnimationClip(1.2f)
        {
            { "Body/Thing", Channel.Y, new AnimationCurve((0, 0, Easing.InOutSine), (0.6f, 0.09f, Easing.InOutSine), (1.2f, 0)) },
        }) { Next = "Bob" },
        new AnimatorState("Tapped", new AnimationClip
        {
            { "Body/Thing", Channel.Scale, new AnimationCurve((0, 1, Easing.OutQuad), (0.08f, 1.7f, Easing.OutQuad), (0.3f, 1)) },
        }) { Next = "Bob" },
        Transition.On("Tap", "Tapped"),
    };

    public static Template Coin() => Of(RewardType.Coins, Palette.Sun, "SFX_Drop_Coin", (0, "drop_coin"), (60, "drop_coin_stack"), (180, "drop_coin_bag"));

    public static Template Heart() => Of(RewardType.Love, Palette.Pink, "SFX_HeartParticle1", (0, "drop_heart_small"), (5, "drop_heart_large"));

    public static Template Gem() => Of(RewardType.Shards, Palette.Sky, "SFX_Drop_Gem", (0, "drop_gem"));

    /// <summary>In the academy, in front of the signs, whose buttons would take the taps.</summary>
    public static Template Clock() => Of(RewardType.Time, Palette.Mint, "SFX_TickTock", (0, "drop_clock"));

    private static Picture Art(string name) => Pictures.Load("art/hall/" + name);

    private static Template Of(RewardType type, Color ringColor, string sound, params (int From, string Picture)[] icons) => new($"Drop{type}", () =>
    {
        var ring = new SpriteRing { Picture = Art("drop_ring"), SortingOrder = 1 };
        var drop = new RewardTapper
        {
            rewardType = type,
            minLifeTime = 6,
            maxLifeTime = 8,
            iconsPerRewards = Array.ConvertAll(icons, static icon => new RewardTapper.IconPerReward(icon.From, Art(icon.Picture))),
            spriteIcon = new SpriteRenderer { Picture = Art(icons[0].Picture), SortingOrder = 2 },
            fillProgress = ring,
            fillSprite = ring,
            normalColor = ringColor,
            pauseColor = ringColor,
            shadow = new SceneObject("Shadow") { Position = new(0, -0.5f, 0), Components = { new SpriteRenderer { Picture = Art("drop_shadow") } } },
            group = new SortingGroup { SortingLayer = type == RewardType.Time ? SortingLayers.WorldUI : "WorldVFX" },
            order = type == RewardType.Time ? TimerScreen.ClockOrder : Order,
            area = new CircleCollider { Radius = Reach },
            anim = new Animator { Controller = Bobbing },
            tapParticles = Emitter(Effects.Taps),
            completeParticles = Emitter(type == RewardType.Love ? Effects.Hearts : Effects.Stars),
            spawnParticle = Emitter(Effects.Sparkles),
            RewardSFX = sound,
            DropSFX = "SFX_Drop_Land",
            SpawnSFX = "SFX_Drop_Land",
        };
        return new SceneObject($"Drop{type}")
        {
            Active = false,
            Components = { drop, drop.group, drop.anim },
            Children =
            {
                new SceneObject("Body")
                {
                    Scale = new(Size),
                    // In the academy a press on this layer moves neither camera nor idols.
                    Layer = Layers.Find(WorldLayers.UI),
                    Components = { drop.area, drop.tapParticles, drop.completeParticles, drop.spawnParticle },
                    Children = { drop.shadow, new SceneObject("Thing") { Components = { ring, drop.spriteIcon } } },
                },
            },
        };
    });

    private static ParticleEmitter Emitter(ParticleStyle style) => new() { Style = style, PlaysAtOnce = false, SortingOrder = 3 };
}
