using Encore.Engine;

namespace Encore.Benchmarks;

/// <summary>Steps that lead the game to where it is measured, with a window or without.</summary>
internal sealed class Script(IEnumerable<Wait> steps) : Component
{
    private const float LongestSeconds = 120;

    private bool isDone;

    /// <summary>The steps for a host that has not started yet.</summary>
    public static Action<HeadlessHost> Of(IEnumerable<Wait> steps) => host =>
    {
        host.Start(Household.Door);
        var script = new Script(steps);
        Scenes.Current.Add(new SceneObject("Script") { Components = { script } });
        if (!host.RunUntil(() => script.isDone, LongestSeconds)) throw new TimeoutException($"A script did not end: {string.Join('\n', host.Errors)}");
    };

    /// <summary>Runs the game in a window of 1280x720, with the steps in the place of the first scene, which would ask a new player's questions.</summary>
    public static int InWindow(IEnumerable<Wait> steps, string[] options) => WindowHost.Run(Household.Game with
    {
        Declare = () =>
        {
            Household.Game.Declare();
            Scenes.Define(new SceneDefinition("splash", 0, () => [new SceneObject("Script") { Components = { new Script(steps) } }]));
        },
    }, ["--size", "1280x720", .. options]);

    protected internal override void OnStart()
    {
        Object.SurviveSceneLoads();
        StartRoutine(Play());
    }

    private IEnumerator<Wait> Play()
    {
        foreach (var wait in steps) yield return wait;
        isDone = true;
    }
}
