using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game;

public enum CallActorMode
{
    ManualId = 0,
    ByVariable = 1,
}

public enum ActorAnimPlayType
{
    ByTriggerName = 0,
    ByStateName = 1,
}

public enum PointerSide
{
    none = 0,
    left = 1,
    right = 2,
    center = 3,
}

/// <summary>An actor of the current story scene takes a place on the stage and says a line.</summary>
public partial class ZevraActorSay : ZevraSay
{
    public const string ActorEnter = "Move_In", ActorExit = "Move_Out";

    /// <summary>A narrator's line is left for a moment before somebody else speaks.</summary>
    private const float AfterNarrator = 0.5f;

    /// <summary>So far from his place, along each axis, an actor is out of view.</summary>
    private const float OutOfView = 100;

    public CallActorMode callActorMode;
    public IntegerVariable? actorIdVariable;
    public NActivityData? actorActivity;
    public ActorAnimPlayType animType = ActorAnimPlayType.ByStateName;
    public string animationName = "", animationTrigger = "", faceExpression = "", faceExpressionTrigger = "";

    /// <summary>How the actor comes or goes, such as <see cref="ActorEnter"/>.</summary>
    public string transitionAnimation = "";

    /// <summary>The side to which the dialog points.</summary>
    public PointerSide triggerFeeling;
    public bool waitForChange = true;
    public ScreenAlign turnOrientation = ScreenAlign.None;
    public ScreenAlign positionAlign = ScreenAlign.None;
    public float textWaitTime;
    public bool hideOther;
    public bool enableActor = true;
    public Vector2 scaleOverride = Vector2.One;
    public Vector3 positionOffset;
    public bool useScaleOverride;
    public string customDialogName = "";

    /// <summary>Takes actor, pose and emotion from what the texts say about the line.</summary>
    public bool autoFill;

    /// <summary>The name to show, and another one that goes before it when it is not empty.</summary>
    public StringVariable? defaultNameVariable, userNameVariable;

    private static ZevraSayDialog? enabledZevraDialog;

    /// <summary>An actor has entered in this run.</summary>
    private static bool actorPositionSet;

    private bool actorHasOffset;

    private string varCommand = "";
    private NActivityController? ctrl;

    /// <summary>Raised when an actor is ready to speak.</summary>
    public static event Action? onActorSay;

    public static string LastStoryName { get; set; } = "";

    [GeneratedRegex("{%(.*)}")]
    private static partial Regex LineKey();

    [GeneratedRegex(@"{%([^{}:\s]+?)%?}")]
    private static partial Regex TextKey();

    public override string GetSummary() => $"{(autoFill ? "Auto " : "")}{Prefix}\"{SubstituteText.SubstituteVariables(storyText, Flowchart)}\"";

    /// <summary>Red where a text is missing.</summary>
    public override Color GetButtonColor() =>
        TextKey().Matches(storyText).Any(static m => !Localization.KeyExist(m.Groups[1].Value)) ? new(1, 0, 0)
        : autoFill ? new(0.39215687f, 0.5882353f, 0.627451f)
        : new(0.72156864f, 0.8235294f, 0.92156863f);

    protected override void OnEnter()
    {
        varCommand = autoFill ? LineKey().Match(storyText).Groups[1].Value.TrimEnd('%') : "";
        // The speaker behind the dialog makes the same face.
        if (autoFill && Localization.GetCommand(varCommand, "EMOTION") is { } emotion) mood = emotion;
        ctrl = FindActor();
        if (ctrl is NActorActivityController actor) Stage(actor);
        StartRoutine(SayAfterWaiting());
        onActorSay?.Invoke();
    }

    protected override void SetLocalSayDialog()
    {
        if (customDialogName.Length > 0) sayDialog = NarrativeAssets.GetSayDialogue(customDialogName);
        else base.SetLocalSayDialog();
    }

    /// <summary>The name plate must not show its own colour between two lines of an actor.</summary>
    protected override void ConfigureSayDialog()
    {
        base.ConfigureSayDialog();
        sayDialog!.SetNameBackgroundColor(ctrl as NActorActivityController);
    }

    private NActivityController? FindActor()
    {
        var scene = NSceneManager.CurrentScene;
        var activity = callActorMode != CallActorMode.ManualId ? null
            : !autoFill ? actorActivity
            : int.TryParse(Localization.GetCommand(varCommand, "ActorID"), CultureInfo.InvariantCulture, out var id) ? NActivityDatabase.Instance?.GetActivityById(id)
            : null;
        if (activity is not null) return scene?.GetGeneratedActivityControllerById(activity.Id);
        return actorIdVariable is null ? null : scene?.GetGeneratedActivityControllerById(actorIdVariable.Value);
    }

    private void Stage(NActorActivityController actor)
    {
        actor.Object.Active = enableActor;
        if (transitionAnimation.Length > 0) actor.DoFadeAnimation(transitionAnimation, $"{Flowchart.Name}:{ParentBlock.Name}-CharacterEnter");
        if (actor.character is not null) character = actor.character;
        Place(actor);
        if (actor.characterAnimator is { } animator)
        {
            var enters = transitionAnimation.Length > 0 && !transitionAnimation.Contains("Out", StringComparison.Ordinal);
            if (enters && !actorHasOffset && !actorPositionSet) StartRoutine(PoseOutOfView(actor.Object));
            Animate(animator);
        }
        if (hideOther) HideOthers(actor);
    }

    private void Place(NActorActivityController actor)
    {
        var stage = NGameManager.StageController;
        if (positionAlign != ScreenAlign.None && stage is not null) actor.Object.WorldPosition = stage.GetStagePosition(positionAlign);

        // From the scale that the actor came with, or it would shrink with every line. Who does not turn keeps looking where he looks.
        var facing = turnOrientation switch
        {
            ScreenAlign.Left => 1,
            ScreenAlign.Right => -1,
            _ => Math.Sign(actor.Object.Scale.X * actor.OriginalScale.X),
        };
        var point = stage?.GetStagePositionScale(positionAlign) ?? Vector2.One;
        if (useScaleOverride) actor.Object.Scale = scaleOverride;
        else if (stage?.IsPointUsingAbsoluteScale(positionAlign) ?? false) actor.Object.Scale = point * new Vector2(facing, 1);
        else actor.Object.Scale = actor.OriginalScale * point * new Vector2(facing, 1);
        actor.Object.Position += positionOffset;
        actor.Sort();
    }

    /// <summary>The first actor who enters is not seen in the frame in which he takes his pose.</summary>
    private IEnumerator<Wait> PoseOutOfView(SceneObject actor)
    {
        actorHasOffset = true;
        actor.Position += new Vector3(OutOfView);
        yield return Wait.EndOfFrame;
        actor.Position -= new Vector3(OutOfView);
        (actorHasOffset, actorPositionSet) = (false, true);
    }

    private void Animate(Animator animator)
    {
        if (animType == ActorAnimPlayType.ByTriggerName)
        {
            if (animationTrigger.Length > 0) animator.SetTrigger(animationTrigger);
            if (faceExpressionTrigger.Length > 0) animator.SetTrigger(faceExpressionTrigger);
            return;
        }
        Play(animator, "POSE", animationName);
        Play(animator, "EMOTION", faceExpression.Length > 0 ? faceExpression : mood);
    }

    private void Play(Animator animator, string command, string own)
    {
        var state = (autoFill ? Localization.GetCommand(varCommand, command) : null) ?? own;
        if (state.Length > 0) animator.Play(state);
    }

    private static void HideOthers(NActorActivityController actor)
    {
        foreach (var other in NSceneManager.CurrentScene?.GeneratedActivityControllers ?? [])
            if (other is NActorActivityController && other.Id != actor.Id && other.Data?.Type == NActivityType.Actor) other.Object.Active = false;
    }

    private IEnumerator<Wait> SayAfterWaiting()
    {
        if (SayDialog.ActiveSayDialog?.Name.Contains("Narrator", StringComparison.Ordinal) ?? false) yield return Wait.Seconds(AfterNarrator);
        yield return Wait.Seconds(textWaitTime);
        if (!IsExecuting) yield break;
        Speak();

        if (enabledZevraDialog is { Object.Active: false }) enabledZevraDialog = null;
        if (waitForChange)
        {
            yield return Wait.NextFrame;
            yield return Wait.NextFrame;
        }
        if (Scenes.Find(ref enabledZevraDialog) is { } dialog) Colour(dialog);
    }

    private void Colour(ZevraSayDialog dialog)
    {
        dialog.SetNameBackgroundColor(ctrl as NActorActivityController);
        dialog.SetDialogSide(triggerFeeling.ToString());
        var name = userNameVariable is { Value.Length: > 0 } ? userNameVariable : defaultNameVariable;
        if (name is not null) dialog.SetCharacterName(name.Value, character?.NameColor ?? Color.White);
    }
}
