namespace Encore.Engine;

/// <summary>Feeds the frame's input to the pointers' tracks and to the keyboard focus, while the scene allows it.</summary>
internal sealed class PointerRouter : IWorldSystem
{
    private readonly List<PointerEvents> known = [];
    private readonly List<PointerTrack> tracks = [];

    public PointerEvents? Leader
    {
        get
        {
            while (known.Count > 0 && known[0].IsRemoved) known.RemoveAt(0);
            return known.Count > 0 && known[0].IsActiveAndEnabled ? known[0] : null;
        }
    }

    public void Register(Component component)
    {
        if (component is PointerEvents events && !known.Contains(events)) known.Add(events);
    }

    public void Unregister(Component component) { }

    public void BeforeUpdate()
    {
        if (Leader is null)
        {
            foreach (var track in tracks) track.Cancel();
            tracks.Clear();
            return;
        }
        for (var i = 0; i < InputFeed.Pointers.Count; i++) TrackOf(InputFeed.Pointers[i]).Step();
        for (var i = tracks.Count - 1; i >= 0; i--)
            if (!InputFeed.Pointers.Contains(tracks[i].State)) tracks.RemoveAt(i);
        KeyboardFocus.Step();
    }

    private PointerTrack TrackOf(PointerState state)
    {
        foreach (var track in tracks)
            if (track.State == state) return track;
        var made = new PointerTrack(state);
        tracks.Add(made);
        return made;
    }
}
