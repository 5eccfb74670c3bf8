using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// A few steps over free cells.
public partial class RiroActivityController
{
    private const float StepSeconds = 0.8f;
    private const int MostSteps = 3;

    private Routine? walk;

    private bool IsWalking => walk is { IsRunning: true };

    private bool TryWalk()
    {
        if (riroInteraction is not { } self) return false;
        // Every other stroll leads to somebody.
        var route = Chance.Range(0, 2) == 0 ? self.RouteTo(place => FindCompany(place) is not null) : [];
        var isVisit = route.Count > 0;
        if (!isVisit)
        {
            var way = Chance.Pick(CharacterDragingController.Ways);
            if (!self.IsFreeAhead(way)) return false;
            route = [.. Enumerable.Repeat(way, Chance.Range(1, MostSteps + 1))];
        }
        walk = StartRoutine(Walk(self, route, isVisit));
        return true;
    }

    /// <summary>Nobody stays where the countdown over a neighbour hides the face, unless a lesson points there.</summary>
    private bool TryLeaveCountdown()
    {
        if (!ShouldAuotInteract || !ZTTutorialController.Finished || riroInteraction is not { OptionsController: not { AreOptionsOpen: true } } self || Object.GetInChildren<CharacterFigure>() is not { } figure) return false;
        var face = figure.Object.ToWorld(figure.Head);
        if (!TimerAside.Covers(face)) return false;
        var height = face - Object.WorldPosition.AsVector2();
        var route = self.RouteTo(place => !TimerAside.Covers(place.AsVector2() + height, BubbleCrowd.FaceRadius));
        if (route.Count == 0) return false;
        walk = StartRoutine(Walk(self, route, isVisit: true));
        return true;
    }

    /// <summary>Only a visit may pass behind furniture: it ends where it can be seen.</summary>
    private IEnumerator<Wait> Walk(RiroInteractionController self, List<Cell> route, bool isVisit)
    {
        SetAnimation(Clip + RiroState.Moving);
        // A wish that comes on the way is shown where the idol is.
        var hadWish = HasWish;
        foreach (var way in route)
        {
            if (HasWish != hadWish || !CanGoOn(self) || !isVisit && !self.IsFreeAhead(way) || self.StepTo(way) is not { } end) break;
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
            self.SetSorting();
        }
        walk = null;
        // Who has come to somebody begins to talk at once.
        currentTime = FindCompany(Object.WorldPosition) is null ? ShortestPastime : 0;
        ShowState();
    }

    private static bool CanGoOn(RiroInteractionController self) =>
        self.IsInteractable() && self.state == CharacterDragingController.State.Idle && self.OptionsController is not { AreOptionsOpen: true };
}
