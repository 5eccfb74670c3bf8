/*
 * Scales the pause button, progress bar and character together: up on onPlay, down on onEnd. They
 * start at 0, so they stay unseen until the first song begins.
 */
using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>What belongs to a song pops up when it begins and shrinks away when it is over.</summary>
public class StageAnimationsController : StageListener
{
    private const float Seconds = 0.25f;

    public required SceneObject pauseButton, progressBar, character;

    public void Show() => Scale(from: 0, to: 1);

    public void Hide() => Scale(from: 1, to: 0);

    protected override void OnStart()
    {
        // Comes before the base begins listening, so that it can't undo a Show.
        Scale(from: 0, to: 0);
        base.OnStart();
    }

    protected override void Listen(MinigameManager manager)
    {
        manager.onPlay += Show;
        manager.onEnd += Hide;
    }

    protected override void StopListening(MinigameManager manager)
    {
        manager.onPlay -= Show;
        manager.onEnd -= Hide;
    }

    private void Scale(float from, float to)
    {
        foreach (var o in (ReadOnlySpan<SceneObject>)[pauseButton, progressBar, character])
        {
            // Set first, so that the tween starts from a known size even if an earlier one was cut
            // short.
            o.Scale = new(from);
            o.ScaleTo(to, Seconds, Easing.Linear);
        }
    }
}
