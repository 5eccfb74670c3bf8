using Encore.Engine;

namespace Encore.Game;

/// <summary>Marks the root of something that outlives scenes and holds nothing of the save: it stays when the save is replaced.</summary>
public interface IOutlivesSave;

/// <summary>A service that is made on first use and lasts for the run, whatever scene or save is loaded.</summary>
public abstract class LastingSingleton<T> : Singleton<T>, IOutlivesSave where T : LastingSingleton<T>, new()
{
    protected override void OnCreate()
    {
        base.OnCreate();
        if (!Object.IsRemoved) Object.SurviveSceneLoads();
    }
}
