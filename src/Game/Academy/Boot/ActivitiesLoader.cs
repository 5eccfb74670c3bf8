using Encore.Engine;

namespace Encore.Game;

/// <summary>Brings activities of the database to life below one root.</summary>
public static class ActivitiesLoader
{
    public const string RootName = "Activities";

    public static SceneObject? activitiesRoot;
    public static int characterId = 1001;
    public static int fanId = 1002;
    public static int avatarId = 1104;
    public static int dialogueId = 1114;

    public static NActivityData GenerateRiroCharacter(out SceneObject generated) => GenerateById(characterId, out generated);

    public static void GenerateFanCharacter(out SceneObject generated) => GenerateById(fanId, out generated);

    public static void GeneratePlayerAvatar(out SceneObject generated) => GenerateById(avatarId, out generated);

    public static void GenerateDialogeBase(out SceneObject generated) => GenerateById(dialogueId, out generated);

    public static void GenerateRoom(int roomId, out SceneObject generated) => GenerateById(roomId, out generated);

    public static void GenerateActivityByName(string name, out SceneObject generated)
    {
        Log.Info(name);
        GenerateActivity(NActivityDatabase.Instance!.GetActivityByName(name)!, out generated);
    }

    /// <summary>
    /// Whatever lives in an academy is somewhere below it, also while it is in the air: the root is what goes when the player travels.
    /// Scene changes remove it too, so it is looked for each time.
    /// </summary>
    public static SceneObject Root => activitiesRoot = Scenes.Find(RootName) ?? Scenes.Current.Add(new SceneObject(RootName));

    public static void GenerateActivity(NActivityData activity, out SceneObject generated) =>
        generated = activity.ActivityController!.GenerateInstance(Root)!.Object;

    public static void GenerateRandomActivity(IReadOnlyList<NActivityData> activities, out SceneObject generated, out string name)
    {
        var activity = Chance.Pick(activities);
        name = activity.dataName;
        GenerateActivity(activity, out generated);
    }

    public static void GenerateActivityByTagName(string tag, out SceneObject generated) =>
        GenerateActivity(ActivityTagsUtility.FindActivityWithTag(Enum.Parse<ActivityTag>(tag))!, out generated);

    private static NActivityData GenerateById(int id, out SceneObject generated)
    {
        var activity = NActivityDatabase.Instance!.GetActivityById(id)!;
        GenerateActivity(activity, out generated);
        return activity;
    }
}
