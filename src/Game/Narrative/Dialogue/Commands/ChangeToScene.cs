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
        if (MayGoTo(_sceneID)) NSceneManager.ChangeToScene(_sceneID, _Activities.Count > 0 ? [.. _Activities] : null);
        Continue();
    }

    /// <summary>
    /// Rooms and idols of the academy that is shown would stay behind on another one's grounds: only the map leads there.
    /// </summary>
    internal static bool MayGoTo(int sceneId)
    {
        if (ZTGameManager.Instance?.vizevazManager is not { } manager || sceneId == manager.CurrentVizevazID) return true;
        if (!Array.Exists(manager.academiesDatas, academy => academy.VizevazID == sceneId)) return true;
        Log.Error($"A conversation cannot lead to scene {sceneId}: it is another academy.");
        return false;
    }

    internal static string PlaceOf(NSceneData scene) => $"\"{scene.dataName}\" in \"{NRegionDatabase.NameOf(scene.ownerRegion)}\" Region";
}
