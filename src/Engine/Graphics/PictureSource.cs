using SkiaSharp;
using Svg.Model.Services;
using Svg.Skia;

namespace Encore.Engine;

/// <summary>What a picture is painted from, at any scale. Used on workers.</summary>
internal abstract class PictureSource : IDisposable
{
    /// <summary>Pictures of one group are packed into the same atlas pages, so that drawing them needs few texture changes.</summary>
    public required string Group { get; init; }

    /// <summary>Takes so long to paint that the game rather goes on without it for some frames.</summary>
    public virtual bool MayComeLate => false;

    /// <summary>More pixels than this per unit of the drawing show nothing new.</summary>
    public virtual float SharpestScale => 8;

    /// <summary>Paints the drawing in its own units from the upper left corner.</summary>
    public abstract void Paint(SKCanvas canvas);

    public virtual void Dispose() { }
}

/// <summary>A drawing read from an SVG file on first use and then kept as drawing commands, which are small.</summary>
internal sealed class SvgSource(string file) : PictureSource
{
    private static readonly SkiaModel Model = new(new SKSvgSettings());
    private static readonly SkiaSvgAssetLoader Loader = new(Model);

    private readonly Lock reading = new();
    private SKPicture? commands;

    public override void Paint(SKCanvas canvas)
    {
        lock (reading) commands ??= Read();
        canvas.Translate(-commands.CullRect.Left, -commands.CullRect.Top);
        canvas.DrawPicture(commands);
    }

    public override void Dispose()
    {
        lock (reading)
        {
            commands?.Dispose();
            commands = null;
        }
    }

    private SKPicture Read() => ReadCommands() ?? Parse();

    /// <summary>The build leaves the commands of the game's own drawings beside them.</summary>
    private SKPicture? ReadCommands()
    {
        var commands = Path.ChangeExtension(file, ".skp");
        if (!File.Exists(commands)) return null;
        using var data = SKData.Create(commands);
        return SKPicture.Deserialize(data);
    }

    private SKPicture Parse() =>
        SvgService.Open(file) is { } document && SKSvg.ToPicture(document, Model, Loader) is { } read
            ? read
            : throw new InvalidDataException($"\"{file}\" holds no drawing.");
}

/// <summary>Pixels in memory: a photo, or what code painted.</summary>
internal sealed class ImageSource(SKImage image) : PictureSource
{
    // Downscaled on a worker and with care; the atlas is then drawn at nearly its own size.
    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public override float SharpestScale => 1;

    public override void Paint(SKCanvas canvas) => canvas.DrawImage(image, 0, 0, Smooth, null);

    public override void Dispose() => image.Dispose();
}

/// <summary>A photo in a file of the player's. It is read whenever the picture shows at a new size and takes no memory between.</summary>
internal sealed class StoredSource(Storage storage, string file, SKSizeI size) : PictureSource
{
    public override bool MayComeLate => true;

    public override float SharpestScale => 1;

    public override void Paint(SKCanvas canvas)
    {
        using var data = storage.Read(file) is { } bytes ? SKData.CreateCopy(bytes) : null;
        using var image = data is null ? null : SKImage.FromEncodedData(data);
        if (image is not null) canvas.DrawImage(image, SKRect.Create(size), ImageSource.Smooth);
    }
}
