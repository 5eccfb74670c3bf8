using System.Globalization;
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game;

/// <summary>One story scene: all activities that may appear in it, and what is set up around them.</summary>
public abstract partial class NSceneData : DataAsset
{
    public int id;
    public string dataName = "";
    public NSceneRuntimeData runtimeData = new();
    public NSceneType type = NSceneType.Basic;
    public RegionType ownerRegion;
    public NSceneExclusions exclusions = new();

    /// <summary>Made anew at every change to the scene, before its activities are chosen.</summary>
    public List<Template> sceneObjects = [];
    public CameraSettings cameraSettings = new();

    /// <summary>Several scenes may name the same template; each copy knows its scene.</summary>
    public Template? sceneController;
    public List<Template> sceneRootObjects = [];

    /// <summary>In the order in which they are considered.</summary>
    public List<NActivityData> activities = [];

    private Template? controllerTemplate;

    public int Id => id;
    public string DataName => dataName;
    public NSceneRuntimeData RuntimeData => runtimeData;
    public NSceneType Type => type;
    public CameraSettings CameraSettings => cameraSettings;
    public List<NActivityData> Activities => activities;
    public int ActivityCount => activities.Count;
    public string IdString => id.ToString("D3", CultureInfo.InvariantCulture);

    /// <summary>Makes the scene's controller.</summary>
    internal Template ControllerTemplate => controllerTemplate ??=
        (sceneController ?? new Template("SceneController", static () => new SceneObject { Components = { new NSceneController() } }))
        .Variant(dataName, copy => copy.Get<NSceneController>()!.sceneData = this);

    /// <summary>The controller as its template declares it; ask it to load the scene.</summary>
    public NSceneController SceneController => ControllerTemplate.Get<NSceneController>()!;

    public List<NActivityData> FindActivitiesOfSystemType(Type kind) => activities.FindAll(a => a.GetType() == kind);

    public List<T> FindActivitiesOfSystemType<T>() where T : NActivityData => [.. FindActivitiesOfSystemType(typeof(T)).Cast<T>()];

    /// <summary>12 for "012_Garden", -1 for a name without such a number.</summary>
    public static int GetIdFromSceneName(string sceneName)
    {
        var number = Number().Match(sceneName);
        if (!number.Success) return -1;
        if (int.TryParse(number.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out var id)) return id;
        Log.Error("Cannot parse the id of this scene, check naming.");
        return -1;
    }

    [GeneratedRegex(@"\A([0-9]+)_")]
    private static partial Regex Number();
}

public class NBasicSceneData : NSceneData;
