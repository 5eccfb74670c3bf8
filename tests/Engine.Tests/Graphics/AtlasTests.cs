using SkiaSharp;

namespace Encore.Engine.Tests;

public sealed class AtlasTests : IDisposable
{
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(64, 64));
    private readonly GraphicsDevice device = new();

    public void Dispose()
    {
        device.Dispose();
        surface.Dispose();
    }

    [Fact]
    public void Packed_rectangles_lie_on_the_page_and_never_on_each_other()
    {
        var random = new Random(7);
        var packer = new Packer(500, 500);
        var taken = new List<SKRectI>();
        var misses = 0;
        while (misses < 20)
        {
            var (w, h) = (random.Next(1, 90), random.Next(1, 90));
            if (packer.Place(w, h) is not { } place)
            {
                misses++;
                continue;
            }
            var added = SKRectI.Create(place.X, place.Y, w, h);
            Assert.True(new SKRectI(0, 0, 500, 500).Contains(added));
            Assert.DoesNotContain(taken, t => t.IntersectsWith(added));
            taken.Add(added);
        }
        Assert.True(taken.Sum(t => (long)t.Width * t.Height) > 500 * 500 * 0.75);
    }

    [Fact]
    public void A_new_density_brings_sharper_pictures_without_a_frame_that_lacks_them()
    {
        using var folder = new ArtFolder();
        folder.Add("box.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="16" height="16"><rect width="16" height="16" fill="#F00"/></svg>""");
        var picture = Pictures.Load(folder.Path("box"));
        Frame();
        Assert.Equal(16, picture.Current!.Ink.Width * picture.Current.ExactScale.X);

        device.Density = 2.5f;
        for (var i = 0; i < 200 && (picture.Current?.Scale != 2.5f || device.WantsFrame); i++)
        {
            Frame();
            Assert.Equal(SKColors.Red, surface.PeekPixels().GetPixelColor(20, 20));
            if (device.WantsFrame) device.Atlases.WaitForWorkers();
        }
        Assert.Equal(40, picture.Current!.Ink.Width * picture.Current.ExactScale.X);

        // The page for the old density goes once nothing needs it.
        for (var i = 0; i < 200; i++) Frame();
        Assert.Single(device.Atlases.Pages);

        void Frame() => device.Draw(surface.Canvas, painter =>
        {
            painter.Canvas.Clear();
            painter.Transform = System.Numerics.Matrix3x2.CreateScale(device.Density);
            painter.Draw(picture, new Rect(0, 0, 16, 16), Color.White);
        });
    }

    [Fact]
    public void A_picture_that_vanished_in_a_tiny_window_is_back_in_a_large_one()
    {
        using var folder = new ArtFolder();
        folder.Add("freckle.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="640" height="640"><rect y="620" width="20" height="20" fill="#F00"/></svg>""");
        var picture = Pictures.Load(folder.Path("freckle"));
        device.Density = 1 / 1080f;
        Frame();
        Assert.Equal(default, surface.PeekPixels().GetPixelColor(0, 0));

        device.Density = 0.2f;
        Frame();
        Assert.Equal(SKColors.Red, surface.PeekPixels().GetPixelColor(1, 1));

        void Frame() => device.Draw(surface.Canvas, painter =>
        {
            painter.Canvas.Clear();
            painter.Transform = System.Numerics.Matrix3x2.CreateScale(device.Density);
            painter.Draw(picture, new Rect(0, 0, 640, 640), Color.White);
        });
    }

    [Fact]
    public void Released_and_broken_pictures_draw_nothing()
    {
        using var folder = new ArtFolder();
        folder.Add("broken.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="16" height="16"><rect width=""");
        var broken = Pictures.Load(folder.Path("broken"));
        var gone = Stage.Square(Color.White);
        Draw();
        Pictures.Release(gone);
        Draw();
        Assert.Equal(default, surface.PeekPixels().GetPixelColor(5, 5));

        void Draw() => device.Draw(surface.Canvas, painter =>
        {
            painter.Canvas.Clear();
            painter.Draw(gone, new Rect(0, 0, 16, 16), Color.White);
            painter.Draw(broken, new Rect(0, 0, 16, 16), Color.White);
        });
    }

    [Fact]
    public void A_recorded_frame_outlives_the_pictures_in_it()
    {
        using var recorder = new SKPictureRecorder();
        var picture = Stage.Square(Color.White);
        device.Draw(recorder.BeginRecording(SKRect.Create(64, 64)), painter => painter.Draw(picture, new Rect(0, 0, 16, 16), Color.White), sharp: true);
        using var frame = recorder.EndRecording();
        Pictures.Release(picture);
        Assert.Empty(device.Atlases.Pages);
        surface.Canvas.DrawPicture(frame);
        Assert.Equal(SKColors.White, surface.PeekPixels().GetPixelColor(5, 5));
    }

    [Fact]
    public void A_picture_made_of_others_comes_late_rather_than_hold_up_the_frame()
    {
        Pictures.Declare("late/square", new(10, 10), static () => [new(Stage.Square(Color.White), System.Numerics.Matrix3x2.Identity, Color.White)]);
        Draw();
        Assert.Equal(default, surface.PeekPixels().GetPixelColor(5, 5));
        device.Atlases.WaitForWorkers();
        Draw();
        Assert.Equal(SKColors.White, surface.PeekPixels().GetPixelColor(5, 5));

        void Draw() => device.Draw(surface.Canvas, static painter =>
        {
            painter.Canvas.Clear();
            painter.Draw(Pictures.Load("late/square"), new Rect(0, 0, 16, 16), Color.White);
        });
    }
}
