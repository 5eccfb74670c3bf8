using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows a thing to wear in a cell. Hair, faces and ornaments lie on the head of whoever would wear them.</summary>
internal sealed class ClothesPreview : DressDisplay
{
    private const float Swatch = 64;

    /// <summary>The parts that only carry the thing, and what they are dressed in.</summary>
    private readonly List<(RigPart Part, SpriteRenderer Renderer)> model = [];
    private Func<FigureZone, int> itemIn = CharacterTable.Current.Avatar.Look.ItemFor;
    private Color hairColor = Color.Hex(CharacterTable.Current.Avatar.Look.HairColor);

    /// <summary>What can be shown: one thing of any zone but colours, or a colour.</summary>
    public static SceneObject Declare(bool isColor = false)
    {
        var preview = new ClothesPreview();
        var o = new SceneObject("Preview") { Layout = Place.Center(0, 0), Components = { preview } };
        foreach (var zone in Enum.GetValues<DressZone>())
        {
            var target = new DressZoneTarget(zone.ToString(), zone + "_");
            preview.dressTarget.Add(target);
            if (isColor == (zone == DressZone.HairColor)) o.Children.Add(isColor ? preview.DeclareColor(target) : preview.DeclareZone(zone, target));
        }
        return o;
    }

    public override void ApplyDressing(DressData data)
    {
        base.ApplyDressing(data);
        DressModel();
        // Short things would hang at the top of their cell.
        var bottom = dressTarget[(int)DressZone.Bottom].spriteRenderer;
        if (data.targetMask == DressZone.Bottom.Mask() && bottom.Count > 0)
            Put(bottom[0].Object.Parent!, DressZone.Bottom, Wardrobe.Current.Find(CharacterFiles.ItemOf(bottom[0].Picture)) is { Short: true });
    }

    private static void Put(SceneObject display, DressZone zone, bool isShort = false)
    {
        var (middle, scale) = ClothesPictures.FrameOf(zone, isShort);
        display.Scale = new Vector2(scale * FigureRig.Current.PixelsPerUnit);
        display.Position = new Vector3((FigureRig.Current.Pivot - middle) * scale, 0);
    }

    /// <summary>Takes face and hair from somebody.</summary>
    public void Suit(CharacterFigure wearer)
    {
        (itemIn, hairColor) = (wearer.ItemIn, wearer.HairColor);
        DressModel();
    }

    private void DressModel()
    {
        var ornament = dressTarget[(int)DressZone.Accessory].spriteRenderer is [var first, ..] ? CharacterFiles.ItemOf(first.Picture) : 0;
        foreach (var (part, renderer) in model)
        {
            renderer.Picture = CharacterFiles.PictureOf(ClothesPictures.ModelItem(part.Zone, itemIn(part.Zone), ornament), part);
            if (part.Zone == FigureZone.Hair) renderer.Tint = hairColor;
        }
        foreach (var hair in dressTarget[(int)DressZone.Hair].spriteRenderer) hair.Tint = hairColor;
    }

    private SceneObject DeclareZone(DressZone zone, DressZoneTarget target)
    {
        var display = new SceneObject(zone.ToString()) { Active = false };
        Put(display, zone);
        foreach (var part in ClothesPictures.PartsOf(zone))
        {
            display.Children.Add(Declare(part).Part(out SpriteRenderer renderer));
            if (part.Zone.ToDressZone() != zone) model.Add((part, renderer));
        }
        // Rules count the parts as a whole figure holds them, seen or not.
        foreach (var part in CharacterFigure.PartsInTree.Where(part => part.View == FigureView.F && part.Pose != RigPose.Sit && part.Zone.ToDressZone() == zone))
        {
            if (display.Find(part.Name) is null) display.Children.Add(Declare(part).Off());
            target.gameObjects.Add(display.Find(part.Name)!);
        }
        target.GetComponents();
        myDressingDisplays.Add(display);
        return display;
    }

    private static SceneObject Declare(RigPart part) => new(part.Name) { Components = { new SpriteRenderer() } };

    private SceneObject DeclareColor(DressZoneTarget target)
    {
        var swatch = new SceneObject("Swatch")
        {
            Active = false,
            Scale = new(Swatch / Kit.Piece("swatch").Size.X * Kit.Piece("swatch").PixelsPerUnit),
            Components = { new SpriteRenderer { Picture = Kit.Piece("swatch") } },
        };
        target.gameObjects.Add(swatch);
        target.GetComponents();
        myDressingDisplays.Add(swatch);
        return swatch;
    }
}
