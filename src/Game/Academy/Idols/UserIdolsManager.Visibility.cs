using Encore.Engine;

namespace Encore.Game;

// Hiding the idols while the player decorates, and showing them again.
public partial class UserIdolsManager
{
    internal IEnumerable<RiroInteractionController> Idols =>
        userIdolsGameObjects.Values.ToList().Where(static o => o.IsAlive()).Select(static o => o.Get<RiroInteractionController>()).OfType<RiroInteractionController>();

    /// <summary>Since the player decorated last, somebody has found no cell to stand on.</summary>
    private bool isFloorMissing;

    /// <summary>Somebody has no cell left to stand on. Each concert tries again, but the player has heard it then.</summary>
    private void MissFloor()
    {
        if (isFloorMissing) return;
        isFloorMissing = true;
        PlaceableDecorationItemController.Tell("InfoLimitFurniture", ZiraReduvazo.PopUpInfoController.TypeInfo.Furniture);
    }

    /// <summary>The player has decorated, and whoever found no cell may find one now.</summary>
    internal void LookForFloor()
    {
        if (isFloorMissing) CheckIdolsOutside();
        isFloorMissing = false;
    }

    /// <summary>Idols at stations stay visible. One in the middle of a jump must land first, and asks again then.</summary>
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
        if (!playerAvatar.isOnFurniture) playerAvatar.ClearRoomArea();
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
        if (playerAvatar.isOnFurniture)
        {
            playerAvatar.Sit();
            return;
        }
        playerAvatar.Place(playerAvatar.Object.WorldPosition);
        playerAvatar.UpdatePosition();
    }

    public void ToggleIdols(bool status)
    {
        if (status) EnableIdols();
        else HideIdols();
    }
}
