using System.Numerics;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

/// <summary>How the heart over a fan looks: pale while it grows, glowing when it is ripe.</summary>
public sealed class FanBubble : Component
{
    /// <summary>From the fan's feet to the middle of a ripe bubble.</summary>
    public static readonly Vector2 Middle = new(0, Tail + Largest * IconHeight);

    private const float Tail = CharacterFigure.Height + 0.05f, IconHeight = 0.5f;
    private const float Smallest = 0.6f, Largest = 1.6f, FadeSeconds = 0.35f;

    public required SceneObject growing, ripe;
    public required SpriteRenderer icon;

    internal static FanBubble Declare()
    {
        var icon = ShowSprites.Sized(Kit.IconPicture("heart"), 0.48f);
        icon.Position = new(0, IconHeight, 0);
        var bubble = new FanBubble
        {
            growing = ShowSprites.Sized(ShowSprites.Effect("fan_bubble"), 1),
            ripe = ShowSprites.Sized(ShowSprites.Effect("fan_bubble_ripe"), 1),
            icon = icon.Get<SpriteRenderer>()!,
        };
        new SceneObject("Bubble") { Position = new(0, Tail, 0) }
            .With(new SortingGroup { SortingLayer = "Mid" }, bubble).With(bubble.growing, bubble.ripe, icon).Off();
        return bubble;
    }

    /// <summary>Fame rises as hearts.</summary>
    public void Hold(CurrencyType currency)
    {
        if (currency is CurrencyType.Coins or CurrencyType.Cash) icon.Picture = CurrencyIcons.Of(currency);
    }

    /// <param name="growth">Ripe from 1 on.</param>
    /// <param name="secondsLeft">In its last moments it shrinks away.</param>
    public void Show(float growth, float secondsLeft)
    {
        var isRipe = growth >= 1;
        (Object.Active, growing.Active, ripe.Active) = (true, !isRipe, isRipe);
        var size = isRipe ? Largest * (1 + 0.04f * MathF.Sin(secondsLeft * 7)) : float.Lerp(Smallest, Largest, growth);
        size *= Easing.OutQuad(Math.Min(1, secondsLeft / FadeSeconds));
        // What it holds stays readable, whichever way the fan has turned.
        Object.Scale = new(size * Math.Sign(Object.Parent!.Scale.X), size);
    }

    public void Hide() => Object.Active = false;
}
