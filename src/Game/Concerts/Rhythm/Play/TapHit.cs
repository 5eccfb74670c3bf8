using System.Numerics;
using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>The hit zone: takes taps and judges them by how far the note is away at that moment.</summary>
public partial class TapHit : Component
{
    public required Animator animator;
    public required ParticleEmitter hitParticleSystem, holdParticleSystem, holdBeatParticleSystem;
    public float radius = 0.5f, backThreshold = 0.5f, perfectThreshold = 0.25f;
    public required PulseTest LeftPulse, RightPulse;

    private readonly Collider[] results = new Collider[2];
    private bool left, right, leftHold, rightHold, wasCombinedNotePressed;
    private Note? combinedNote, holdNote;

    private static MinigameManager Manager => MinigameManager.Instance!;

    private Vector3 Place => Object.WorldPosition;

    public void OnLeftDown()
    {
        left = leftHold = true;
        LeftPulse.Pulse();
    }

    public void OnRightDown()
    {
        right = rightHold = true;
        RightPulse.Pulse();
    }

    public void OnLeftUp()
    {
        combinedNote = null;
        leftHold = wasCombinedNotePressed = false;
    }

    public void OnRightUp()
    {
        combinedNote = null;
        rightHold = wasCombinedNotePressed = false;
    }

    protected override void OnFixedUpdate()
    {
        Manager.BeatController.Follow();
        // A tap that still waits is judged before the finger that made it is lifted.
        if (!left && !right) ReadKeys();
        // Its song was left, or begun again.
        if (!holdNote.IsAlive()) EndHold();
        if (wasCombinedNotePressed) JudgeCombined();
        else JudgeTap();
        // After a pause there is time to take it up again.
        if (holdNote is not null && !Manager.BeatController.IsCountingIn) TrackHold(holdNote);
    }

    private void JudgeCombined()
    {
        if (leftHold && rightHold)
        {
            if (combinedNote.OrNone() is { } note) Judge(note, IsInTime(note));
            combinedNote = null;
            wasCombinedNotePressed = false;
        }
        left = right = false;
    }

    /// <summary>One tap in each step, the left one first.</summary>
    private void JudgeTap()
    {
        if (!left && !right) return;
        var (finger, isAlone) = left ? (NoteFinger.left, !rightHold) : (NoteFinger.right, !leftHold);
        if (left) left = false;
        else right = false;

        var count = Colliders.AllNear(Place.AsVector2(), radius, results);
        if (count == 0)
        {
            animator.SetTrigger("Empty");
            return;
        }
        var nearest = count == 2 && results[1].Object.WorldPosition.X < results[0].Object.WorldPosition.X ? results[1] : results[0];
        if (nearest.Get<Note>() is not { } note) return;
        wasCombinedNotePressed = note.Finger == NoteFinger.combined;
        if (wasCombinedNotePressed)
        {
            combinedNote = note;
            // Both fingers at once: a short tap may be over by the next step.
            if (leftHold && rightHold) JudgeCombined();
        }
        else Judge(note, IsInTime(note) && note.Finger == finger && isAlone);
    }

    private bool IsInTime(Note note) => note.Object.WorldPosition.X >= Place.X - backThreshold;

    private void Judge(Note note, bool success)
    {
        // Whatever was held is given up for this one.
        holdNote?.Miss();
        EndHold();
        if (!success)
        {
            Manager.InvokeMissHit();
            animator.SetTrigger("Miss");
            note.Miss();
            return;
        }
        Celebrate(isPerfect: Vector3.Distance(note.Object.WorldPosition, Place) <= perfectThreshold);
        note.Hit();
        if (note.HoldFactor > 0)
        {
            holdNote = note;
            holdParticleSystem.Play();
            holdBeatParticleSystem.Play();
        }
        ShowBeat(note.Finger);
    }

    private void Celebrate(bool isPerfect)
    {
        if (isPerfect) Manager.InvokePerfectHit();
        else Manager.InvokeGoodHit();
        animator.SetTrigger(isPerfect ? "Good" : "Ok");
    }

    private void ShowBeat(NoteFinger finger)
    {
        hitParticleSystem.Play();
        var tag = finger switch { NoteFinger.left => "LeftBeat", NoteFinger.right => "RightBeat", _ => "BothBeat" };
        Manager.ObjectPooler.Spawn(tag, Place, 0)?.Get<BeatVFX>()?.Play(Manager.BeatVFXTarget);
    }
}
