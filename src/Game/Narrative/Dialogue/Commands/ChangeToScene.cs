using Encore.Engine;

namespace Encore.Game;

/// <summary>Goes to a story scene, with certain activities or as it comes.</summary>
public class ChangeToScene : Command
{
    public int _sceneID;
    public List<int> _Activities = [];

    public override string GetSummary() => NActivityDatabase.Instance?.GetSceneById(_sceneID) is { } scene ? PlaceOf(scene) : "<None>";

    protected override void OnEnter()
    {
        Log.Info(_Activities.Count > 0 ? "Change scene WITH activities" : "Change scene WITHOUT activities");
        foreach (var id in _Activities) Log.Info($"activity: {id}");
        NSceneManager.ChangeToScene(_sceneID, _Activities.Count > 0 ? [.. _Activities] : null);
        Continue();
    }

    internal static string PlaceOf(NSceneData scene) => $"\"{scene.dataName}\" in \"{NRegionDatabase.NameOf(scene.ownerRegion)}\" Region";
}
