namespace Encore.Engine;

/// <summary>
/// The sound of one run. Without a device playheads move with the frames, so that a silent machine and a test see the same
/// game as a loud one.
/// </summary>
internal sealed class AudioSystem : IWorldSystem
{
    private readonly List<AudioListener> listeners = [];
    private readonly List<AudioSource> sources = [];
    private readonly List<AudioClip> unprepared = [];
    private readonly Mixer mixer = new();
    private SoundDevice? device;
    private Recording? recording;
    private double unplayed;

    public static AudioSystem Current => World.Current.Systems.Get<AudioSystem>();

    public AudioListener? Listener => listeners.Count > 0 ? listeners[0] : null;

    public float MasterVolume { get => mixer.Master; set => mixer.Master = value; }

    private bool IsHeard => device is not null || recording is not null;

    /// <summary>Makes the game audible. The host calls this once, and again when a device was plugged in.</summary>
    public void OpenDevice()
    {
        if (device is not null) return;
        device = SoundDevice.Open(mixer);
        if (device is null) return;
        mixer.Listen(wait: false);
        App.Paused += device.SetPaused;
    }

    public void CloseDevice()
    {
        if (device is null) return;
        App.Paused -= device.SetPaused;
        device.Dispose();
        device = null;
    }

    /// <summary>Keeps all that would be heard from now on.</summary>
    public Recording Record() => recording = new Recording();

    /// <summary>Decodes a sound once there is a device to hear it on.</summary>
    public void Prepare(AudioClip clip) => unprepared.Add(clip);

    public void Start(Voice voice)
    {
        if (IsHeard) voice.Data = voice.Clip.GetData();
        mixer.Start(voice);
    }

    public void Register(Component component)
    {
        if (component is AudioSource source) sources.Add(source);
        else if (component is AudioListener listener) listeners.Add(listener);
    }

    public void Unregister(Component component)
    {
        if (component is AudioSource source) sources.Remove(source);
        else if (component is AudioListener listener) listeners.Remove(listener);
    }

    public void BeforeUpdate()
    {
        if (device is not null && unprepared.Count > 0) DecodePrepared();
        if (device is { IsRunning: true })
        {
            mixer.Observe(device.Waiting);
            return;
        }
        unplayed += (double)Time.RealDelta * Mixer.Rate;
        var samples = (int)unplayed;
        unplayed -= samples;
        if (recording is null)
        {
            mixer.Skip(samples);
        }
        else
        {
            mixer.Listen(wait: true);
            mixer.Mix(recording.Extend(samples));
        }
        mixer.Observe(0);
    }

    public void AfterUpdate()
    {
        foreach (var source in sources) source.FollowListener();
    }

    // One after the other: the other processors are busy with pictures while the game starts.
    private void DecodePrepared()
    {
        var clips = unprepared.ToArray();
        unprepared.Clear();
        Task.Run(() =>
        {
            foreach (var clip in clips) clip.GetData().WaitUntilReady();
        });
    }
}
