using Encore.Engine;

namespace Encore.Game;

/// <summary>All movements of figures, as the artists' table describes them.</summary>
public static class FigureClips
{
    // Long enough to be soft, short enough for a step or a jump to begin at once.
    private const float Blend = 0.16f;

    private static readonly Lazy<IReadOnlyList<FigureClip>> Loaded = new(ClipTable.ReadClips);
    private static readonly Lazy<AnimatorController> Made = new(Make);
    private static readonly Lazy<AnimatorController> MadeForCrowds = new(MakeForCrowds);
    private static readonly Lazy<Dictionary<string, FigureProp>> Things = new(ClipTable.ReadCarried);

    public static IReadOnlyList<FigureClip> All => Loaded.Value;

    /// <summary>
    /// A state for each clip, named like it, beginning with "Riro_Idle"; and a layer above with a state for each mood,
    /// which gives any clip that mood's face, and "none".
    /// </summary>
    public static AnimatorController Controller => Made.Value;

    /// <summary>Only what a happy crowd does, so that any of its states will do.</summary>
    public static AnimatorController Cheering => MadeForCrowds.Value;

    internal static FigureProp Carried(string name) =>
        Things.Value.GetValueOrDefault(name) ?? throw new ArgumentException($"Nothing that can be carried is named \"{name}\".");

    public static FigureClip Find(string name) =>
        All.FirstOrDefault(c => c.Name == name) ?? throw new ArgumentException($"No figure's clip is named \"{name}\".");

    private static AnimatorController Make()
    {
        var controller = new AnimatorController();
        foreach (var clip in All) controller.Add(new AnimatorState(clip.Name, clip) { Blend = Blend, Next = clip.Loop ? null : "Riro_Idle" });

        var moods = new AnimatorLayer { new AnimatorState("none") };
        foreach (var mood in CharacterTable.Current.Moods.Keys) moods.Add(new AnimatorState(mood, new MoodMotion(mood)));
        controller.Add(moods);
        return controller;
    }

    private static AnimatorController MakeForCrowds()
    {
        var controller = new AnimatorController();
        foreach (var name in (string[])["Fan_Vibing", "Fan_Exited", "Fan_Cheering"]) controller.Add(new AnimatorState(name, Find(name)) { Blend = Blend });
        return controller;
    }
}

/// <summary>Holds a mood's face over whatever the figure does.</summary>
internal sealed class MoodMotion(string mood) : Motion
{
    protected override MotionPlayer Bind(Animator animator) => new Player(mood, animator);

    private sealed class Player(string mood, Animator animator) : MotionPlayer
    {
        private readonly CharacterFigure? figure = animator.Object.GetInChildren<CharacterFigure>(includeInactive: true);

        protected override void Show(float time, float weight)
        {
            figure?.Mood = weight >= 0.5f ? mood : null;
        }

        protected override void End()
        {
            figure?.Mood = null;
        }
    }
}
