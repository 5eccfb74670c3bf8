using Encore.Engine;

namespace Encore.Game;

/// <summary>The registry of the tool managers that are in the scene when it is created.</summary>
public class ZevraManager : Component
{
    private static ZevraManager? Instance;

    private List<ZevraToolManager> _managers = [];

    public static ZevraManager? instance => Scenes.Find(ref Instance);

    /// <summary>Managers that went with their scene are not answered.</summary>
    public static T? GetManager<T>() where T : class => instance?._managers.Where(static manager => manager.IsAlive()).OfType<T>().FirstOrDefault();

    protected override void OnCreate()
    {
        _managers = Scenes.FindAll<ZevraToolManager>();
        foreach (var manager in _managers) Log.Info(manager.Name);
        foreach (var manager in _managers) manager.Init();
        Object.SurviveSceneLoads();
    }
}
