using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Runs the game without a window, one frame at a time, on clocks that only the caller moves. Tests play the game through it.
/// </summary>
public sealed partial class HeadlessHost : IPlatform, IDisposable
{
    private readonly GameDefinition game;
    private readonly World run;
    private readonly Storage? temporary;
    private readonly PreferenceStore preferences;
    private Vector2? ownScreenSize;

    /// <param name="game">The game to run.</param>
    /// <param name="saveFolder">Keeps the save from one host to the next; without it the run keeps nothing. Quitting writes the
    /// save; disposing without it is a crash.</param>
    public HeadlessHost(GameDefinition game, string? saveFolder = null)
    {
        this.game = game;
        World.Reset();
        run = World.Current;
        // A run that fails must fail again.
        Chance.Source = new Random(1).NextDouble;
        Assets.Clear();
        if (game.Code is { } code) StaticState.Restore(code);
        Storage.User = saveFolder is null ? temporary = Storage.Temporary() : new Storage(saveFolder);
        preferences = saveFolder is null ? new PreferenceStore() : new PreferenceStore(Storage.User, onWorker: false);
        Preferences.Open(preferences);
        Device.Platform = this;
        Log.Written += Remember;
    }

    /// <summary>Raised between two frames. What it throws ends whatever was stepping.</summary>
    public event Action? Stepped;

    /// <summary>All that was logged since the start.</summary>
    public List<LogEntry> Entries { get; } = [];

    public IEnumerable<string> Errors => Entries.Where(e => e.Level == LogLevel.Error).Select(e => e.Text);

    /// <summary>Moves along with the steps; set it to any moment.</summary>
    public DateTime LocalNow { get; set; } = new(2025, 6, 2, 10, 0, 0);
    public TimeSpan UtcOffset { get; set; } = TimeSpan.Zero;
    public DateTime UtcNow => LocalNow - UtcOffset;
    public Vector2 ScreenSize { get; set; } = new(1920, 1080);
    public Rect SafeArea => new(Vector2.Zero, ScreenSize);
    public string Locale { get; set; } = "en-US";
    public string DeviceId { get; set; } = "test-device";
    public string Clipboard { get; set; } = "";
    public List<string> OpenedUrls { get; } = [];

    /// <summary>Codes of those for which the machine has no fonts. All others count as there, whatever this machine has.</summary>
    public HashSet<string> LanguagesWithoutLetters { get; } = [];
    public List<string> Messages { get; } = [];
    public TimeSpan Uptime { get; private set; }

    /// <summary>What the system has shown outside the window; set it to null for a system that shows nothing.</summary>
    public List<string>? Notifications { get; set; } = [];
    public int Flashes { get; private set; }

    /// <summary>Whether there is a program for the addresses that the game opens.</summary>
    public bool OpensUrls { get; set; } = true;

    /// <summary>What the player answers in the system's dialog for a folder.</summary>
    public FolderChoice ChosenFolder { get; set; }
    public bool HasQuit { get; private set; }

    /// <summary>Whether each frame first waits for the <see cref="Work"/> under way. Switch it off to let a request time out.</summary>
    public bool WaitsForWork { get; set; } = true;

    /// <summary>As if the program had been started with "--developer".</summary>
    public bool Developer
    {
        get => App.IsDeveloperRun;
        set => App.IsDeveloperRun = value;
    }

    /// <summary>Whether the player looks at the game.</summary>
    public bool Focused
    {
        get => App.HasFocus;
        set => App.SetFocus(value);
    }

    /// <summary>Whether the game is put aside, as by minimising its window.</summary>
    public bool Paused
    {
        get => App.IsPaused;
        set => App.SetPaused(value);
    }

    /// <summary>Declares the game and loads a scene, by default the first.</summary>
    public void Start(string? scene = null)
    {
        game.Declare();
        if (scene is null) Scenes.Load(0);
        else Scenes.Load(scene);
        Step();
    }

    /// <summary>Steps one frame.</summary>
    public void Step(float seconds = 1f / 60)
    {
        Pass(TimeSpan.FromSeconds(seconds));
        // Other threads keep no frame time: whatever they need, a test sees the same frames.
        World.Current.Scenes.WaitUntilReady();
        if (WaitsForWork && !World.Current.Works.WaitForAnswers(TimeSpan.FromSeconds(30)))
            throw new TimeoutException($"Some work does not end. If it is meant to time out, switch {nameof(WaitsForWork)} off.");
        World.Current.Update(seconds);
        World.Current.EndFrame();
        Stepped?.Invoke();
    }

    /// <summary>Lets time pass without a frame, as it does while the game is put aside or the machine sleeps.</summary>
    public void Idle(TimeSpan time)
    {
        Pass(time);
        App.Idle();
    }

    /// <summary>Steps as many frames as fit into that time.</summary>
    public void Run(float seconds, float frame = 1f / 60)
    {
        for (var left = seconds; left > 0; left -= frame) Step(Math.Min(frame, left));
    }

    /// <summary>Steps until the condition holds; false if it does not within that time.</summary>
    public bool RunUntil(Func<bool> condition, float atMostSeconds = 10)
    {
        for (var left = atMostSeconds; left > 0; left -= 1f / 60)
        {
            if (condition()) return true;
            Step();
        }
        return condition();
    }

    /// <summary>Records what the player would hear from now on.</summary>
    public Recording Record() => AudioSystem.Current.Record();

    public void Quit()
    {
        if (HasQuit) return;
        HasQuit = true;
        App.RaiseQuit();
    }

    public bool CanDraw(string text, string language) => !LanguagesWithoutLetters.Contains(language);

    public bool OpenUrl(string url)
    {
        if (OpensUrls) OpenedUrls.Add(url);
        return OpensUrls;
    }

    public bool ShowNotification(string title, string text)
    {
        Notifications?.Add($"{title}: {text}");
        return Notifications is not null;
    }

    public bool RequestNotificationPermission() => Notifications is not null;

    public void OverrideScreenSize(Vector2? pixels)
    {
        var own = ownScreenSize ?? ScreenSize;
        (ScreenSize, ownScreenSize) = (pixels ?? own, pixels is null ? null : own);
    }

    public void FlashWindow() => Flashes++;

    public void ChooseFolder(string start, Action<FolderChoice> chosen) => MainThread.Post(() => chosen(ChosenFolder));

    public void ShowMessage(string title, string text) => Messages.Add($"{title}: {text}");

    public void SetTextInput(bool active, Rect area) { }

    public void Dispose()
    {
        run.Works.End();
        preferences.Dispose();
        temporary?.TryDelete("");
        Log.Written -= Remember;
    }

    private void Pass(TimeSpan time)
    {
        LocalNow += time;
        Uptime += time;
    }

    private void Remember(LogEntry entry)
    {
        // Workers log too.
        lock (Entries) Entries.Add(entry);
    }
}
