using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How stands and props look. Their objects' names are what the save knows them by.</summary>
internal static class StandTemplate
{
    /// <summary>A card is a little larger than other signs in the world, so that it can be read in a tall window.</summary>
    private const float CardScale = 0.0115f, CardWidth = 440;

    private static readonly TextStyle Value = TextStyles.Strong with { Align = TextAlign.Right };

    /// <param name="venue">Gets the stand and its card.</param>
    /// <param name="piece">Its picture and place.</param>
    /// <param name="number">Counted from 1 in each venue.</param>
    /// <param name="id">Its row of the balance.</param>
    public static StoreController AddStand(VenueScenery venue, HallPiece piece, int number, int id)
    {
        var stand = new StoreController { id = id, ware = piece.Picture, iconSprite = RequestDatabase.IconOf(piece.Picture) };
        var size = new Vector2(piece.Mirror ? -piece.Scale : piece.Scale, piece.Scale);
        var vendor = VendorController.Declare();
        stand.vendor = vendor.Get<VendorController>();
        vendor.Position = new(HallArt.PointIn(piece.Picture, "vendor"), 0);
        vendor.Scale /= piece.Scale;
        stand.iconObj = Body(piece).With(vendor, Sprite(piece.Picture + "_over"));
        stand.UpgradablePanel = Sign(stand, piece, HallArt.PointIn(piece.Picture, "ring") * size).Off();
        stand.emptySlot = FreePlace(size);
        stand.firstTimeBuyButton = stand.emptySlot.GetInChildren<Button>();
        stand.boxController = UpgradeBox.Crate().Get<UpgradeBoxController>()!;
        var card = Card(stand, piece.Place,
            Kit.Text("@Ware_" + piece.Picture, TextStyles.Heading).At(Place.TopStrip(22, 48, 104, 24)),
            Line("@Stand_Service", 88, out stand.timeText),
            Line("@Stand_Away", 128, out stand.coinsText));
        venue.Root.Children.Add(card);
        venue.Put(new SceneObject($"Stand{number}") { Position = new(piece.Place, 0) }
            .With(stand.emptySlot, stand.iconObj, stand.UpgradablePanel, stand.boxController.Object).With(stand));
        return stand;
    }

    public static SceneObject AddProp(VenueScenery venue, HallPiece piece, PropController prop)
    {
        prop.iconObj = Body(piece);
        prop.titleProp = [.. Enum.GetValues<PropController.PropType>().Select(static type => new SceneObject(type.ToString()) { Layout = Place.Fill() }.With(
            Kit.Text($"@Prop_{type}", TextStyles.Heading).At(Place.TopStrip(22, 48, 104, 24)),
            Kit.Paragraph($"@Prop_{type}_More", TextStyles.Small).At(Place.TopStrip(92, 72, 28, 24))))];
        // Over it: below lie the edge of the window and the buttons.
        venue.Root.Children.Add(Card(prop, piece.Place + new Vector2(0, 3.3f), prop.titleProp));
        return venue.Put(new SceneObject(piece.Picture) { Position = new(piece.Place, 0) }.With(prop.iconObj).With(prop));
    }

    /// <summary>Takes taps on all of a picture.</summary>
    public static BoxCollider ColliderOf(Picture picture)
    {
        var size = picture.Size / picture.PixelsPerUnit;
        return new BoxCollider { Size = size * 0.9f, Offset = (new Vector2(0.5f) - picture.Pivot) * size };
    }

    private static SceneObject Sprite(string picture) => new(picture) { Components = { new SpriteRenderer { Picture = HallArt.PictureOf(picture) } } };

    private static SceneObject Body(HallPiece piece) =>
        (piece with { At = [0, 0] }).Declare().Named("Body").With(ColliderOf(HallArt.PictureOf(piece.Picture)), new TapperSprite());

    /// <summary>The roof sign is a button, with a ring round it while something takes its time. It sorts by itself, just in front of its stand.</summary>
    private static SceneObject Sign(StoreController stand, HallPiece piece, Vector2 place)
    {
        stand.waitTime = Ring("stand_ring_fill", out stand.waitTimeFill);
        stand.restocking = Ring("bubble_fill_coral", out stand.restockingFill);
        var button = new SceneObject("Button") { Layout = Place.Center(220, 220) }
            .With(stand.waitTime, stand.restocking)
            .With(stand.upgradeButton = new Button { Sound = "SFX_Tap" }, new HoldToRepeat { Repeat = stand.BuyUpgrade });
        var stars = Kit.Effect(Effects.Stars, playsAtOnce: false);
        stand.objUpgrade = stars.Get<ParticleEmitter>();
        return InWorld("Sign", place, new(piece.Scale / HallArt.PixelsPerUnit), SpriteOrder.Layer, SpriteOrder.At(piece.Place.Y) + 1).With(button, stars);
    }

    private static SceneObject Ring(string fill, out Image image) => Kit.Image(HallArt.PictureOf("stand_ring"), 220, 220).Named(fill).With(
        new SceneObject("Fill") { Layout = Place.Fill(), Components = { new Image { Picture = HallArt.PictureOf(fill), Fill = FillMode.Clockwise }.As(out image) } }).Off();

    private static SceneObject FreePlace(Vector2 size)
    {
        var picture = HallArt.PictureOf("stand_empty");
        var button = Kit.Pressable(new ButtonLook { Normal = picture }, null);
        button.Layout!.Pivot = picture.Pivot;
        return InWorld("Free place", default, size / HallArt.PixelsPerUnit, SpriteOrder.Layer).With(button);
    }

    /// <summary>Hangs under a place, as far inside as it must be to show whole, and in front of the HUD's countdowns.</summary>
    private static SceneObject Card(BaseStoreController store, Vector2 place, params ReadOnlySpan<SceneObject> content)
    {
        var icon = Kit.Image(null, 0, 0).At(Place.TopLeft(24, 14, 68, 68));
        store.icon = icon.Get<Image>();
        var farthest = HallView.Reach.X - CardWidth * CardScale / 2 - 0.6f;
        return InWorld("Card", new(Math.Clamp(place.X, -farthest, farthest), place.Y - 1.1f), new(CardScale), SortingLayers.UI, 1)
            .With(Kit.Plate(icon).With(content).Named("Plate").At(Place.Center(CardWidth, 196)).Off())
            .With(store.animatorController = new Animator { Controller = CardMovement });
    }

    private static SceneObject Line(string name, float y, out Label value) => new SceneObject(name) { Layout = Place.TopStrip(y, 40, 28, 28) }.With(
        Kit.Text(name, TextStyles.Small).At(Place.Fill(0, 0, 120, 0)),
        Kit.Text("", Value).At(Place.RightStrip(0, 130)).Part(out value));

    private static SceneObject InWorld(string name, Vector2 place, Vector2 scale, string layer, int order = 0) => new(name)
    {
        Position = new(place, 0),
        Scale = scale,
        Components = { new Canvas { Space = CanvasSpace.World, SortingLayer = layer, SortingOrder = order } },
    };

    private static AnimatorController CardMovement { get; } = new()
    {
        new AnimatorState("Hidden", new AnimationClip { { "Plate", AnimationClip.Active(1) } }),
        new AnimatorState(BaseStoreController.DisplayOn, new AnimationClip
        {
            { "Plate", AnimationClip.Active(0) },
            { "Plate", Channel.Scale, AnimationCurve.Between(0, 1, 0.24f, Easing.OutBack) },
        }),
        new AnimatorState(BaseStoreController.DisplayOff, new AnimationClip { { "Plate", Channel.Scale, AnimationCurve.Between(1, 0, 0.14f, Easing.InCubic) } }) { Next = "Hidden" },
    };
}
