using System.Numerics;

namespace Encore.Game;

/// <summary>The player's avatar, as it is saved.</summary>
public class PlayerAvatarData
{
    public Vector3 position;
    public int rotation;
    public string myName = "";

    public Vector3 Position => position;
    public int Rotation => rotation;
    public string MyName => myName;

    /// <summary>The depth is always stored as 10; only x and y say where the avatar stands.</summary>
    public void SetPosition(Vector3 place)
    {
        position = place with { Z = 10 };
        ZTGameManager.UserIdolsManager.SavePlayerAvatar();
    }

    public void ChangeName(string name)
    {
        myName = name;
        ZTGameManager.UserIdolsManager.SavePlayerAvatar();
    }
}
