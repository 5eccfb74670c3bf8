/*
 * Builds the cells for dragging idols: Slot dresses a place, Idol a list cell whose inner face
 * carries the icon. Both take a component that the caller has made. Idol also stores the parts it
 * builds in the icon's fields, and reads showRequest while building, so that must be set
 * beforehand.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How idols look that can be dragged into places, and how the places look.</summary>
internal static class IdolCells
{
    public static readonly Vector2 Size = new(140, 168);

    public static SceneObject Slot(RiroDragSlotBase slot)
    {
        var frame = Kit.Frame("cell-empty", slot.ObjWithRiro, slot.riroParent).With(slot);
        slot.imgSlot.CatchesPointer = true;
        return frame;
    }

    /// <summary>A cell of the list with an idol's icon in it. Only the icon leaves.</summary>
    public static SceneObject Idol(RiroDragIconBase icon, params ReadOnlySpan<SceneObject> more)
    {
        // One ground per rarity, in the order of the enum's values; the stars below follow the
        // same order, so an index means the same rarity in both arrays.
        icon.bgRarity = [.. Enum.GetValues<Rarity>().Select(static rarity => new SceneObject("Ground")
        {
            Layout = Place.Fill(12, 12, 12, 20),
            Components = { new Panel { Tint = Kit.ColorOf(rarity), CornerRadius = 20 } },
        })];
        icon.stars = [.. Enum.GetValues<Rarity>().Select(static rarity => Kit.Icon($"rarity-{Kit.NameOf(rarity)}", 44).At(Place.TopLeft(-6, -6, 44, 44)))];
        var face = Kit.Frame("cell")
            .With(icon.bgRarity)
            .With(
                Kit.Image(null, 124, 124).At(Place.Top(11, 124, 124)).Part(out Image shadow),
                Kit.Image(null, 124, 124).At(Place.Top(7, 124, 124)).Part(out Image portrait),
                Kit.Text("", TextStyles.Number).At(Place.BottomStrip(20, 32, 8, 8)).Part(out icon.textLevel),
                EvolutionStars.Declare(30, out icon.evolution).At(Place.Bottom(-6, 90, 30)))
            .With(more)
            .With(icon.stars);
        shadow.Tint = Palette.Ink.WithAlpha(0.18f);
        // The array holds both images; the tinted one lies 4 units lower (11 against 7) as the
        // portrait's shadow.
        icon.spritesIcon = [shadow, portrait];
        if (icon.showRequest)
        {
            var request = Kit.CareBubble("heart").At(Place.TopRight(-2, -12, 132, 146));
            request.Scale = new Vector2(0.4f);
            // Relies on the bubble containing an object called "Image" that carries an Image.
            icon.requestIcon = request.Find("Image")!.Get<Image>()!;
            face.Children.Add(request);
        }
        face.Get<Image>()!.CatchesPointer = true;
        // IsLocked is read at each call, so a lock that is set later still counts.
        var lift = new LiftFromList { CanLift = () => !icon.IsLocked, Moved = icon.OnDrag };
        return Kit.Frame("cell-empty", face.At(Place.Center(Size.X, Size.Y)).With(icon.canvas, icon.group, icon, lift));
    }
}
