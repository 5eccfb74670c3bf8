using Encore.Engine;

namespace Encore.Game;

/// <summary>How a <see cref="LoveFill"/> looks, at a concert and back in the academy.</summary>
internal static class RewardBar
{
    public static SceneObject Declare(out LoveFill loveFill)
    {
        var coins = new[] { Palette.Sun, Palette.Coral, Palette.Cream };
        var shards = new[] { Palette.Sky, Palette.Lavender, Palette.Cream };
        var hearts = new[] { Palette.Pink, Palette.Coral, Palette.RoseWhite };
        var bar = new SceneObject("Reward")
        {
            Layout = Place.Top(130, 420, 56),
            Components = { new Image { Picture = Kit.Piece("bar-track") } },
            Children =
            {
                new SceneObject("Fill")
                {
                    Layout = Place.Fill(4, 4, 4, 4),
                    Components = { new Image { Picture = Kit.Piece("bar-fill-white"), Fill = FillMode.FromLeft }.As(out var fill) },
                },
                new SceneObject("Gloss")
                {
                    Layout = Place.TopStrip(12, 9, 54, 26),
                    Components = { new CanvasGroup { Alpha = 0.4f }, new Image { Picture = Kit.Piece("bar-fill-white") }.As(out var gloss) },
                },
                Kit.Icon("heart", 88).At(Place.Left(-44, 88, 88)).Part(out Image icon),
                Kit.Text("", TextStyles.Number with { Size = 30 }).At(Place.Fill(30, 0, 0, 4)).Part(out Label text),
            },
        };
        loveFill = new LoveFill
        {
            textReward = text,
            FillProgress = fill,
            FillImg = [fill],
            rawFill = gloss,
            Icons = [icon],
            CoinSprite = Kit.IconPicture("coin"),
            coinColors = coins,
            ShardSprite = Kit.IconPicture("shard"),
            shardColors = shards,
            HeartSprite = Kit.IconPicture("heart"),
            heartColors = hearts,
        };
        return bar.With(loveFill);
    }
}
