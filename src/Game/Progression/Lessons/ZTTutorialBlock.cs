using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>
/// A lesson of the academy. It is over when its steps are, however they end: a lesson that finds the academy other than it
/// expects must never keep the player.
/// </summary>
public abstract class ZTTutorialBlock : TutorialBlockBase
{
    /// <summary>The conversation with all that is said in lessons.</summary>
    private const string Talks = "lessons";

    protected ZTTutorialController tutorialController = null!;

    private readonly List<PointerHit> under = [];

    /// <summary>What the player should touch next.</summary>
    /// <param name="Target">An interface object or somebody in the academy.</param>
    /// <param name="Event">Reported when the target is a button and gets pressed.</param>
    /// <param name="Hand">From where the hand points.</param>
    /// <param name="Goal">Where the target should be dragged.</param>
    /// <param name="Shade">Nothing else can be touched, unless something is to be dragged.</param>
    protected internal sealed record Hint(
        SceneObject Target, string Event = "", ZTTutorialController.HandsType Hand = ZTTutorialController.HandsType.Down, SceneObject? Goal = null,
        bool Shade = true);

    /// <summary>Its line of the table.</summary>
    public LessonPlan Plan { get; set; } = new();

    protected static MainHudController Hud => ZTGameManager.MainHud;
    protected static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    /// <summary>The idol who is there during the lessons.</summary>
    protected static RiroInteractionController? FirstIdol =>
        Roster.MyIdols is [var first, ..] ? Roster.userIdolsGameObjects.GetValueOrDefault(first.id).OrNone()?.Get<RiroInteractionController>() : null;

    protected static bool IsAnyPopupOpen => Zevra.PopUp?.IsAnyPopupOpen() == true;

    /// <summary>Visitors may talk to the player too, and pictures can be taken at any time. The lesson waits.</summary>
    private static bool IsPlayerElsewhere => Scenes.Find<ZevraSayDialog>() is not null || PictureCameraController.cameraStatus;

    public virtual void Init(ZTTutorialController controller) => tutorialController = controller;

    public override void OnTrigger()
    {
        base.OnTrigger();
        Log.Info("Tutorial trigger " + key);
        tutorialController.ShowDock(false);
        StartRoutine(Run());
    }

    protected abstract IEnumerator<Wait> Teach();

    protected IEnumerator<Wait> Run()
    {
        yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        yield return Wait.While(static () => Hud.Transition.IsTransitioning);
        // Whoever came before the rooms still waits outside.
        if (FirstIdol is { IsOnFurniture: false } idol && !idol.currentRoom.IsAlive()) idol.PlaceOnAvailableCell(random: false);
        yield return StartRoutine(Teach());
        tutorialController.TurnOffHand();
        TutorialManager.Finish(key);
    }

    /// <summary>Points at what comes next until a goal is reached. The hint is asked for again and again, so that whoever strays finds back.</summary>
    protected IEnumerator<Wait> Lead(Func<bool> isReached, Func<Hint?> next)
    {
        Button? awaited = null;
        Action? report = null;
        while (!isReached())
        {
            var hint = IsPlayerElsewhere ? null : next();
            if (hint is not null && !IsInReach(hint.Target)) hint = WayOut();
            if (hint is null)
            {
                tutorialController.TurnOffHand();
            }
            else
            {
                tutorialController.SetHand(hint.Hand, hint.Target, background: hint.Shade && hint.Goal is null, hint.Goal);
                if (hint.Event.Length > 0 && hint.Target.Get<Button>() is { } button && button != awaited)
                {
                    if (report is not null) awaited?.Clicked -= report;
                    (awaited, report) = (button, () => ZTAnalytics.Send(hint.Event));
                    button.Clicked += report;
                }
            }
            yield return Wait.Seconds(0.1f);
        }
        if (report is not null) awaited?.Clicked -= report;
        tutorialController.TurnOffHand();
    }

    /// <summary>What belongs to a popup may lie beneath another one, or on a page that was turned.</summary>
    private bool IsInReach(SceneObject target)
    {
        if (target.GetInParents<NavigationItem>() is null) return true;
        under.Clear();
        PointerEvents.Current?.FindUnder(ScreenPoints.MiddleOf(target), under);
        // The shade of the last hint is not in the way.
        under.RemoveAll(hit => hit.Renderer == tutorialController.hand?.Shade.Mask);
        for (var front = under.FirstOrDefault().Object; front is not null; front = front.Parent)
            if (front == target) return true;
        return false;
    }

    /// <summary>Out of a popup that has nothing to do with the lesson.</summary>
    protected internal static Hint? WayOut() =>
        Zevra.PopUp?.Top is { animating: false } top
        && ((top as ModalWithClosePopup)?._closeButton?.Object ?? top.Object.FindDeep("Close")) is { ActiveInHierarchy: true } close
            ? new Hint(close, Hand: ZTTutorialController.HandsType.Select) : null;

    /// <summary>Nobody can be heard below a popup or while somebody else talks.</summary>
    protected IEnumerator<Wait> ClearTheWay() => Lead(static () => !IsPlayerElsewhere && !IsAnyPopupOpen, WayOut);

    /// <summary>Has the first idol say what stands in a block of the lessons' conversation.</summary>
    protected IEnumerator<Wait> Talk(string block)
    {
        yield return StartRoutine(ClearTheWay());
        if (NarrativeAssets.GetActiveFlowchart(Talks) is not { } talk) yield break;
        talk.SetIntegerVariable("Riro_ID", Roster.MyIdols.FirstOrDefault()?.id ?? 0);
        talk.ExecuteBlock(block);
        yield return tutorialController.StartTapHandDialogs(talk);
    }

    /// <summary>Shows a note until the player taps it away.</summary>
    protected IEnumerator<Wait> Note(string text)
    {
        Hud.PopUpInfoTutorial.ShowPopup(text, null);
        yield return Wait.Seconds(0.7f);
        tutorialController.SetHand(ZTTutorialController.HandsType.Select, Hud.PopUpInfoTutorial.tmpro!.Object.Parent!, background: false);
        yield return Wait.While(static () => Hud.PopUpInfoTutorial.isEnabled);
        tutorialController.TurnOffHand();
    }

    /// <summary>Avatar and idol look at each other.</summary>
    protected static void FaceToFaceIdols()
    {
        if (FirstIdol is { } idol && Roster.PlayerAvatar.OrNone() is { } avatar) idol.FaceEachOther(avatar);
    }
}
