/*
 * Builds the idol tray and its cards as trees of scene objects, and hands their parts to the
 * components that run them. Declare makes the popup, inactive, around an empty row; Card makes one
 * cell with a RiroSelectorViewItem on it. The item moves only the carried part, so the cell keeps
 * its place in the row. TrayPlace sizes the tray to the window.
 */
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The tray at the foot of the hall. Nothing is dimmed: the stage is where its cards go.</summary>
internal static class SelectorScreen
{
    /// <summary>
    /// Height serves twice: TrayPlace lays the tray out with it, and Declare passes Height + 80,
    /// here 452, to the popup's motion.
    /// </summary>
    private const float Height = 372, Widest = 1680, Margin = 60;

    public static SceneObject Declare()
    {
        var cards = new SceneObject("Cards") { Components = { new Row { Gap = 20, Pack = Pack.Center, Padding = new(10, 0, 10, 0) } } };
        var view = new ScrollView { Horizontal = true, Vertical = false, Overhang = new(14, 60, 14, 16) };
        var tray = Kit.Frame("tray",
            Kit.Ribbon("", 760).At(Place.Top(-60, 0, 132)).Part(out Label levels),
            new SceneObject("View") { Layout = Place.Fill(52, 96, 52, 16), Components = { view }, Children = { cards } },
            Kit.Previous().At(Place.Left(-52, 96, 104, -38)).Part(out Button previous),
            Kit.Next().At(Place.Right(-52, 96, 104, -38)).Part(out Button next),
            Kit.Close().Part(out Button close)).Named("Tray").With(new TrayPlace());
        var popup = new RiroSelectorPopup { idolsContainer = cards, scrollRect = view, textLevelRequired = levels, previous = previous, next = next, _closeButton = close };
        // Stops taps that land between the cards, which would otherwise fall through to "Beside"
        // and its TapBeside.
        tray.Get<Image>()!.CatchesPointer = true;
        return new SceneObject(RiroSelectorPopup.PopupName)
        {
            Active = false,
            Layout = Place.Fill(),
            Components =
            {
                new CanvasGroup { ShowsDisabled = false },
                new Animator { RealTime = true, Controller = PopupMotion.Tray("Tray", Height + 80, static () => new NavItemOpenLink(), static () => new NavItemCloseLink()) },
                popup,
            },
            Children =
            {
                new SceneObject("Beside")
                {
                    // Fills the whole popup and comes before the tray among the children, so it
                    // takes only the taps that miss the tray.
                    Layout = Place.Fill(),
                    Components = { new Panel { Tint = Color.Clear, CatchesPointer = true }, new Button { Clicked = popup.TapBeside, Bounces = false } },
                },
                tray,
            },
        };
    }

    /// <summary>A card in the cell that it leaves behind.</summary>
    public static SceneObject Card(out RiroSelectorViewItem item)
    {
        var face = IdolPortrait.Declare(out var portrait).With(
            Kit.Text("", TextStyles.Strong.Centered() with { Size = 24, Color = Color.Hex("#7550C8") }).At(Place.BottomStrip(26, 30, 18, 18)).Part(out Label level),
            EvolutionStars.Declare(40, out var stars).At(Place.Bottom(-12, 120, 40)));
        portrait.Caption.Object.Layout = Place.BottomStrip(54, 36, 18, 18);
        var locked = new SceneObject("Locked")
        {
            Layout = Place.Fill(),
            Components = { new Panel { Tint = Palette.Ink.WithAlpha(0.42f), CornerRadius = 34 } },
            Children = { Kit.Frame("effect-badge", Kit.Image(null, 48, 48).Part(out Image reason)).At(Place.TopRight(-12, -10, 68, 68)) },
        };
        // Off while the card rests; Lift switches it on and off.
        var glow = Kit.Glow().At(Place.Center(520, 520)).Off();
        // Two nested objects, because two movements run at once: the outer one follows the pointer
        // or the jump, while Lift shrinks, shifts and tilts the inner one. Lift also needs the
        // SortingGroup here, to raise the card above the tray's clip.
        var carried = new SceneObject("Carried")
        {
            Layout = Place.Center(200, 260),
            Components = { new SortingGroup() },
            Children = { new SceneObject("Card") { Layout = Place.Center(200, 260) }.With(glow, face, locked) },
        };
        // The local exists for the lambda below, since C# lets no lambda capture an out parameter.
        var card = item = new RiroSelectorViewItem { portrait = portrait, titleName = level, stars = stars, lockedLook = locked, iconRequest = reason, rectIcon = carried, glow = glow };
        // The faint mark lies under the carried part and shows once that has left.
        var cell = Kit.Frame("cell-empty", Kit.Icon("idols", 96).Part(out Image mark), carried).At(Place.Center(200, 260));
        mark.Tint = Color.White.WithAlpha(0.25f);
        cell.Get<Image>()!.CatchesPointer = true;
        // CanLift is asked through a lambda because it changes: it is true only from an accepted
        // press until the release, so a locked card is not lifted.
        return cell.With(card, new LiftFromList { CanLift = () => card.CanLift, Moved = card.OnDrag });
    }

    /// <summary>As wide as the window allows, with room for the arrows.</summary>
    private sealed class TrayPlace : Component
    {
        protected override void OnCreate() => OnResize();

        /// <summary>
        /// A window 1600 wide gives 1600 - 120 = 1480; from 1800 upwards the width stays 1680.
        /// </summary>
        protected override void OnResize() => Object.Layout = Place.Bottom(0, Math.Min(Widest, Canvas.WindowSize.X - 2 * Margin), Height);
    }
}
