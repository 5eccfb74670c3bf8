using System.Numerics;
using SkiaSharp;

namespace Encore.Engine.Tests;

public sealed class BackdropTests : IDisposable
{
    private const int Size = 64;

    private readonly GraphicsDevice device = new();
    private readonly SKPictureRecorder recorder = new();
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Size, Size)), sharp = SKSurface.Create(new SKImageInfo(Size, Size));
    private readonly Picture lawn = Sheet.Quarters(), wall = Sheet.Quarters();
    private Vector2 place;
    private float turn;
    private float haze = 0.5f;

    public void Dispose()
    {
        surface.Dispose();
        sharp.Dispose();
        recorder.Dispose();
        device.Dispose();
    }

    [Fact]
    public void What_rests_behind_a_moving_thing_is_drawn_as_one_picture()
    {
        var first = Frame();
        for (var i = 0; i < 100; i++) Frame();
        Assert.InRange(Frame(), 1, first - 10);
    }

    [Fact]
    public void A_frame_looks_the_same_whether_its_back_rests_or_not()
    {
        for (var i = 0; i < 300; i++)
        {
            // The ground rests, moves a little, rests again, and loses its middle; now and then a sharp picture is taken in between.
            if (i is > 80 and < 90) place.X += 0.7f;
            if (i == 150) Pictures.Release(wall);
            if (i > 200) haze = 0.5f + i % 2 * 0.1f;
            Frame();
            if (i % 7 != 0) continue;
            device.Draw(sharp.Canvas, Draw, sharp: true);
            Assert.Equal(Pixels.Read(sharp).Bytes, Pixels.Read(surface).Bytes);
        }
    }

    /// <summary>Answers how much there was to do.</summary>
    private int Frame()
    {
        turn += 0.1f;
        device.Draw(recorder.BeginRecording(SKRect.Create(Size, Size)), Draw);
        using var frame = recorder.EndRecording();
        surface.Canvas.DrawPicture(frame);
        return frame.ApproximateOperationCount;
    }

    private void Draw(Painter painter)
    {
        painter.FillRect(new Rect(0, 0, Size, Size), Color.Black);
        painter.Transform = new Matrix3x2(1, 0, 0, -1, place.X, Size + place.Y);
        painter.FillRect(new Rect(-1, 20.3f, Size + 2, 30), Color.Hex("#FF5C8A").WithAlpha(haze));
        for (var i = 0; i < 16; i++) painter.Draw(lawn, new Rect(i % 4 * 16, i / 4 * 16, 16, 16), Color.White);
        painter.Draw(wall, new Rect(5.5f, 5.5f, 40, 30), Color.White.WithAlpha(haze));
        painter.Draw(lawn, new Rect(30, 3, 20, 20), Color.White.WithAlpha(0.7f));
        painter.Transform = Matrix3x2.CreateRotation(turn) * painter.Transform;
        painter.Draw(lawn, new Rect(10, 10, 20, 20), Color.White);
    }
}
