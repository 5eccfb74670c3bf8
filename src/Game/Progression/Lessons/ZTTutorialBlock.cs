using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>
/// A lesson of the academy. It is over when its steps are, however they end: a lesson that finds the academy other than it
/// expects must never keep the player.
/// </summary>
public abstract partial class ZTTutorialBlock : TutorialBlockBase
{
    private ZTTutorialController? controller;
    private bool holdsCamera;

    /// <summary>Its line of the table.</summary>
    public LessonPlan Plan { get; set; } = new();

    protected ZTTutorialController tutorialController => controller ?? ZTGameManager.ZTTutorialController;

    protected static MainHudController Hud => ZTGameManager.MainHud;
    protected static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    /// <summary>The idol who is there during the lessons.</summary>
    protected static RiroInteractionController? FirstIdol =>
        Roster.MyIdols is [var first, ..] ? Roster.userIdolsGameObjects.GetValueOrDefault(first.id).OrNone()?.Get<RiroInteractionController>() : null;

    protected static bool IsAnyPopupOpen => Zevra.PopUp?.IsAnyPopupOpen() == true;

    public virtual void Init(ZTTutorialController controller) => this.controller = controller;

    public override void OnTrigger()
    {
        base.OnTrigger();
        Log.Info("Tutorial trigger " + key);
        tutorialController.ShowDock(false);
        StartRoutine(Run());
    }

    /// <summary>Others may finish the step too, in the middle of anything.</summary>
    public override void OnFinish()
    {
        StopAllRoutines();
        // A talk may end its lesson with its last line.
        if (isTalking) FallSilent();
        asked.Clear();
        Leader.PointAt(null);
        Restore();
        base.OnFinish();
    }

    protected abstract IEnumerator<Wait> Teach();

    /// <summary>Gives back what the lesson has kept from the player.</summary>
    protected virtual void Restore()
    {
        if (holdsCamera) ZTGameManager.CameraController.SetInteractable(true);
        holdsCamera = false;
    }

    /// <summary>Until the lesson ends, only the lesson moves the view.</summary>
    protected void HoldCamera()
    {
        holdsCamera = true;
        ZTGameManager.CameraController.SetInteractable(false);
    }

    protected IEnumerator<Wait> Run()
    {
        yield return StartRoutine(WaitForAcademy());
        // Whoever came before the rooms still waits outside.
        foreach (var idol in Roster.userIdolsGameObjects.Values.Select(static o => o.OrNone()?.Get<RiroInteractionController>()).ToList())
            if (idol is { IsOnFurniture: false, RiroData.isOutside: false } && !idol.currentRoom.IsAlive()) idol.PlaceOnAvailableCell(random: false);
        yield return StartRoutine(Teach());
        Leader.PointAt(null);
        Finish();
    }

    /// <summary>A lesson's turn may come while the player is still at a concert, or on the way there or back.</summary>
    protected static IEnumerator<Wait> WaitForAcademy()
    {
        yield return Wait.Until(static () => ZTGameManager.ConcertManager is { IsOnConcert: false, ReturnToShow: false }
            && ZTGameManager.AreRoomsFurnished() && !Hud.Transition.IsTransitioning);
    }

    protected void Finish() => TutorialManager.Finish(key);

    /// <summary>Avatar and idol look at each other.</summary>
    protected static void FaceToFaceIdols()
    {
        if (FirstIdol is { } idol && Roster.PlayerAvatar.OrNone() is { } avatar) idol.FaceEachOther(avatar);
    }

    /// <summary>The avatar looks at the idol, who goes on with what it does.</summary>
    protected static void TurnAvatarToIdol()
    {
        if (FirstIdol is { } idol && Roster.PlayerAvatar.OrNone() is { } avatar) TurnAvatar(Facing.Towards(avatar.Object.WorldPosition, idol.Object.WorldPosition));
    }

    protected static void TurnAvatar(RiroOrientation orientation) => Roster.PlayerAvatar.OrNone()?.CharacterActivityController?.SetOrientation(orientation);
}
