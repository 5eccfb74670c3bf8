using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class PainterTests
{
    private static readonly Rect Whole = new(0, 0, 40, 40);

    [Fact]
    public void Pictures_stretch_turn_and_mirror_with_the_transform()
    {
        var picture = Sheet.Quarters();
        var shot = Sheet.Draw(160, 40, painter =>
        {
            var sheet = painter.Transform;
            painter.Draw(picture, Whole, Color.White);
            painter.Transform = Matrix3x2.CreateScale(-1, 1) * Matrix3x2.CreateTranslation(80, 0) * sheet;
            painter.Draw(picture, Whole, Color.White);
            painter.Transform = Matrix3x2.CreateRotation(MathF.PI / 2) * Matrix3x2.CreateTranslation(120, 0) * sheet;
            painter.Draw(picture, Whole, Color.White);
            painter.Transform = sheet;
            painter.Draw(picture, Whole with { Min = new Vector2(120, 0) }, Sheet.Red);
        });
        Assert.Equal("red green blue white", Corners(0));
        Assert.Equal("green red white blue", Corners(40));
        Assert.Equal("green white red blue", Corners(80));
        Assert.Equal("red black black red", Corners(120));

        string Corners(int x) => $"{shot.At(x + 10, 30)} {shot.At(x + 30, 30)} {shot.At(x + 10, 10)} {shot.At(x + 30, 10)}";
    }

    [Fact]
    public void Pictures_can_be_made_of_others()
    {
        var quarters = Sheet.Quarters();
        Pictures.Declare("made/of-others", new Vector2(40, 20), () =>
        [
            new PictureLayer(quarters, Matrix3x2.CreateTranslation(10, 0), Color.White),
            new PictureLayer(quarters, Matrix3x2.CreateScale(0.5f) * Matrix3x2.CreateTranslation(30, 10), Sheet.Green),
        ]);
        var shot = Sheet.Draw(40, 20, p => p.Draw(Pictures.Load("made/of-others"), new Rect(0, 0, 40, 20), Color.White));
        Assert.Equal("black red green black", $"{shot.At(5, 15)} {shot.At(15, 15)} {shot.At(25, 15)} {shot.At(35, 15)}");
        Assert.Equal("black blue white green", $"{shot.At(5, 5)} {shot.At(15, 5)} {shot.At(25, 5)} {shot.At(38, 2)}");
    }

    [Theory]
    [InlineData(FillMode.FromLeft, 0.5f, "red black blue black")]
    [InlineData(FillMode.FromRight, 0.5f, "black green black white")]
    [InlineData(FillMode.FromBottom, 0.5f, "black black blue white")]
    [InlineData(FillMode.FromTop, 0.5f, "red green black black")]
    [InlineData(FillMode.Clockwise, 0.25f, "black green black black")]
    [InlineData(FillMode.Clockwise, 0.5f, "black green black white")]
    [InlineData(FillMode.Clockwise, 0.75f, "black green blue white")]
    [InlineData(FillMode.Clockwise, 1, "red green blue white")]
    [InlineData(FillMode.FromLeft, 0, "black black black black")]
    [InlineData(FillMode.FromTop, 7, "red green blue white")]
    public void A_fill_uncovers_part_of_a_picture(FillMode mode, float amount, string expected)
    {
        var picture = Sheet.Quarters();
        var shot = Sheet.Draw(40, 40, p => p.DrawFilled(picture, Whole, Color.White, mode, amount));
        Assert.Equal(expected, $"{shot.At(10, 30)} {shot.At(30, 30)} {shot.At(10, 10)} {shot.At(30, 10)}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.7f)]
    [InlineData(1.37f)]
    public void Slices_keep_their_size_and_show_no_seams(float density)
    {
        // A red frame 4 wide around green.
        var picture = Stage.Paint(20, 20, (x, y) => x is < 4 or >= 16 || y is < 4 or >= 16 ? Sheet.Red : Sheet.Green);
        picture.Slices = new Margins(6);
        var device = GraphicsDevice.Current ?? new GraphicsDevice();
        device.Density = density;
        var shot = Sheet.Draw(200, 100, painter =>
        {
            painter.Transform = Matrix3x2.CreateScale(density) * painter.Transform;
            painter.DrawSliced(picture, new Rect(10.3f, 10.6f, 100, 40), Color.White);
        });
        device.Density = 1;

        // Away from the borders, where a pixel may hold a part of each, every one has its own colour.
        var frame = new[] { 12, 108 };
        foreach (var x in frame) Assert.Equal("red", At(x, 30));
        foreach (var y in new[] { 12.6f, 48.6f }) Assert.Equal("red", At(60, y));
        for (var x = 17; x < 104; x++) Assert.Equal("green", At(x, 30));
        for (var y = 18; y < 44; y++) Assert.Equal("green", At(60, y));

        string At(float x, float y) => shot.At((int)(x * density), (int)(y * density));
    }

    [Fact]
    public void Slices_that_reach_beyond_what_is_drawn_show_nothing_of_other_pictures()
    {
        var picture = Stage.Paint(20, 20, static (x, y) => x is >= 6 and < 14 && y is >= 6 and < 14 ? Sheet.Green : Color.Clear);
        picture.Slices = new Margins(1);
        var others = Enumerable.Range(0, 40).Select(static _ => Stage.Paint(12, 12, static (_, _) => Sheet.Red)).ToList();
        var shot = Sheet.Draw(40, 20, painter =>
        {
            // They come to lie around it in the atlas.
            foreach (var other in others[..20]) painter.Draw(other, new Rect(0, 0, 12, 12), Color.White);
            painter.DrawSliced(picture, new Rect(20, 0, 20, 20), Color.White);
            foreach (var other in others[20..]) painter.Draw(other, new Rect(0, 0, 12, 12), Color.White);
        });
        Assert.Equal("green", shot.At(30, 10));
        for (var i = 0; i < 400; i++) Assert.NotEqual("red", shot.At(20 + i % 20, i / 20));
    }

    [Fact]
    public void What_comes_later_lies_above_whether_letters_or_pictures()
    {
        using var text = new TextBlock("llllllllll", new TextStyle { Size = 30, Weight = FontWeight.ExtraBold, Color = Sheet.Green, OutlineWidth = 9, Outline = Sheet.Green });
        var cover = Stage.Square(Sheet.Red);
        var shot = Sheet.Draw(100, 40, painter =>
        {
            painter.Draw(cover, new Rect(0, 0, 100, 40), Color.White);
            painter.Draw(text, new Vector2(0, 40), Color.White);
            painter.Draw(cover, new Rect(0, 0, 30, 40), Sheet.Red);
            painter.FillRect(new Rect(30, 0, 10, 40), Sheet.Blue);
        });
        Assert.Equal("red blue green", $"{shot.At(20, 20)} {shot.At(35, 20)} {shot.At(50, 20)}");
    }

    [Fact]
    public void Clips_opacity_and_grey_end_where_they_are_told()
    {
        var red = Stage.Square(Sheet.Red);
        var green = Stage.Square(Sheet.Green);
        var shot = Sheet.Draw(60, 10, painter =>
        {
            painter.PushClip(new Rect(0, 0, 5, 10));
            painter.Draw(red, new Rect(0, 0, 10, 10), Color.White);
            painter.PopClip();
            painter.Opacity = 0.5f;
            painter.Draw(red, new Rect(10, 0, 10, 10), Color.White);
            painter.Opacity = 1;
            painter.IsGrey = true;
            painter.Draw(green, new Rect(20, 0, 10, 10), new Color(0.7f, 0.7f, 0.7f));
            painter.IsGrey = false;
            painter.Draw(red, new Rect(30, 0, 10, 10), Color.White);
        });
        Assert.Equal("red black dark red grey red black", string.Join(' ', new[] { 2, 8, 15, 25, 35, 45 }.Select(x => shot.At(x, 5))));
    }

    [Fact]
    public void A_resting_frame_allocates_nothing()
    {
        var picture = Sheet.Quarters();
        picture.Slices = new Margins(5);
        using var text = new TextBlock("Rest <wave>and move</wave>", new TextStyle { Outline = Color.Black });
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(100, 100));
        using var device = new GraphicsDevice();
        Action<Painter> draw = painter =>
        {
            for (var i = 0; i < 50; i++) painter.Draw(picture, new Rect(i, i, 20, 20), Sheet.Red);
            painter.DrawSliced(picture, new Rect(0, 0, 80, 30), Color.White);
            painter.FillRect(new Rect(5, 5, 20, 20), Color.Black, 4);
            painter.PushClip(new Rect(0, 0, 50, 50), 5);
            painter.Draw(text, new Vector2(0, 50), Color.White.WithAlpha(0.5f));
            painter.PopClip();
        };
        for (var i = 0; i < 70; i++) device.Draw(surface.Canvas, draw);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) device.Draw(surface.Canvas, draw);
        // The runtime itself may note down a few bytes.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 200);
    }
}
