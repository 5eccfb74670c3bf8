namespace Encore.Engine;

/// <summary>
/// The values behind <see cref="Preferences"/>. Changes wait in memory until they have paused for a moment or have waited long enough;
/// then a copy of all values goes to the disk, on a worker in the window, at once in tests.
/// </summary>
internal sealed class PreferenceStore : IDisposable
{
    /// <summary>Longer than a game gathers its own changes: what belongs together reaches the disk together.</summary>
    private const float Pause = 4;

    private const float LongestWait = 30;
    private const float RetryAfter = 10;

    private readonly Lock gate = new();
    private readonly Dictionary<string, object> values = [];
    private readonly Queue<SaveNotice> notices = [];
    private readonly SaveFile? file;
    private readonly bool onWorker;

    private Task? writing;
    private volatile bool isChanged;
    private bool isUrgent;
    private bool hasFailed;
    private float sinceChange;
    private float waiting;
    private float untilRetry;

    /// <summary>A store that keeps nothing beyond the run.</summary>
    public PreferenceStore()
    {
    }

    public PreferenceStore(Storage storage, bool onWorker)
    {
        this.onWorker = onWorker;
        file = new SaveFile(storage);
        values = file.Load(notices.Enqueue);
    }

    /// <summary>Whether what changes now will be there in the next run.</summary>
    public bool Keeps => file is { IsOurs: true };

    /// <summary>Sets what the game has not passed on yet. Run before each write.</summary>
    public Action? Gather { get; set; }

    public bool IsWritten => !isChanged && writing is null && (file is null || Keeps);

    public bool TryTakeNotice(out SaveNotice notice) => notices.TryDequeue(out notice);

    public object? Get(string key)
    {
        lock (gate) return values.GetValueOrDefault(key);
    }

    public void Set<T>(string key, T value) where T : notnull
    {
        lock (gate)
        {
            if (values.TryGetValue(key, out var old) && old is T same && EqualityComparer<T>.Default.Equals(same, value)) return;
            values[key] = value;
            Changed();
        }
    }

    public void Delete(string key)
    {
        lock (gate)
            if (values.Remove(key)) Changed();
    }

    public void DeleteAll()
    {
        lock (gate)
        {
            if (values.Count == 0) return;
            values.Clear();
            Changed();
        }
    }

    /// <summary>Called once a frame, with the real time that has passed.</summary>
    public void Tick(float seconds)
    {
        if (writing is { IsCompleted: true }) Finish();
        if (!isChanged && !isUrgent) return;
        sinceChange += seconds;
        waiting += seconds;
        untilRetry -= seconds;
        if (untilRetry <= 0 && (isUrgent || sinceChange >= Pause || waiting >= LongestWait)) Begin();
    }

    /// <summary>Starts to write what has changed, without waiting for the disk.</summary>
    public void Flush()
    {
        isUrgent = true;
        Begin();
    }

    /// <summary>Writes what has changed and waits until the disk has it.</summary>
    public void Save()
    {
        Finish();
        Begin();
        Finish();
    }

    /// <summary>Gives the save free for other programs. What has not been written is lost.</summary>
    public void Dispose()
    {
        Finish();
        file?.Dispose();
    }

    private void Changed()
    {
        sinceChange = 0;
        isChanged = true;
    }

    private void Begin()
    {
        if (writing is not null) return;
        if (Gather is { } gather) World.Guard(gather, nameof(Gather));
        isUrgent = false;
        if (!isChanged) return;
        KeyValuePair<string, object>[] copy;
        lock (gate)
        {
            copy = [.. values];
            isChanged = false;
        }
        waiting = 0;
        if (!Keeps) return;
        writing = new Task(() => file!.Write(SaveFormat.Write(copy)));
        if (onWorker) writing.Start(TaskScheduler.Default);
        else
        {
            writing.RunSynchronously();
            Finish();
        }
    }

    /// <summary>Waits for the write that is under way, if any, and takes note of how it went.</summary>
    private void Finish()
    {
        if (writing is null) return;
        Task.WaitAny(writing);
        var error = writing.Exception?.InnerException;
        writing = null;
        if (error is null)
        {
            hasFailed = false;
            return;
        }
        isChanged = true;
        untilRetry = RetryAfter;
        Log.Error($"The save cannot be written: {error}");
        if (!hasFailed) notices.Enqueue(new(SaveTrouble.CannotSave, $"Your progress cannot be saved at the moment: {error.Message} The game will keep trying.", error.Message));
        hasFailed = true;
    }
}
