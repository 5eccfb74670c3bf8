using Encore.Engine;

namespace Encore.Game;

/// <summary>Brings the academy's fixed activities to life below one root.</summary>
public static class ActivitiesLoader
{
    public const string RootName = "Activities";

    public static SceneObject? activitiesRoot;
    public static int characterId = 1001;
    public static int fanId = 1002;
    public static int avatarId = 1104;
    public static int dialogueId = 1114;

    public static NActivityData? GenerateRiroCharacter(out SceneObject? generated) => throw new NotImplementedException();

    public static void GenerateFanCharacter(out SceneObject? generated) => throw new NotImplementedException();

    public static void GeneratePlayerAvatar(out SceneObject? generated) => throw new NotImplementedException();

    public static void GenerateDialogeBase(out SceneObject? generated) => throw new NotImplementedException();

    public static void GenerateRoom(int roomId, out SceneObject? generated) => throw new NotImplementedException();

    public static void GenerateActivityByName(string name, out SceneObject? generated) => throw new NotImplementedException();

    public static void GenerateActivity(NActivityData activity, out SceneObject? generated) => throw new NotImplementedException();

    public static void GenerateRandomActivity(IReadOnlyList<NActivityData> activities, out SceneObject? generated, out string name) =>
        throw new NotImplementedException();

    public static void GenerateActivityByTagName(string tag, out SceneObject? generated) => throw new NotImplementedException();
}
