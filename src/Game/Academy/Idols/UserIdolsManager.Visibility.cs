using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Hiding the idols while the player decorates, showing them again, and the way back when their objects are in disorder.
public partial class UserIdolsManager
{
    private IEnumerable<RiroInteractionController> Idols =>
        userIdolsGameObjects.Values.ToList().Where(static o => o.IsAlive()).Select(static o => o.Get<RiroInteractionController>()).OfType<RiroInteractionController>();

    /// <summary>Idols at stations stay visible, and so does one in the middle of a jump, which must land.</summary>
    public void HideIdols()
    {
        foreach (var idol in Idols)
        {
            if (idol.isJumping) continue;
            if (idol.IsOnStation)
            {
                idol.Timer?.CloseClaimButton();
                continue;
            }
            if (!idol.IsOnFurniture) idol.ClearRoomArea();
            idol.Object.Active = false;
        }
        if (!usePlayerAvatar || !playerAvatar.IsAlive()) return;
        playerAvatar.ClearRoomArea();
        playerAvatar.Object.Active = false;
    }

    public void EnableIdols()
    {
        foreach (var idol in Idols)
        {
            idol.Object.Active = true;
            if (idol.isJumping || idol.RiroData is not { isOutside: false } data) continue;
            if (!idol.IsOnFurniture) idol.Place(idol.Object.WorldPosition);
            idol.RiroRequest?.Init(data);
            idol.Timer?.OpenClaim();
        }
        if (!usePlayerAvatar || !playerAvatar.IsAlive()) return;
        playerAvatar.Object.Active = true;
        playerAvatar.Place(playerAvatar.Object.WorldPosition);
    }

    public void ToggleIdols(bool status)
    {
        if (status) EnableIdols();
        else HideIdols();
    }

    /// <summary>Removes all objects, forgets where everybody was, and lets them come in anew.</summary>
    public void RestoreIdolsCheat()
    {
        foreach (var idol in Idols)
        {
            if (idol.RiroActivityController is { } activity)
            {
                activity.CurrentFurniture.OrNone()?.FinishInteractionNoneType();
                activity.ForceFreePivot(true);
                activity.StopAllRoutines();
            }
            else if (!idol.IsOnStation)
            {
                idol.ClearRoomArea();
            }
            idol.Object.Remove();
        }
        foreach (var avatar in Scenes.FindAll<PlayerAvatarDragController>(includeInactive: true)) avatar.Object.Remove();

        var venues = ZTGameManager.ConcertManager.concertDatas;
        foreach (var idol in MyIdols)
        {
            idol.MoveAtHome(false);
            idol.MoveOutside(false);
            idol.MoveAtStation(false);
            idol.SetActivity("");
            idol.SetPosition(Vector3.Zero);
            idol.SetDateBussy(DateTime.MinValue);
            if (idol.isInConcert && !venues.Any(v => v.ID == idol.concertStageId)) idol.MoveInConcert(false);
        }
        CharacterDragingController.isDragging = false;
        userIdolsGameObjects.Clear();
        ZTGameManager.MainHud.EnableInteraction();
        StartRoutine(WaitToLoadAllRooms());
    }
}
