using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Puts the card of a banner together from what can be drawn from it: its rarest idols on a stage, or some of its things.</summary>
internal static class BannerPictures
{
    private const float ClothesSize = 230;

    private static readonly Vector2 Size = new(372, 200);

    private static readonly string[] Lights = ["#FFB3C8", "#FFD98A", "#A6EBDB", "#C9B6FF", "#FFC2AE", "#A9DBFF"];

    /// <summary>Height and place of whoever stands in the middle, and of those beside and behind. Idols wave with the arm on the right, and cards cut the sides off.</summary>
    private static readonly (float Height, float Middle)[] Idols = [(290, 178), (226, 66), (226, 281)], Things = [(140, 186), (100, 70), (100, 302), (76, 122), (76, 250)];

    public static Picture Of(GachaData banner)
    {
        List<RiroInventoryItemData> idols =
            [.. (banner.Candidates is { Count: > 0 } candidates ? candidates.Order().Select(static entry => entry.riro!) : banner.idolsUnlockeables).Take(Idols.Length)];
        var path = $"idols/banners/{banner.id}/{string.Join('+', idols.Select(static idol => idol.dataName))}";
        Pictures.Declare(path, Size, () => Layers(banner, idols));
        return Pictures.Load(path);
    }

    /// <summary>The clothes that the player lacks, one below the other, as they are worn.</summary>
    public static Picture? OutfitOf(GachaData banner)
    {
        var clothes = banner.ThingsLeft.OfType<DressingInventoryData>().ToList();
        if (clothes.Count == 0) return null;
        var path = $"idols/banners/{banner.id}/Outfit/{string.Join('+', clothes.Select(static dress => dress.dataName))}";
        Pictures.Declare(path, new(ClothesSize, ClothesSize * clothes.Count), () =>
            [.. clothes.Select(static (dress, index) =>
            {
                var icon = dress.icon!;
                return new PictureLayer(icon, Matrix3x2.CreateScale(ClothesSize / icon.Size.X) * Matrix3x2.CreateTranslation(0, index * ClothesSize), Color.White);
            })]);
        return Pictures.Load(path);
    }

    private static List<PictureLayer> Layers(GachaData banner, List<RiroInventoryItemData> idols)
    {
        var light = Kit.Piece("photo-light");
        var tint = Color.Hex(Lights[banner.id.Sum(static letter => letter) % Lights.Length]);
        var layers = new List<PictureLayer> { new(light, Matrix3x2.CreateScale(Size.X / light.Size.X) * Matrix3x2.CreateTranslation(0, -110), tint) };
        if (idols.Count > 0) Stand(idols.ConvertAll(static idol => idol.bodyImage!), Idols, 92);
        else Stand([.. banner.furnitureUnlockeables.Cast<InventoryItemData>().Concat(banner.consumablesUnlockeables).Select(static thing => thing.icon!)], Things, -18);
        return layers;

        // Those in the middle are drawn last.
        void Stand(List<Picture> pictures, (float Height, float Middle)[] places, float sunk)
        {
            for (var i = Math.Min(pictures.Count, places.Length) - 1; i >= 0; i--)
            {
                var scale = places[i].Height / Math.Max(pictures[i].Size.X, pictures[i].Size.Y);
                var size = pictures[i].Size * scale;
                layers.Add(new(pictures[i], Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(places[i].Middle - size.X / 2, Size.Y + sunk - size.Y), Color.White));
            }
        }
    }
}
