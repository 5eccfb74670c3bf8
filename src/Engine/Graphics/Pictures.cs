using System.Buffers.Text;
using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>Finds pictures by path. The same path always answers the same picture.</summary>
public static class Pictures
{
    private static readonly Dictionary<string, Picture?> Known = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, PictureTable> Tables = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, Func<Picture>> Declared = new(StringComparer.Ordinal);
    private static readonly Lock Finding = new();

    /// <summary>Answers the picture at "art/…" below the assets folder; a missing one is reported once and drawn as nothing.</summary>
    public static Picture Load(string path)
    {
        if (Find(path) is { } found) return found;
        Log.Error($"There is no picture \"{path}\".");
        lock (Finding) return Known[path] = new Picture { Path = path };
    }

    public static Picture? Find(string path)
    {
        lock (Finding)
        {
            if (!Known.TryGetValue(path, out var picture))
                Known[path] = picture = Declared.TryGetValue(path, out var make) ? make() : Read(path);
            return picture;
        }
    }

    /// <summary>Puts a picture that is made of others under a path, for tables and code to find. It is made when first asked for.</summary>
    /// <param name="path">The path; pictures that appear together have the same first folder, such as "idols".</param>
    /// <param name="size">Its size; what reaches beyond is cut off.</param>
    /// <param name="layers">Answers its parts from back to front.</param>
    public static void Declare(string path, Vector2 size, Func<IReadOnlyList<PictureLayer>> layers)
    {
        lock (Finding) Declared[path] = () => new Picture { Path = path, Size = size, Source = new LayeredSource(layers()) { Group = path.Split('/')[0] } };
    }

    /// <summary>
    /// Makes a picture of PNG or JPEG data, such as a photo the player took; null if it cannot be read. Any thread may do it: a
    /// large photo takes as long as a frame.
    /// </summary>
    public static Picture? Decode(ReadOnlyMemory<byte> data, string name) =>
        Pixels.Decode(data) is { } pixels ? FromPixels(pixels, name) : null;

    /// <summary>Makes a picture of pixels. It belongs to the caller, who hands it to <see cref="Release"/>.</summary>
    public static Picture FromPixels(Pixels pixels, string name) => new()
    {
        Path = name,
        Size = new Vector2(pixels.Width, pixels.Height),
        Source = new ImageSource(pixels.ToImage()) { Group = "made" },
    };

    /// <summary>
    /// Makes a picture of an image in the player's storage, for albums that hold many: it is decoded on a worker, and only when it
    /// shows. Belongs to the caller like one of <see cref="FromPixels"/>.
    /// </summary>
    /// <param name="file">The file's name in <see cref="Storage.User"/>.</param>
    /// <param name="width">Its width in pixels.</param>
    /// <param name="height">Its height in pixels.</param>
    public static Picture FromStorage(string file, int width, int height) => new()
    {
        Path = file,
        Size = new Vector2(width, height),
        Source = new StoredSource(Storage.User, file, new SKSizeI(width, height)) { Group = "made" },
    };

    /// <summary>Frees what a picture made from pixels holds; it draws nothing from then on.</summary>
    public static void Release(Picture picture)
    {
        GraphicsDevice.Current?.Atlases.Release(picture);
        picture.Source?.Dispose();
        picture.Source = null;
    }

    /// <summary>Rasterises pictures that will appear together, on a worker, into the same atlas.</summary>
    /// <param name="paths">The pictures.</param>
    /// <param name="scale">How large they will be drawn, 1 being their own size.</param>
    public static Task Prepare(IEnumerable<string> paths, float scale = 1) =>
        GraphicsDevice.Current is { } device ? Task.WhenAll(paths.Select(p => device.Atlases.Prepare(Load(p), device.Density * scale)).ToList()) : Task.CompletedTask;

    /// <summary>Reads all that tables say about pictures anew. What is wrong is logged with file and entry.</summary>
    public static void CheckTables()
    {
        foreach (var folder in Directory.EnumerateDirectories(Path.Combine(Assets.Folder, "art"), "*", SearchOption.AllDirectories))
        {
            var table = PictureTable.Read(folder);
            foreach (var file in Directory.EnumerateFiles(folder, "*.svg")) table.Describe(new Picture { Path = Path.GetFileNameWithoutExtension(file), Size = ReadSize(file) });
        }
    }

    /// <summary>Pictures outlive a run of the game; only missing ones are looked for, and reported, anew.</summary>
    internal static void Reset()
    {
        lock (Finding)
        {
            foreach (var (path, picture) in Known)
            {
                if (picture?.Source is null) Known.Remove(path);
            }
        }
    }

    private static Picture? Read(string path)
    {
        var file = Path.Combine(Assets.Folder, path + ".svg");
        if (!File.Exists(file)) return null;
        var folder = path[..Math.Max(path.LastIndexOf('/'), 0)];
        if (!Tables.TryGetValue(folder, out var table)) Tables[folder] = table = PictureTable.Read(Path.Combine(Assets.Folder, folder));

        var picture = new Picture { Path = path, Size = ReadSize(file), Source = new SvgSource(file) { Group = GroupOf(folder) } };
        table.Describe(picture);
        return picture;
    }

    /// <summary>Folders below one theme, such as "art/ui/kit" and "art/ui/icons", appear on screen together.</summary>
    private static string GroupOf(string folder)
    {
        var parts = folder.Split('/');
        return string.Join('/', parts.Take(2));
    }

    /// <summary>Reads the size off the drawing's first tag. A start looks at a thousand drawings, and parsing them takes ten times as long.</summary>
    private static Vector2 ReadSize(string file)
    {
        Span<byte> bytes = stackalloc byte[512];
        using var handle = File.OpenHandle(file);
        ReadOnlySpan<byte> tag = bytes[..RandomAccess.Read(handle, bytes, 0)];
        tag = tag[Math.Max(tag.IndexOf("<svg"u8), 0)..];
        tag = tag[..Math.Max(tag.IndexOf((byte)'>'), 0)];
        return new Vector2(Length(tag, " width=\""u8), Length(tag, " height=\""u8));

        float Length(ReadOnlySpan<byte> tag, ReadOnlySpan<byte> name) =>
            tag.IndexOf(name) is >= 0 and var at && Utf8Parser.TryParse(tag[(at + name.Length)..], out float length, out _) && length > 0
                ? length
                : throw new InvalidDataException($"\"{file}\" does not say its size.");
    }
}
