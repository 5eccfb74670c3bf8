using System.Buffers;
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Where all analytics end: one line of JSON each, in the player's folder. Nothing is written for a minor, nor before the age is known.
/// </summary>
public sealed class AnalyticsFile : LastingSingleton<AnalyticsFile>
{
    public const string FileName = "analytics/events.jsonl";
    public const string OlderName = "analytics/events-older.jsonl";
    public const int Largest = 1024 * 1024;

    /// <summary>Seconds for which lines are gathered.</summary>
    private const float Gathering = 1;

    private readonly ConcurrentQueue<byte[]> lines = new();
    private readonly Lock writing = new();
    private readonly Storage storage = Storage.User;
    private readonly MainTimer gathered;
    private bool hasComplained;

    public AnalyticsFile() => gathered = new MainTimer(Gathering, () => Work.Run(this, Flush));

    /// <param name="source">The service that is told.</param>
    /// <param name="kind">"event", "property" and so on.</param>
    /// <param name="name">Which one.</param>
    /// <param name="values">Whole and real numbers stay numbers; all else becomes text.</param>
    public static void Write(string source, string kind, string name, params IEnumerable<KeyValuePair<string, object>> values)
    {
        if (CCPA.IsAgeKnown && !CCPA.isMinor() && ServiceSettings.Current.usesAnalytics) Instance.Add(Line(source, kind, name, values));
    }

    // After the quit hooks, which may still send events.
    protected override void OnEnable() => App.Quitting += FlushNow;

    protected override void OnDisable() => App.Quitting -= FlushNow;

    protected override void OnPause(bool paused) => Flush();

    private void FlushNow() => Flush();

    private void Add(byte[] line)
    {
        lines.Enqueue(line);
        if (!gathered.IsRunning) gathered.Start();
    }

    private static byte[] Line(string source, string kind, string name, IEnumerable<KeyValuePair<string, object>> values)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(buffer))
        {
            json.WriteStartObject();
            json.WriteString("source", source);
            json.WriteString(kind, name);
            json.WriteStartObject("values");
            foreach (var (key, value) in values)
            {
                if (value is int or long) json.WriteNumber(key, Convert.ToInt64(value, CultureInfo.InvariantCulture));
                else if (value is float or double && Convert.ToDouble(value, CultureInfo.InvariantCulture) is var real && double.IsFinite(real)) json.WriteNumber(key, real);
                else json.WriteString(key, Convert.ToString(value, SaveCulture.Instance));
            }
            json.WriteEndObject();
            json.WriteEndObject();
        }
        return [.. buffer.WrittenSpan, (byte)'\n'];
    }

    /// <summary>Any thread. Lines that the disk refuses are lost: they are not worth the memory.</summary>
    private bool Flush()
    {
        lock (writing)
        {
            var batch = new ArrayBufferWriter<byte>();
            while (lines.TryDequeue(out var line)) batch.Write(line);
            if (batch.WrittenCount == 0) return true;
            try
            {
                if (storage.SizeOf(FileName) is > 0 and var size && size + batch.WrittenCount > Largest) storage.Move(FileName, OlderName);
                storage.Append(FileName, batch.WrittenSpan);
                return true;
            }
            catch (IOException error)
            {
                if (!hasComplained) Log.Warning("Play counts cannot be written: " + error.Message);
                hasComplained = true;
                return false;
            }
        }
    }
}
