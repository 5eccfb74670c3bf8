using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>What belongs to a song pops up when it begins and shrinks away when it is over.</summary>
public class StageAnimationsController : StageListener
{
    private const float Speed = 4;

    public SceneObject pauseButton = null!, progressBar = null!, character = null!;

    private Routine? routine;

    public void Show() => Run(Grow());

    public void Hide() => Run(Shrink());

    protected override void OnStart()
    {
        Scale(0);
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

    private IEnumerator<Wait> Grow()
    {
        for (var lerp = 0f; lerp < 1; lerp += Time.Delta * Speed)
        {
            Scale(lerp);
            yield return Wait.NextFrame;
        }
        Scale(1);
    }

    private IEnumerator<Wait> Shrink()
    {
        for (var lerp = 1f; lerp > 0; lerp -= Time.Delta * Speed)
        {
            Scale(lerp);
            yield return Wait.NextFrame;
        }
        Scale(0);
    }

    /// <summary>A song that begins again at once must not be shrunk by the end of the last one.</summary>
    private void Run(IEnumerator<Wait> steps)
    {
        routine?.Stop();
        routine = StartRoutine(steps);
    }

    private void Scale(float scale) => pauseButton.Scale = progressBar.Scale = character.Scale = new(scale);
}
