using SkiaSharp;

namespace Encore.Engine.Tests;

public sealed class BatchTests
{
    [Theory]
    [InlineData(50, 50, 500, 4)]
    [InlineData(50, 50, 70, 8)]
    [InlineData(105, 50, 20, 3)]
    [InlineData(300, 50, 20, 0)]
    public void A_shape_is_cut_to_the_surface_and_its_picture_stays_in_place(float x, float y, float reach, int corners)
    {
        SKPoint[] diamond = [new(x - reach, y), new(x - 1, y - reach), new(x + reach, y), new(x + 1, y + reach)];
        var left = new Batch.Vertex[16];
        var count = Batch.Cut([.. diamond.Select(static point => new Batch.Vertex(point, TexelOf(point)))], new SKRect(0, 0, 100, 100), left);
        Assert.Equal(corners, count);
        Assert.All(left[..count], static corner =>
        {
            Assert.True(new SKRect(-0.01f, -0.01f, 100.01f, 100.01f).Contains(corner.Position));
            Assert.InRange(SKPoint.Distance(TexelOf(corner.Position), corner.Texel), 0, 0.01f);
        });
    }

    private static SKPoint TexelOf(SKPoint point) => new(2 * point.X + point.Y, point.X - point.Y + 7);
}
