using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// A few steps over free cells.
public partial class RiroActivityController
{
    private const float StepSeconds = 0.8f;
    private const int MostSteps = 3;

    private static readonly Cell[] Ways = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    private Routine? walk;

    private bool IsWalking => walk is { IsRunning: true };

    private bool TryWalk()
    {
        if (riroInteraction is not { } self) return false;
        var way = Ways[Chance.Range(0, Ways.Length)];
        if (!self.IsFreeAhead(way)) return false;
        walk = StartRoutine(Walk(self, way, Chance.Range(1, MostSteps + 1)));
        return true;
    }

    private IEnumerator<Wait> Walk(RiroInteractionController self, Cell way, int steps)
    {
        SetAnimation(Clip + RiroState.Moving);
        for (; steps > 0 && CanGoOn(self) && self.StepTo(way) is { } end; steps--)
        {
            var start = Object.WorldPosition;
            FaceToRiro(end);
            for (var t = Time.Delta; t < StepSeconds && self.currentPos == end; t += Time.Delta)
            {
                Object.WorldPosition = Vector3.Lerp(start, end, t / StepSeconds);
                yield return Wait.NextFrame;
                // The player's hand or a jump leads now.
                if (self.isJumping || self.state == CharacterDragingController.State.DragMove) yield break;
            }
            // Somebody may have placed the idol elsewhere meanwhile.
            if (self.currentPos != end) break;
            Object.WorldPosition = end;
        }
        walk = null;
        currentTime = ShortestPastime;
        ShowState();
    }

    private bool CanGoOn(RiroInteractionController self) =>
        !HasWish && self.IsInteractable() && self.state == CharacterDragingController.State.Idle && self.OptionsController is not { AreOptionsOpen: true };
}
