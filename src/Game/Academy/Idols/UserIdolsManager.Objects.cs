using Encore.Engine;

namespace Encore.Game;

// The idols' objects in the academy.
public partial class UserIdolsManager
{
    public IEnumerator<Wait> WaitToLoadAllRooms()
    {
        yield break;
    }

    public void InstantiateUserIdols() { }

    public SceneObject? InstantiateSingleRiro(RiroData idol, bool ForceNormal, bool place) => null;

    public void SetIdolsInGroup() { }

    /// <summary>Replaces the idol's object by a station activity with one of the tags.</summary>
    public SceneObject? ChangeActivity(int ID, List<ActivityTag> tags, out string name) => throw new NotImplementedException();

    /// <summary>Replaces the idol's station activity by its character again.</summary>
    public SceneObject? ReturnMainRiroActivity(RiroData idol, bool destroy, bool place, bool disableAfterSpawn) => null;

    public void DestroyRiro(int id) { }

    public void HideIdols() { }

    public void EnableIdols() { }

    public void ToggleIdols(bool status) { }

    public void LoadPlayerAvatar() { }

    public void RestoreIdolsCheat() { }
}
