using Encore.Engine;

namespace Encore.Game;

/// <summary>The base of a game's manager: enters the story scenes and loads one by its id.</summary>
public abstract class NGameManager : Component
{
    private static NGameManager? instance;

    public NStageController? stageController;

    public static NGameManager? Instance => Scenes.Find(ref instance);

    public static NStageController? StageController => Instance?.stageController;

    public virtual void LoadSceneByID(int id) => NSceneManager.ChangeToScene(id, null);

    /// <summary>Has the current scene choose its activities anew when its random seed has had its time.</summary>
    public static bool CheckForSceneReload()
    {
        if (!NSceneController.RuntimeData.Initialized || NSceneController.RuntimeData.LeftTimeForGeneration != TimeSpan.Zero) return false;
        NSceneManager.RenewCurrentScene();
        return true;
    }

    protected override void OnCreate()
    {
        Time.TargetFrameRate = 60;
        NSceneManager.Initialize();
    }
}
