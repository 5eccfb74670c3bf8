using Encore.Engine;

namespace Encore.Game;

/// <summary>Something that stands in the world while a story scene is loaded.</summary>
public abstract class NSceneRootObject : Component
{
    public NSceneData? sceneData;

    public NSceneData? SceneData => sceneData;
}

public class NGenericSceneRootObject : NSceneRootObject;

/// <summary>Lives for one visit of a scene and has a say in what the scene shows. Derive from it.</summary>
public class NSceneObject : Component
{
    public NSceneData? sceneData;

    /// <summary>Answers the ids that are to be forced into the scene.</summary>
    public virtual List<int>? OnSceneLoadStart(List<int>? overwrittenActivities) => overwrittenActivities;

    public virtual void OnSceneLoadEnd(NSceneController sceneController, List<int>? overwrittenActivities)
    {
    }

    public virtual bool StopAutomaticDiaries() => false;

    /// <summary>True leaves only forced activities in the scene.</summary>
    public virtual bool OnlyLoadOverwrittenActivities() => false;

    protected override void OnCreate()
    {
        NSceneManager.OnSceneLoadStart += OnSceneLoadStartBase;
        NSceneManager.OnSceneLoadEnd += OnSceneLoadEnd;
    }

    protected override void OnDisable()
    {
        NSceneManager.OnSceneLoadStart -= OnSceneLoadStartBase;
        NSceneManager.OnSceneLoadEnd -= OnSceneLoadEnd;
    }

    private List<int>? OnSceneLoadStartBase(int id, List<int>? overwrittenActivities) => OnSceneLoadStart(overwrittenActivities);
}
