using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Encore.Engine;

/// <summary>
/// The compact JSON form of saved records: the fields of a class in declared order, enumerations as numbers, an absent text
/// as "". Reading keeps the defaults of missing members, and "" or "{}" give a new record. Properties, dates, dictionaries other
/// than <see cref="SerializableDictionary{TKey, TValue}"/> and fields marked <see cref="NonSerializedAttribute"/> are no part of it.
/// </summary>
public static class PlainRecord
{
    [ThreadStatic]
    private static Utf8JsonWriter? idleWriter;

    [ThreadStatic]
    private static ArrayBufferWriter<byte>? idleBuffer;

    /// <summary>A data asset is written whole; only where a record holds one does its path stand.</summary>
    public static string Write<T>(T record) where T : notnull =>
        Write(record is DataAsset ? new RecordForm(record.GetType()) : FormOf(record), record, Encoding.UTF8.GetString);

    /// <summary>A text that cannot be read gives a new record, a member that cannot be read keeps its default; both are logged.</summary>
    public static T Read<T>(string? text) where T : new()
    {
        TryRead(text, out T record);
        return record;
    }

    /// <summary>As <see cref="Read{T}"/>, answering whether the whole text could be read.</summary>
    public static bool TryRead<T>(string? text, out T record) where T : new()
    {
        object? read = new T();
        var isWhole = Fill(text, ref read);
        record = (T)read!;
        return isWhole;
    }

    /// <summary>As <see cref="Read{T}"/>, for a type that only the run knows.</summary>
    public static object Read(string? text, Type type)
    {
        object? record = RecordForm.New(type);
        Fill(text, ref record);
        return record!;
    }

    /// <summary>Overwrites the members of an existing record that the text names.</summary>
    public static void ReadInto(string? text, object record)
    {
        var filled = record;
        Fill(text, ref filled!);
    }

    internal static byte[] WriteBytes(Form form, object record) => Write(form, record, static bytes => bytes.ToArray());

    private static bool Fill(string? text, ref object? record)
    {
        if (string.IsNullOrWhiteSpace(text) || text == "{}") return true;
        var name = record!.GetType().Name;
        try
        {
            using var json = JsonDocument.Parse(text);
            var reader = new FormReader();
            record = FormOf(record).Read(json.RootElement, record, reader);
            if (reader.Count == 0) return true;
            reader.LinkAll();
            var isWhole = true;
            foreach (var problem in reader.Problems)
            {
                isWhole = false;
                Log.Error($"{name}: {problem}");
            }
            return isWhole;
        }
        catch (JsonException error)
        {
            Log.Error($"{name}: the text is no record. {error.Message}");
            return false;
        }
    }

    private static Form FormOf(object record) =>
        Form.Of(record.GetType()) ?? throw new ArgumentException($"{record.GetType().Name} cannot be saved as a record.");

    private static T Write<T>(Form form, object record, Func<ReadOnlySpan<byte>, T> take)
    {
        // Taken, not just used: a constructor called on the way may write a record itself.
        var (buffer, writer) = (idleBuffer, idleWriter);
        (idleBuffer, idleWriter) = (null, null);
        buffer ??= new ArrayBufferWriter<byte>(512);
        writer ??= new Utf8JsonWriter(buffer, new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true });
        form.Write(writer, record);
        writer.Flush();
        var result = take(buffer.WrittenSpan);
        buffer.ResetWrittenCount();
        writer.Reset();
        (idleBuffer, idleWriter) = (buffer, writer);
        return result;
    }
}
