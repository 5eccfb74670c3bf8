using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Leaps onto stations and off them.
public partial class RiroInteractionController
{
    private const float JumpHeight = 3;
    private const float JumpSeconds = 0.5f;
    private const float CameraOverLanding = 1.5f;

    /// <summary>On the way through the air.</summary>
    public bool isJumping;

    /// <summary>A jump onto a station has landed.</summary>
    public event EndJumpEvent? onEndJumpEvent;

    /// <summary>Jumps to a station and starts there.</summary>
    public void MoveToFurniture(InteractionFurniture furniture)
    {
        if (riroData is null || isJumping) return;
        Log.Info("Move to furniture");
        LeaveRoom();
        var isTutorial = !ZTGameManager.ZTTutorialController.AllRequestFinished;
        furniture.TakePlace();
        var (start, place) = (Object.WorldPosition, furniture.PlacePosition);
        ZTGameManager.MainHud.PauseInteraction();
        Jump(place, () => LandOn(furniture, start, isTutorial));
    }

    /// <summary>Jumps off a station to a free cell; without one, the idol leaves the academy.</summary>
    public void JumpToFreeSpace()
    {
        if (isJumping) return;
        var start = Object.WorldPosition;
        // The placement must not land yet.
        isJumping = true;
        isOnFurniture = false;
        var hasPlace = PlaceOnAvailableCell(random: ZTTutorialController.Finished);
        isJumping = false;
        if (IsRemoved) return;
        if (!hasPlace)
        {
            Log.Info("Removed idol");
            ZTGameManager.UserIdolsManager.SwitchRiroInHome(RiroID, inHome: false, force: true, menu: false);
            ZTGameManager.UserIdolsManager.UpdateIdolsInHome(isConcert: false);
            ZTGameManager.MainHud.EnableInteraction();
            return;
        }
        var (end, room) = (Object.WorldPosition, currentRoom);
        Log.Info($"InitialPos {start}, End pos {end}");
        LeaveRoom();
        Object.WorldPosition = start;
        ZTGameManager.MainHud.PauseInteraction();
        Jump(end, () => Land(start, end, room));
    }

    /// <summary>Jumps into another room, if that has a free cell. The player has not asked for it, so nothing waits and the camera stays.</summary>
    internal void VisitRoom(EditableRoom room, Action onArrival)
    {
        if (isJumping) return;
        var start = Object.WorldPosition;
        // The placement must not land yet.
        isJumping = true;
        var hasPlace = StandSomewhereIn(room, random: true);
        isJumping = false;
        if (!hasPlace || IsRemoved) return;
        var (end, view) = (Object.WorldPosition, ZTGameManager.CameraController.FreeView);
        // Nobody is to hear a jump that cannot be seen.
        if (!view.Contains(start.AsVector2()) && !view.Contains(end.AsVector2())) return;
        LeaveRoom();
        Object.WorldPosition = start;
        Jump(end, () =>
        {
            if (IsRemoved) return;
            ZTGameManager.ParticlesManager.PlayParticleInPos("VFX_Land", end);
            if (room.IsAlive()) SetCurrentRoom(room);
            onArrival();
        });
    }

    private void LandOn(InteractionFurniture furniture, Vector3 start, bool isTutorial)
    {
        ZTGameManager.MainHud.EnableInteraction();
        furniture.GiveUpPlace();
        if (IsRemoved) return;
        if (!furniture.IsAlive())
        {
            PlaceOnAvailableCell(random: false);
            return;
        }
        ClearRoomArea();
        Settle(furniture, fromRequest: true, isTutorial);
        if (IsLostFromSight(start)) ZTGameManager.CameraController.Glance(OverLanding);
        if (!IsRemoved && furniture.CurrentRoom is { } room) SetCurrentRoom(room);
        onEndJumpEvent?.Invoke();
    }

    private void Land(Vector3 start, Vector3 end, EditableRoom? room)
    {
        ZTGameManager.MainHud.EnableInteraction();
        if (IsRemoved) return;
        ZTGameManager.ParticlesManager.PlayParticleInPos("VFX_Land", end);
        if (room.IsAlive()) SetCurrentRoom(room);
        if (IsLostFromSight(start)) ZTGameManager.CameraController.Center(OverLanding);
        ZTGameManager.UserIdolsManager.SaveProgress();
    }

    /// <summary>The player may be aiming at something by now: the camera follows only an idol that it would lose, and not while somebody in sight has a wish.</summary>
    private bool IsLostFromSight(Vector3 start)
    {
        var camera = ZTGameManager.CameraController;
        return !camera.IsVisiting && camera.FreeView.Contains(start.AsVector2()) && !camera.FreeView.Contains(Object.WorldPosition.AsVector2()) && !WishHint.IsInSight;
    }

    private Vector3 OverLanding => Object.WorldPosition + new Vector3(0, CameraOverLanding, 0);

    private void Jump(Vector3 end, Action onFinish)
    {
        isJumping = true;
        // Not on the idol's own object: a jump ends even if the idols are hidden meanwhile.
        ZTGameManager.Instance!.StartRoutine(SetAnimatorJump(Object, end, JumpHeight, JumpSeconds, onFinish));
    }

    /// <summary>Crouches, leaps in a bow and lands.</summary>
    private IEnumerator<Wait> SetAnimatorJump(SceneObject target, Vector3 endPosition, float Jump, float duration, Action OnFinish)
    {
        var figure = target.GetInChildren<CharacterFigure>(includeInactive: true);
        var (rest, start) = (target.Scale, target.WorldPosition);
        var facing = rest.X > 0 ? 1 : -1;
        figure?.IsMovedInAir = true;
        SetAnimation("Riro_Jump");
        Squash(0.2f, -0.2f);
        yield return Wait.Seconds(0.2f);
        Squash(-0.2f, 0.1f);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Jump");
        yield return Wait.Seconds(0.1f);
        for (var elapsed = 0f; elapsed <= duration && !IsRemoved; elapsed += Time.Delta)
        {
            var height = MathF.Sin(MathF.PI * elapsed / duration) * Jump;
            target.WorldPosition = Vector3.Lerp(start, endPosition, elapsed / duration) + new Vector3(0, height, 0);
            figure?.FloorBelow = height;
            yield return Wait.NextFrame;
        }
        target.WorldPosition = endPosition;
        figure?.FloorBelow = 0;
        Squash(0.1f, -0.2f);
        yield return Wait.Seconds(0.2f);
        target.ScaleTo(rest, 0.1f);
        yield return Wait.Seconds(0.1f);
        figure?.IsMovedInAir = false;
        isJumping = false;
        OnFinish();
        // The others went while this one was in the air.
        if (DecorationManager.IsDecorating) ZTGameManager.UserIdolsManager.HideIdols();

        void Squash(float wider, float higher) => target.ScaleTo(new Vector2(rest.X + wider * facing, rest.Y + higher), 0.2f);
    }
}
