using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// For developer tools.
public partial class UserIdolsManager
{
    public void AddDuplicate() => MyIdols[0].SetDuplicate(MyIdols[0].duplicates + 1);

    public void AddTraining() => MyIdols[0].GiveTraningLv(userIdolsGameObjects[MyIdols[0].id].WorldPosition, showReveal: true);

    public void DebugForceOpenRequest()
    {
        foreach (var idol in Idols) idol.RiroRequest?.OpenRequest();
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

        foreach (var idol in MyIdols)
        {
            idol.MoveAtHome(false);
            idol.MoveOutside(false);
            idol.LeaveForgottenConcert();
            idol.SetActivity("");
            idol.SetPosition(Vector3.Zero);
            idol.SetDateBussy(DateTime.MinValue);
        }
        CharacterDragingController.isDragging = false;
        userIdolsGameObjects.Clear();
        ZTGameManager.MainHud.EnableInteraction();
        StartRoutine(WaitToLoadAllRooms());
    }
}
