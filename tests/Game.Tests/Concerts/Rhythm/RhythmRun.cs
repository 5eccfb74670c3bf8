using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game.Tests;

/// <summary>The rhythm game on an academy's managers, with Pia, who can play, and somebody with perfect timing.</summary>
public abstract class RhythmRun : AcademyRun
{
    private readonly HashSet<Key> held = [];

    protected RhythmRun()
    {
        Own("Pia");
        SaveManager.SetPersistentVariable(SaveVariables.TapBeatFirstTime, false);
        foreach (var o in MinigameScene.DeclareGame()) Scenes.Current.Add(o);
        Host.Run(0.5f);
    }

    protected static MinigameManager Manager => MinigameManager.Instance!;

    protected static MinigameStartPopup StartPopup => Scenes.Find<MinigameStartPopup>()!;

    protected static MinigameResultsPopup Results => Scenes.Find<MinigameResultsPopup>()!;

    protected static SongData RecordOf(string song) => Manager.MinigameUserSave.RetrieveData(song);

    protected void Begin(int song = 0)
    {
        StartPopup.trackButtons[song].Select();
        Press(StartPopup._acceptButton!);
        Assert.True(Host.RunUntil(static () => Manager.BeatController.isPlaying, 2));
    }

    protected void Press(Button button)
    {
        Host.Click(button.Object);
        Host.Run(0.5f);
    }

    /// <summary>Hits every note in its middle and lets go when its tail arrives.</summary>
    /// <param name="late">World units that all hits come after their moment.</param>
    protected void PlayExactly(float atMostSeconds = 100, float late = 0)
    {
        var notes = new Queue<Note>(Scenes.FindAll<Note>().OrderBy(static n => n.Object.WorldPosition.X));
        Note? now = null;
        Host.RunUntil(() =>
        {
            if (Scenes.Find<MinigameResultsPopup>() is not null) return true;
            if (now is not null && (!now.IsAlive() || now.Object.WorldPosition.X + 2 * now.HoldFactor < (now.HoldFactor > 0 ? 0.05f : -0.4f) - late))
            {
                now = null;
                foreach (var key in held) Host.ReleaseKey(key);
                held.Clear();
            }
            if (now is not null || !notes.TryPeek(out var next) || next.Object.WorldPosition.X > 0.1f - late) return false;
            now = notes.Dequeue();
            if (now.Finger != NoteFinger.right) held.Add(Key.Z);
            if (now.Finger != NoteFinger.left) held.Add(Key.M);
            foreach (var key in held) Host.HoldKey(key);
            return false;
        }, atMostSeconds);
    }
}
