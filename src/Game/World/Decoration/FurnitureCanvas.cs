using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The buttons over a selected piece, and the ring that fills while it is held. They are made when first wanted.</summary>
public sealed class FurnitureCanvas : Component
{
    private const float ButtonWidth = 144, ButtonPitch = 186;

    /// <summary>From the piece's end to the middle of the buttons.</summary>
    private const float Rise = 152;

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
        var row = Kit.Row(ButtonPitch - ButtonWidth).At(Place.Center(3 * ButtonPitch, 104, 0, Rise));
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

    /// <summary>Keeps the buttons inside the window when the piece stands at its edge, and below a note.</summary>
    private sealed class StaysInView : Component
    {
        protected override void OnLateUpdate()
        {
            var (unit, foot) = (ScreenSized.UnitsPerPixel, Object.Parent!.WorldPosition.AsVector2());
            var (area, aside) = (Kit.WorldButtonArea, new Vector2((Object.Children.Count - 1) * ButtonPitch / 2, 0));
            var place = ZTGameManager.CameraController.PlaceInView(foot + new Vector2(0, Rise * unit), Rect.FromCorners(area.Min - aside, area.Max + aside));
            Object.Layout!.Position = (place - foot) / unit;
        }
    }
}
