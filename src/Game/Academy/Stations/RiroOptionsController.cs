using Encore.Engine;

namespace Encore.Game;

/// <summary>The menus over somebody in the academy, and what their buttons do.</summary>
public partial class RiroOptionsController : Component
{
    private const string Exit = "Exit";

    /// <summary>Raised when somebody's menu for a new place opens: all others close theirs.</summary>
    public static Action? onOpenOption;

    /// <summary>Shown after a tap, and after a drop. Each lies on a canvas of its own, which is only there while the menu is open.</summary>
    public SceneObject? optionsMenu, movementMenu;
    public SceneObject? dressingMenu;

    /// <summary>Keeps the menu open, for a lesson.</summary>
    public bool disableCloseOptions;

    private RiroInteractionController? riroInteraction;
    private Routine? closing;

    public delegate void OpenOptionsEvent();

    public delegate void MoveToStationEvent();

    public event OpenOptionsEvent? OnOpenOptions;

    /// <summary>The player wants the idol to work or train, whether it then can or not.</summary>
    public event MoveToStationEvent? OnMoveToStation;

    public bool AreOptionsOpen => IsOpen(optionsMenu) || IsOpen(movementMenu);
    public SceneObject? OptionsMenu => optionsMenu;

    /// <summary>None over the player's avatar.</summary>
    public RiroInteractionController? RiroInteractionController => riroInteraction ??= Object.GetInParents<RiroInteractionController>();

    protected override void OnCreate() => onOpenOption += CloseMoveMenu;

    protected override void OnDestroy() => onOpenOption -= CloseMoveMenu;

    protected override void OnDisable()
    {
        // Nothing can spring back on an object that is hidden.
        Show(optionsMenu, false);
        Show(movementMenu, false);
    }

    public void OpenOptions()
    {
        Log.Info("Should open options");
        if (optionsMenu is null || (ZTTutorialController.RequestFinished && ZTGameManager.RequestManager.requestOpen)) return;
        closing?.Stop();
        dressingMenu?.Active = ZTTutorialController.Finished;
        Show(movementMenu, false);
        Show(optionsMenu, false);
        Show(optionsMenu, true);
        OnOpenOptions?.Invoke();
    }

    public void OpenMoveMenu()
    {
        CloseOptions();
        onOpenOption?.Invoke();
        Show(movementMenu, true);
    }

    public void CloseOptions()
    {
        if (disableCloseOptions || !IsOpen(optionsMenu) || closing is { IsRunning: true }) return;
        foreach (var animator in Object.GetAllInChildren<Animator>()) animator.SetTrigger(Exit);
        closing = StartRoutine(WaitForExit(optionsMenu!.Get<Animator>()));
        ZTGameManager.CameraController.LookBack();
    }

    public void CloseOptionsHard()
    {
        if (disableCloseOptions) return;
        closing?.Stop();
        Show(optionsMenu, false);
    }

    public void CloseMoveMenu()
    {
        if (!disableCloseOptions) Show(movementMenu, false);
    }

    public void DisableCloseOptions(bool disable) => disableCloseOptions = disable;

    private IEnumerator<Wait> WaitForExit(Animator? menu)
    {
        yield return Wait.EndOfFrame;
        while (menu is { IsActiveAndEnabled: true, Current: { Name: Exit, Time: < 1 } }) yield return Wait.NextFrame;
        Show(optionsMenu, false);
    }

    private static bool IsOpen(SceneObject? menu) => menu is { Parent.Active: true };

    private static void Show(SceneObject? menu, bool value) => menu?.Parent?.Active = value;
}
