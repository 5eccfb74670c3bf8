using System.Buffers.Binary;

namespace Encore.Engine;

/// <summary>
/// Reads the length of an Ogg Vorbis file from its first and last page. The decoder would walk through all pages for it,
/// 5 ms for a piece of music.
/// </summary>
internal static class OggHeader
{
    private const int LongestPage = 65_307;
    private const int IdentificationAt = 28;

    public static (int Rate, int Samples) Read(string path)
    {
        using var file = File.OpenHandle(path);
        Span<byte> head = stackalloc byte[58];
        if (RandomAccess.Read(file, head, 0) < head.Length || !head.StartsWith("OggS"u8)
            || !head[IdentificationAt..].StartsWith("\u0001vorbis"u8))
            throw new InvalidDataException("it is no Ogg Vorbis file");
        var rate = BinaryPrimitives.ReadInt32LittleEndian(head[(IdentificationAt + 12)..]);

        var tail = new byte[LongestPage];
        var length = RandomAccess.GetLength(file);
        var read = RandomAccess.Read(file, tail, Math.Max(0, length - tail.Length));
        var page = tail.AsSpan(0, read).LastIndexOf("OggS"u8);
        var samples = page < 0 || page + 14 > read ? -1 : BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(page + 6));
        if (rate <= 0 || samples is < 0 or > int.MaxValue) throw new InvalidDataException("its length is missing");
        return (rate, (int)samples);
    }
}
