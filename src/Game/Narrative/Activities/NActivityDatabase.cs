using Encore.Engine;

namespace Encore.Game;

/// <summary>All story scenes and their activities.</summary>
public class NActivityDatabase : DataAsset
{
    public const string FolderName = "ActivityDatabase";
    public const string DatabaseName = "ActivityDatabase";
    public const string FolderPathInResourcesFolder = FolderName;
    public const string DataPathInResourcesFolder = FolderPathInResourcesFolder + "/" + DatabaseName;

    private static NActivityDatabase? instance;

    public List<NSceneData> scenes = [];

    /// <summary>Names of characters that a scene's camera looks at first, the most important one in front.</summary>
    public List<string> focusPriority = [];

    public static NActivityDatabase? Instance
    {
        get
        {
            if (instance is not null) return instance;
            instance = Assets.Find<NActivityDatabase>(DataPathInResourcesFolder);
            instance?.Complete();
            return instance;
        }
    }

    public List<NSceneData> Scenes => scenes;
    public int SceneCount => scenes.Count;

    public NSceneData? GetSceneById(int id) => scenes.Find(s => s.id == id);

    public NSceneData? GetSceneByName(string name) => scenes.Find(s => s.dataName == name);

    public NActivityData? GetActivityById(int id) => GetSceneById(SceneIdOf(id))?.activities.Find(a => a.id == id);

    /// <summary>The first of that exact name, scene by scene.</summary>
    public NActivityData? GetActivityByName(string name) => GetAllActivities().Find(a => a.dataName == name);

    public List<NActivityData> GetAllActivities() => [.. scenes.SelectMany(s => s.activities)];

    public static int SceneIdOf(int activityId) => activityId / 1000;

    /// <summary>A name that none of the others has: "Visit" becomes "Visit (3)" where "Visit (2)" is the last copy.</summary>
    public string ValidateName(string name, IEnumerable<string> names)
    {
        var arguments = new AssetCreationArgs { Name = name };
        arguments.ValidateName(names);
        return arguments.Name;
    }

    /// <summary>Without a list of its own, the database holds every scene of its folder.</summary>
    private void Complete()
    {
        if (scenes.Count == 0) scenes = [.. Assets.All<NSceneData>(FolderPathInResourcesFolder).OrderBy(s => s.id)];
        foreach (var scene in scenes)
        {
            scene.runtimeData.sceneData = scene;
            if (scene.runtimeData.guid.Length == 0) scene.runtimeData.guid = SaveVariables.IdOf("Activities", "Scene_" + scene.IdString);
            scene.activities.RemoveAll(static a => a is null);
            foreach (var activity in scene.activities) activity.scene = scene;
        }
    }
}
