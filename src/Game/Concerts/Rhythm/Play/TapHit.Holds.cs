namespace Encore.Game;

// A held note is let go when its tail arrives: that counts as a hit of its own and as two steps of the combo.
public partial class TapHit
{
    private void TrackHold(Note note)
    {
        var tail = note.Object.WorldPosition.X + 2 * note.HoldFactor;
        var gap = Math.Abs(Place.X - tail);
        var isForeign = note.Finger switch { NoteFinger.right => leftHold, NoteFinger.left => rightHold, _ => false };
        var isHeld = note.Finger switch { NoteFinger.right => rightHold, NoteFinger.left => leftHold, _ => leftHold || rightHold };
        if (!isForeign && isHeld && (Place.X <= tail || gap <= radius)) return;
        if (isForeign || isHeld || gap > radius)
        {
            Manager.InvokeResetCombo();
            note.Miss();
            EndHold();
            return;
        }
        Celebrate(isPerfect: gap <= perfectThreshold);
        Manager.InvokeIncreaseCombo();
        ShowBeat(note.Finger);
        holdBeatParticleSystem.Play();
        note.Object.Active = false;
        EndHold();
    }

    private void EndHold()
    {
        if (holdNote is null) return;
        holdNote = null;
        holdParticleSystem.Stop();
        holdParticleSystem.Clear();
    }
}
