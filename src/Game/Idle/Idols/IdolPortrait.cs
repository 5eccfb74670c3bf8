using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>An idol's face and name in the frame of the rarity, 200 by 260.</summary>
public sealed class IdolPortrait : Component
{
    public required Image Face { get; init; }
    public required Label Caption { get; init; }

    public static SceneObject Declare(out IdolPortrait portrait, float scale = 1)
    {
        var frame = Kit.Portrait("common", "", Kit.RarityLight(Rarity.Common), Kit.Image(null, 176, 176).At(Place.Top(4, 176, 176)).Part(out Image face));
        frame.Scale = new(scale);
        portrait = new IdolPortrait { Face = face, Caption = frame.Find("Name")!.Get<Label>()! };
        return frame.With(new PortraitFrame(), portrait);
    }

    public void Show(RiroInventoryItemData idol)
    {
        Get<PortraitFrame>()!.Show(idol.rarity);
        Face.Picture = idol.Portrait;
        Caption.Text = "@" + idol.name;
    }
}
