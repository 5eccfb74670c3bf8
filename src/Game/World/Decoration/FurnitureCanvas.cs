using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The buttons over a selected piece, and the ring that fills while it is held.</summary>
public sealed class FurnitureCanvas : Component
{
    private const float ButtonPitch = 144;

    private readonly Canvas canvas = new() { Space = CanvasSpace.World };
    private readonly Image holdFillImage = new() { Picture = Kit.Piece("ring-fill"), Fill = FillMode.Clockwise };
    private readonly SceneObject controls, holdIcon;
    private PlaceableDecorationItemController? controller;

    /// <param name="turns">Pieces on the wall have no side to turn to.</param>
    private FurnitureCanvas(bool turns)
    {
        controls = Kit.Row(0, Button("cross", "@Decoration_Undo", PressCancelButton)).Named("Controls");
        if (turns) controls.Children.Add(Button("rotate", "@Decoration_Turn", PressRotateButton));
        controls.Children.Add(Button("store-away", "@Decoration_Store", PressStoreButton));
        controls.Children.Add(Button("check", "@Decoration_Place", PressAcceptButton, Looks.RoundMint));
        holdIcon = Kit.Frame("ring-track", new SceneObject("Fill") { Layout = Place.Fill(), Components = { holdFillImage } }).Named("Hold");
        controls.Active = holdIcon.Active = false;
    }

    /// <param name="height">Where the piece ends.</param>
    /// <param name="turns">Pieces on the wall have no side to turn to.</param>
    internal static SceneObject Declare(float height, bool turns)
    {
        var buttons = new FurnitureCanvas(turns);
        return new SceneObject("Canvas")
        {
            Position = new(0, height + 0.1f, 0),
            Components = { buttons, buttons.canvas },
            Children =
            {
                new SceneObject("Sign") { Layout = Place.Center(0, 0), Components = { new ScreenSized() } }
                    .With(buttons.controls.At(Place.Center(4 * ButtonPitch, 150, 0, 90)), buttons.holdIcon.At(Place.Center(110, 110, 0, 70))),
            },
        };
    }

    private static SceneObject Button(string icon, string text, Action pressed, ButtonLook? look = null) =>
        new SceneObject(icon) { Layout = Place.Center(ButtonPitch, 150) }.With(
            Kit.Round(icon, pressed, look).At(Place.Top(0, 96, 104)),
            Kit.Text(text, TextStyles.Number).At(Place.Bottom(0, ButtonPitch, 40)));

    protected override void OnCreate() => controller = Object.GetInParents<PlaceableDecorationItemController>();

    public void SetCanvasSorting()
    {
        if (controller?.currentRoom is { } room) canvas.SortingOrder = room.FurnitureSorting + 1;
    }

    public void ShowControls(bool on)
    {
        holdIcon.Active = false;
        controls.Active = on;
    }

    public void ShowHoldIcon(bool on, float progress)
    {
        holdIcon.Active = on;
        holdFillImage.FillAmount = progress;
    }

    private void PressAcceptButton()
    {
        controller!.Deselect();
        Zevra.AudioManager?.PlaySFXByName("SFX_Pop1");
    }

    private void PressStoreButton() => controller!.StorePlaceable();

    private void PressRotateButton() => controller!.Rotate(controller.currentRoom!.Grid.CellAt(controller.CurrentPos), freeFirst: true);

    private void PressCancelButton() => controller!.Deselect();
}
