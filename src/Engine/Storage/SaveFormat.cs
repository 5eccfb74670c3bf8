using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Encore.Engine;

internal enum SaveState
{
    Good,
    Damaged,
    Newer,
}

/// <summary>
/// The preferences as a file: a mark, the version, the length of the whole, the entries, and a checksum of all that. Mark, version,
/// length and checksum stay where they are in every version, or an older program takes a newer save for a damaged one.
/// </summary>
internal static class SaveFormat
{
    public const int Version = 1;
    private const int HeadLength = 8 + sizeof(int) + sizeof(long);

    private static ReadOnlySpan<byte> Mark => "KEPTPREF"u8;

    private enum Kind : byte
    {
        Text,
        Int,
        Float,
    }

    public static byte[] Write(IReadOnlyCollection<KeyValuePair<string, object>> entries, int version = Version)
    {
        using var memory = new MemoryStream();
        using var writer = new BinaryWriter(memory, Encoding.UTF8);
        writer.Write(Mark);
        writer.Write(version);
        writer.Write(0L);
        writer.Write(entries.Count);
        foreach (var (key, value) in entries)
        {
            writer.Write(key);
            switch (value)
            {
                case int number:
                    writer.Write((byte)Kind.Int);
                    writer.Write(number);
                    break;
                case float number:
                    writer.Write((byte)Kind.Float);
                    writer.Write(number);
                    break;
                default:
                    writer.Write((byte)Kind.Text);
                    writer.Write((string)value);
                    break;
            }
        }
        var length = (int)memory.Length + SHA256.HashSizeInBytes;
        memory.SetLength(length);
        var file = memory.ToArray();
        BinaryPrimitives.WriteInt64LittleEndian(file.AsSpan(HeadLength - sizeof(long)), length);
        SHA256.HashData(file.AsSpan(..^SHA256.HashSizeInBytes), file.AsSpan(^SHA256.HashSizeInBytes..));
        return file;
    }

    public static SaveState Read(byte[] file, out Dictionary<string, object> entries)
    {
        entries = [];
        if (file.Length < HeadLength + SHA256.HashSizeInBytes || !file.AsSpan().StartsWith(Mark)) return SaveState.Damaged;
        var content = file.AsSpan(..^SHA256.HashSizeInBytes);
        if (BinaryPrimitives.ReadInt64LittleEndian(content[(HeadLength - sizeof(long))..]) != file.Length) return SaveState.Damaged;
        if (!SHA256.HashData(content).AsSpan().SequenceEqual(file.AsSpan(^SHA256.HashSizeInBytes..))) return SaveState.Damaged;
        if (BinaryPrimitives.ReadInt32LittleEndian(content[Mark.Length..]) > Version) return SaveState.Newer;

        using var reader = new BinaryReader(new MemoryStream(file, HeadLength, content.Length - HeadLength), Encoding.UTF8);
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var key = reader.ReadString();
            entries[key] = (Kind)reader.ReadByte() switch
            {
                Kind.Int => reader.ReadInt32(),
                Kind.Float => reader.ReadSingle(),
                _ => reader.ReadString(),
            };
        }
        return SaveState.Good;
    }
}
