using Encore.Engine;

namespace Encore.Game;

/// <summary>Pieces of the tap concerts' world.</summary>
internal static class ShowSprites
{
    public static Picture Effect(string name) => Pictures.Load("art/effects/" + name);

    /// <summary>A picture of that width, whatever it was drawn for.</summary>
    public static SceneObject Sized(Picture picture, float width) => Sized(new SpriteRenderer { Picture = picture }, width);

    public static SceneObject Sized(SpriteRenderer sprite, float width) => new(sprite.Picture!.Name)
    {
        Scale = new(width * sprite.Picture.PixelsPerUnit / sprite.Picture.Size.X),
        Components = { sprite },
    };

    /// <summary>An effect that waits to be played.</summary>
    public static SceneObject Emitter(ParticleStyle style, float scale, string? layer = null) => new("Effect")
    {
        Scale = new(scale),
        Components = { new ParticleEmitter { Style = style, PlaysAtOnce = false, SortingLayer = layer } },
    };
}
