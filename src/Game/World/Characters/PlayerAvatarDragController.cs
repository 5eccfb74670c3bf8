using System.Numerics;

namespace Encore.Game;

/// <summary>The player's avatar in the academy's world.</summary>
public partial class PlayerAvatarDragController : CharacterDragingController
{
    public DressCharacter? dressCharacter;
    public string InfoAvatarStation = "InfoAvatarStation";

    /// <summary>The seat that the avatar sits on.</summary>
    public PlaceableDecorationItemPivot? decorationPivot;
    public InteractionFurniture? currentFurniture;
    public PlayerAvatarData? avatarData;
    public Vector3 tempFurniturePos;

    public DressCharacter? DressCharacter => dressCharacter;
    public PlayerAvatarData? AvatarData => avatarData;

    public void InitPlayer(PlayerAvatarData data) => throw new NotImplementedException();
    public void ClearRoomArea() => throw new NotImplementedException();
}
