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

    public void SetPosition(Vector3 place) => throw new NotImplementedException();

    public void ChangeName(string name) => throw new NotImplementedException();
}
