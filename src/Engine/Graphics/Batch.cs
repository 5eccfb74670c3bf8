using System.Runtime.InteropServices;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// Gathers triangles cut from one atlas page and draws them in a single call. The library's own wrapper allocates an object and
/// wants arrays of exact length for each call, so the two native functions behind it are called here.
/// </summary>
internal sealed unsafe partial class Batch : IDisposable
{
    private const int MostVertices = 32768;
    private const uint White = uint.MaxValue;

    private readonly SKPaint paint = new();
    private SKPoint[] positions = new SKPoint[1024];
    private SKPoint[] texels = new SKPoint[1024];
    private uint[] colors = new uint[1024];
    private ushort[] indices = new ushort[1536];
    private int vertexCount;
    private int indexCount;
    private bool isTinted;
    private AtlasPage? page;

    public bool IsEmpty => indexCount == 0;

    /// <summary>Changes the colours of all that follows; only while the batch is empty.</summary>
    public SKColorFilter? Filter { set => paint.ColorFilter = value; }

    /// <summary>
    /// Whether more from that page fits without drawing first. The processor needs half the time for pictures in their own colours
    /// while none with a tint is among them; a graphics card needs time for each call.
    /// </summary>
    public bool Takes(AtlasPage from, uint color) =>
        indexCount == 0 || page == from && vertexCount < MostVertices && (from is GpuPage || isTinted == color is not White);

    /// <summary>Opens a convex shape; its corners follow in order.</summary>
    public void Begin(AtlasPage from, int corners)
    {
        page = from;
        if (vertexCount + corners > positions.Length)
        {
            Array.Resize(ref positions, positions.Length * 2);
            Array.Resize(ref texels, texels.Length * 2);
            Array.Resize(ref colors, colors.Length * 2);
        }
        if (indexCount + (corners - 2) * 3 > indices.Length) Array.Resize(ref indices, indices.Length * 2);
        for (var i = 2; i < corners; i++)
        {
            indices[indexCount++] = (ushort)vertexCount;
            indices[indexCount++] = (ushort)(vertexCount + i - 1);
            indices[indexCount++] = (ushort)(vertexCount + i);
        }
    }

    public void Corner(SKPoint position, SKPoint texel, uint color)
    {
        positions[vertexCount] = position;
        texels[vertexCount] = texel;
        colors[vertexCount++] = color;
        isTinted |= color is not White;
    }

    public void Draw(SKCanvas canvas)
    {
        if (indexCount == 0) return;
        paint.Shader = page!.Shader;
        fixed (SKPoint* at = positions, from = texels)
        fixed (uint* tints = colors)
        fixed (ushort* order = indices)
        {
            var vertices = sk_vertices_make_copy(SKVertexMode.Triangles, vertexCount, at, from, isTinted ? tints : null, indexCount, order);
            sk_canvas_draw_vertices(canvas.Handle, vertices, SKBlendMode.Modulate, paint.Handle);
            sk_vertices_unref(vertices);
        }
        // Held any longer, it would make the page copy itself when it takes the next picture.
        paint.Shader = null;
        vertexCount = indexCount = 0;
        isTinted = false;
    }

    public void Dispose() => paint.Dispose();

    [LibraryImport("libSkiaSharp")]
    private static partial nint sk_vertices_make_copy(SKVertexMode mode, int vertexCount, SKPoint* positions, SKPoint* texels, uint* colors, int indexCount, ushort* indices);

    [LibraryImport("libSkiaSharp")]
    private static partial void sk_canvas_draw_vertices(nint canvas, nint vertices, SKBlendMode mode, nint paint);

    [LibraryImport("libSkiaSharp")]
    private static partial void sk_vertices_unref(nint vertices);
}
