using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How photo mode looks: the frame on the darkened academy, the release at the foot.</summary>
internal static class PhotoModeScreen
{
    private const float FrameSide = 700, SizeStep = 60;

    public static SceneObject Declare(PictureCameraController photos, int order)
    {
        var size = new MovePictureCamera();
        photos.pictureArea = Frame().With(size);
        photos.backButtonCamera = Kit.Round("back", photos.HideCamera).Named("Back").At(Place.TopLeft(32, 28, 96, 104));
        photos.mainContainer = new SceneObject("Viewfinder")
        {
            Layout = Place.Fill(),
            Components = { new DarkSurround { Hole = photos.pictureArea, Tint = Color.Hex("#26143A") with { A = 0.6f } } },
            Children =
            {
                photos.pictureArea,
                Release(photos.TakePicture),
                Kit.Round("plus", () => size.Resize(SizeStep)).Named("Larger").At(Place.Bottom(206, 96, 104, 579), Place.Bottom(86, 96, 104, 290)),
                Kit.Round("minus", () => size.Resize(-SizeStep)).Named("Smaller").At(Place.Bottom(86, 96, 104, 579), Place.Bottom(86, 96, 104, 410)),
                photos.backButtonCamera,
                Share("share", "@Share_Frame", () => Zevra.Share?.ShareView(photos.pictureArea, photos.mainContainer, photos.album)).At(Place.TopRight(190, 28, 96, 104)),
                Share("computer", "@Share_Window", () => Zevra.Share?.ShareView(null, photos.mainContainer, photos.album)).At(Place.TopRight(40, 28, 96, 104)),
            },
        };
        photos.album = Kit.Round("photo-card", photos.OpenAlbum).Named("Album").At(Place.Bottom(86, 96, 104, -580), Place.Bottom(86, 96, 104, -350)).With(
            Kit.Count("").At(Place.TopRight(-20, -14, 0, 44)).Part(out Label count));
        photos.albumCount = count;
        photos.print = PhotoPaper.Declare(PhotoPaper.Large, out photos.printed, out photos.printedDate).Named("Print").Off();
        photos.flash = new SceneObject("Flash") { Layout = Place.Fill(), Components = { new Panel { Tint = Color.White } } }.Off();
        photos.stage = new SceneObject("Stage")
        {
            Layout = Place.Fill(),
            // Presses beside the buttons must not reach the academy.
            Components = { new Panel { Tint = Color.Clear, CatchesPointer = true }, new PhotoGround() },
            Children = { photos.mainContainer, photos.album, photos.print, photos.flash },
        }.Off();
        return new SceneObject("Photos")
        {
            Layout = Place.Fill(),
            Components = { new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = order }, photos },
            Children = { photos.stage },
        };
    }

    private static SceneObject Share(string icon, string text, Action clicked) =>
        Kit.Round(icon, clicked).Named(text[1..]).With(Kit.Text(text, TextStyles.Number).At(Place.Bottom(-36, 146, 34)));

    private static SceneObject Frame() => new("Frame")
    {
        Layout = Place.Center(FrameSide, FrameSide),
        Components = { new Panel { Tint = Color.Clear, CatchesPointer = true } },
        Children =
        {
            Line(Place.LeftStrip(0, 3, 30, 30), 1 / 3f, 0), Line(Place.LeftStrip(0, 3, 30, 30), 2 / 3f, 0),
            Line(Place.BottomStrip(0, 3, 30, 30), 0, 1 / 3f), Line(Place.BottomStrip(0, 3, 30, 30), 0, 2 / 3f),
            Kit.Frame("viewfinder").At(Place.Fill(-11, -11, -11, -11)),
        },
    };

    /// <summary>Thirds help to place what the picture is about.</summary>
    private static SceneObject Line(RectLayout place, float x, float y)
    {
        place.AnchorMin += new Vector2(x, y);
        place.AnchorMax += new Vector2(x, y);
        return new SceneObject("Third") { Layout = place, Components = { new Panel { Tint = Color.White with { A = 0.4f } } } };
    }

    private static SceneObject Release(Action clicked)
    {
        const float Side = 166, Scale = 1.35f;
        // The ring around the button is pressed with it.
        var reach = new SceneObject("Reach") { Layout = Place.Center(Side / Scale, Side / Scale), Components = { new Panel { Tint = Color.Clear, CatchesPointer = true } } };
        var button = Kit.Round("camera", clicked, Looks.RoundPink).With(reach);
        button.Scale = new Vector2(Scale);
        return Disc(Side, Palette.Ink, Disc(Side - 8, Color.White, button)).Named("Release").At(Place.Bottom(30, Side, Side));
    }

    private static SceneObject Disc(float size, Color color, SceneObject inner) => new("Disc")
    {
        Layout = Place.Center(size, size),
        Components = { new Panel { Tint = color, CornerRadius = size / 2 } },
        Children = { inner },
    };
}
