using Encore.Engine;

namespace Encore.Game;

/// <summary>The backend's database: the record at a path is the file "backend/database/PATH.json".</summary>
internal sealed class LocalDatabase(Storage storage) : IDatabaseService
{
    private const int LargestRecord = 1024 * 1024;

    private readonly List<Listening> listeners = [];

    private sealed record Listening(string Path, string File, string FullPath, Action<ValueChange> Listener)
    {
        public ValueChange? Told { get; set; }
    }

    public static string FileOf(string path) => $"backend/database/{path}.json";

    public void Listen(string path, Action<ValueChange> listener) => listeners.Add(new Listening(path, FileOf(path), storage.PathOf(FileOf(path)), listener));

    public void StopListening(string path) => listeners.RemoveAll(listening => listening.Path == path);

    /// <summary>Costs next to nothing while there is no record, as for every player.</summary>
    public void Look()
    {
        for (var i = 0; i < listeners.Count; i++)
        {
            var listening = listeners[i];
            if (listening.Told is { Json: null, Error: null } && !File.Exists(listening.FullPath)) continue;
            var now = Read(listening.File);
            if (now != listening.Told) listening.Listener(listening.Told = now);
        }
    }

    private ValueChange Read(string file)
    {
        try
        {
            return storage.SizeOf(file) > LargestRecord ? new ValueChange(null, $"\"{file}\" is too large.") : new ValueChange(storage.ReadText(file));
        }
        catch (IOException error)
        {
            return new ValueChange(null, error.Message);
        }
    }
}
