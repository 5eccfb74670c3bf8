using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The buttons over a selected piece, and the ring that fills while it is held. They are made when first wanted.</summary>
public sealed class FurnitureCanvas : Component
{
    private const float ButtonPitch = 144, ButtonHeight = 104, LabelHeight = 100;

    private readonly Canvas canvas = new() { Space = CanvasSpace.World };
    private PlaceableDecorationItemController? controller;
    private SceneObject? sign, controls, holdIcon;
    private Image? holdFillImage;

    /// <param name="top">Where the piece ends.</param>
    internal static SceneObject Declare(Vector2 top)
    {
        var buttons = new FurnitureCanvas();
        return new SceneObject("Canvas")
        {
            Position = new(top.X, top.Y + 0.1f, 0),
            Components = { buttons, buttons.canvas },
        };
    }

    protected override void OnCreate() => controller = Object.GetInParents<PlaceableDecorationItemController>();

    public void SetCanvasSorting()
    {
        if (controller?.currentRoom is { } room) canvas.SortingOrder = room.FurnitureSorting + 1;
    }

    public void ShowControls(bool on)
    {
        holdIcon?.Active = false;
        if (on) controls ??= Add(MakeControls());
        controls?.Active = on;
        controller?.ShimmerThrough(on);
    }

    public void ShowHoldIcon(bool on, float progress)
    {
        if (on) holdIcon ??= Add(MakeHoldIcon());
        holdIcon?.Active = on;
        holdFillImage?.FillAmount = progress;
    }

    private SceneObject Add(SceneObject part)
    {
        sign ??= new SceneObject("Sign") { Layout = Place.Center(0, 0), Components = { new ScreenSized() }, Parent = Object };
        part.Parent = sign;
        return part;
    }

    private SceneObject MakeControls()
    {
        // The piece stays where it is, so nothing here may look like a refusal.
        var row = Kit.Row(0, Kit.WorldButton("cross-quiet", "@Decoration_Close", PressCancelButton))
            .At(Place.Center(4 * ButtonPitch, ButtonHeight, 0, LabelHeight + ButtonHeight / 2));
        // Pieces on the wall have no other side.
        if (controller!.PlaceableType != PlaceableType.Wall) row.Children.Add(Kit.WorldButton("rotate", "@Options_Turn", PressRotateButton));
        return row.With(new StaysInView()).With(
            Kit.WorldButton("store-away", "@Decoration_Store", PressStoreButton),
            Kit.WorldButton("check", "@Decoration_Place", PressAcceptButton, Looks.RoundMint));
    }

    private SceneObject MakeHoldIcon()
    {
        var ring = Kit.Ring(out holdFillImage).With(Kit.Icon("hand", 56));
        ring.Layout!.Position = new(0, ring.Layout.Size.Y / 2);
        return ring;
    }

    private void PressAcceptButton()
    {
        controller!.Deselect();
        Zevra.AudioManager?.PlaySFXByName("SFX_Pop1");
    }

    private void PressStoreButton() => controller!.StorePlaceable();

    private void PressRotateButton() => controller!.Rotate(controller.currentRoom!.Grid.CellAt(controller.CurrentPos), freeFirst: true);

    private void PressCancelButton() => controller!.Deselect();

    /// <summary>Keeps the buttons inside the window when the piece stands at its edge, and below a note.</summary>
    private sealed class StaysInView : Component
    {
        private const float Height = LabelHeight + ButtonHeight / 2, NoteRoom = NotePlace.AsideTop + NotePlace.Height + 12;

        protected override void OnLateUpdate()
        {
            var (unit, seen, foot) = (ScreenSized.UnitsPerPixel, ZTGameManager.CameraController.FreeView, Object.Parent!.WorldPosition.AsVector2());
            var half = Object.Size.X / 2;
            if (seen.Width < 2 * half * unit) return;
            var (lowest, highest) = (seen.Min + new Vector2(half, Height) * unit, seen.Max - new Vector2(half, NoteRoom + ButtonHeight / 2) * unit);
            Object.Layout!.Position = (Vector2.Clamp(foot + new Vector2(0, Height * unit), lowest, highest) - foot) / unit;
        }
    }
}
