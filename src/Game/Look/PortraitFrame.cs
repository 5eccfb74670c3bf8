using Encore.Engine;

namespace Encore.Game;

/// <summary>Gives a <see cref="Kit.Portrait"/> the frame of another rarity.</summary>
public sealed class PortraitFrame : Component
{
    public void Show(Rarity rarity)
    {
        var name = Kit.NameOf(rarity);
        Get<Image>()!.Picture = Kit.Piece($"frame-{name}");
        Object.Find("Rim")!.Get<Image>()!.Picture = Kit.Piece($"frame-{name}-top");
        Object.Find("Picture/Light")?.Get<Panel>()?.Tint = Kit.ColorOf(rarity);
        Object.Find("Image")!.Get<Image>()!.Picture = Kit.IconPicture($"rarity-{name}");
    }
}
