using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>The line behind the hit zone: notes that get there are missed.</summary>
public class MissTrigger : Component
{
    public required Animator animator;

    protected override void OnCreate() => Get<Trigger>()!.Entered += OnEntered;

    private void OnEntered(Collider other)
    {
        if (other.Get<Note>() is not { } note) return;
        MinigameManager.Instance?.InvokeMissHit();
        animator.SetTrigger("Miss");
        note.Miss();
    }
}
