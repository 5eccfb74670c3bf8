using Encore.Engine;

namespace Encore.Game;

/// <summary>Remembers the lesson finished last. It is made at the first look at the lessons and lasts as long as the run.</summary>
public class TutorialManagerController : Component, IOutlivesSave
{
    private static TutorialManagerController? held;

    public static TutorialManagerController? Instance => held.OrNone();

    public static void CreateInstance()
    {
        if (Instance is not null) return;
        held = Scenes.Find<TutorialManagerController>(includeInactive: true);
        if (held is not null) return;
        // Held before it is created: its creation looks at the lessons, which ask for it.
        held = new TutorialManagerController();
        Scenes.Current.Add(new SceneObject(nameof(TutorialManagerController)) { Components = { held } }).SurviveSceneLoads();
    }

    protected override void OnCreate()
    {
        foreach (var block in TutorialManager.Instance?.blocks ?? []) block.onFinish.Add(() => TutorialManager.UpdateLastFinishedBlock(block));
    }
}
