using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How things to wear look without their wearer.</summary>
internal static class ClothesPictures
{
    private const int IconSize = 128, ModelHead = 702;
    private const float IconScale = 1.25f;

    /// <summary>Which parts of a figure show things of a zone, from back to front. What belongs to the head lies on a model.</summary>
    public static IEnumerable<RigPart> PartsOf(DressZone zone) =>
        FigureRig.Current.Parts.Where(part => part.View == FigureView.F && part.Pose != RigPose.Sit
            && (part.Zone.ToDressZone() == zone ? zone != DressZone.Skin || IsHead(part) : IsModel(part, zone)));

    public static bool IsHead(RigPart part) => part is { Zone: FigureZone.Skin, Part: "Head" };

    /// <summary>Puts the piece of the drawing that matters into the middle of a cell of 112 units.</summary>
    /// <returns>The point of the drawing in the middle, and how large a pixel of it is.</returns>
    public static (Vector2 Middle, float Scale) FrameOf(DressZone zone, bool isShort = false) => zone switch
    {
        DressZone.Bottom when isShort => (new(132, -284), 0.72f),
        DressZone.Top => (new(131, -238), 0.62f),
        DressZone.Bottom => (new(137, -308), 0.66f),
        DressZone.Shoes => (new(123, -354), 0.86f),
        DressZone.Eyes => (new(118, -140), 0.6f),
        DressZone.Mouth => (new(116, -152), 0.7f),
        DressZone.Hair or DressZone.Accessory => (new(130, -154), 0.38f),
        _ => (new(130, -115), 0.43f),
    };

    /// <summary>A picture for lists of all kinds of things.</summary>
    public static Picture Icon(string path, List<PictureLayer> layers)
    {
        Pictures.Declare(path, new(IconSize), () => layers);
        return Pictures.Load(path);
    }

    public static List<PictureLayer> Of(Color hair) => [new(Kit.Piece("swatch"), Matrix3x2.CreateScale(IconSize / Kit.Piece("swatch").Size.X), hair)];

    public static List<PictureLayer> Of(WardrobeItem item)
    {
        var zone = item.Zone.ToDressZone();
        var (middle, scale) = FrameOf(zone, item.Short);
        // Pictures count downwards.
        var place = Matrix3x2.CreateTranslation(-middle.X, middle.Y) * Matrix3x2.CreateScale(scale * IconScale) * Matrix3x2.CreateTranslation(new(IconSize / 2f));
        var look = CharacterTable.Current.Avatar.Look;
        return
        [
            .. from part in PartsOf(zone)
               let isItem = part.Zone == item.Zone
               let picture = CharacterFiles.PictureOf(isItem ? item.Id : IsHead(part) ? ModelHead : ModelItem(part.Zone, look.ItemFor(part.Zone), item.Id), part)
               where picture is not null
               select new PictureLayer(picture, place, part.Zone == FigureZone.Hair ? Color.Hex(look.HairColor) : Color.White),
        ];
    }

    /// <summary>The model's own item in a zone, as it is drawn with the thing on show.</summary>
    public static int ModelItem(FigureZone zone, int own, int shown) => zone == FigureZone.Hair ? Wardrobe.Current.HairUnder(shown, own) : own;

    /// <summary>Eyes and mouths show best alone; hair and ornaments need a face, and a body before long hair, which would else be a beard.</summary>
    private static bool IsModel(RigPart part, DressZone zone) => zone switch
    {
        DressZone.Eyes or DressZone.Mouth => IsHead(part),
        DressZone.Hair or DressZone.Accessory =>
            IsHead(part) || part.Zone is FigureZone.Eyes or FigureZone.Mouth or FigureZone.Hair || part.Part == "Torso",
        _ => false,
    };
}
