using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Somebody who walks in the academy: can be tapped, lifted, carried to another place or onto furniture.</summary>
public partial class CharacterDragingController : NInteractionController, IWorldInputInteractable
{
    public enum State { Idle, Hold, DragMove, DragIdle, DoingActivity }

    /// <summary>Somebody is being carried.</summary>
    public static bool isDragging;

    private WorldInputManager? input;
    private Vector2 restScale;
    private ulong idHoldingFx;

    public State state;

    /// <summary>The ring that fills while the character is held; its parent is shown and hidden.</summary>
    public Image? fillImage;
    public PlaceableType placeableType;
    public SortingGroup? sorting;
    public CharacterActivityController? characterActivityController;

    /// <summary>The menus over the character.</summary>
    public RiroOptionsController? optionsController;

    public CharacterActivityController? CharacterActivityController => characterActivityController;
    public SceneObject? SceneObject => IsRemoved ? null : Object;

    /// <summary>Once dropped, the character is lifted again at once, until its menu is closed.</summary>
    public virtual bool HoldForDrag => state != State.DragIdle;
    public virtual bool IsTapAvailable => ZTTutorialController.DecorateFinished;
    public virtual bool IsDragAvailable => ZTTutorialController.Finished;
    public virtual bool CanLoseFocusOnTapEmpty => state != State.DragIdle;

    protected override void OnCreate()
    {
        base.OnCreate();
        sorting ??= Get<SortingGroup>();
        optionsController ??= Object.GetInChildren<RiroOptionsController>(includeInactive: true);
        characterActivityController ??= Get<CharacterActivityController>();
        restScale = Object.Scale;
        ShowHold(false);
        input = ZTGameManager.WorldInputManager;
        input.OnFocus += OnManagerFocus;
        input.OnUnfocus += OnManagerUnfocus;
    }

    protected override void OnDestroy()
    {
        if (state == State.DragMove) isDragging = false;
        signs.Hide();
        StopHoldSound();
        if (input is null) return;
        input.OnFocus -= OnManagerFocus;
        input.OnUnfocus -= OnManagerUnfocus;
    }

    /// <summary>Taps come through the world's input.</summary>
    public override void OnPointerClick(PointerEvent eventData) { }

    public virtual bool IsInteractable() => !DecorationManager.IsDecorating && !isDragging;

    public virtual void OnPointerDown() { }

    public virtual void OnPointerUp() { }

    public virtual void OnTap()
    {
        if (state == State.DragMove) return;
        if (IsInteractable()) ExecuteTap();
        else ExitDragMode();
    }

    public void ExecuteTap()
    {
        if (ZTGameManager.RequestManager.requestOpen)
        {
            ExitDragMode();
            Log.Info("Return request");
            return;
        }
        ShowHold(false);
        Startle();
        ZTGameManager.CameraController.VisitWithMenu(Object.WorldPosition);
        optionsController?.OpenOptions();
    }

    /// <summary>Whoever is tapped answers at once: a dip and a stretch, with the soles on the floor.</summary>
    protected void Startle()
    {
        if (Object.GetInChildren<CharacterFigure>()?.Object is { } figure) figure.PunchScale(figure.Scale * new Vector2(0.18f, -0.26f), 1);
    }

    /// <summary>Turns to somebody, who turns back.</summary>
    internal void FaceEachOther(CharacterDragingController other)
    {
        var orientation = Facing.Towards(Object.WorldPosition, other.Object.WorldPosition);
        CharacterActivityController?.SetOrientation(orientation);
        other.CharacterActivityController?.SetOrientation(orientation.Opposite());
    }

    public virtual void OnHold(float lerp)
    {
        if (state != State.Hold)
        {
            idHoldingFx = Zevra.AudioManager?.PlayAdaptiveSound("SFX_Tap") ?? 0;
            state = State.Hold;
        }
        ShowHold(true);
        fillImage?.FillAmount = lerp;
    }

    public virtual void OnManagerFocus(IWorldInputInteractable otherInteractable)
    {
        if (IsRemoved || otherInteractable == this) return;
        LetGo();
    }

    public virtual void OnManagerUnfocus()
    {
        if (IsRemoved) return;
        LetGo();
        StopHoldSound();
    }

    public virtual void Deselect()
    {
        CloseOptions();
        ShowHold(false);
        StopHoldSound();
    }

    /// <summary>
    /// Gives the focus back, which closes the menu of a dropped character. A tap that opens no menu must do so too: all other
    /// idols hide their wishes until then.
    /// </summary>
    public virtual void ExitDragMode() => ZTGameManager.WorldInputManager.Unfocus();

    private void LetGo()
    {
        ShowHold(false);
        CloseOptions();
        optionsController?.CloseMoveMenu();
        state = State.Idle;
    }

    private void CloseOptions()
    {
        if (Object.ActiveInHierarchy) optionsController?.CloseOptions();
        else optionsController?.CloseOptionsHard();
    }

    private void ShowHold(bool value)
    {
        fillImage?.Object.Parent?.Active = value;
    }

    private void StopHoldSound()
    {
        if (idHoldingFx != 0) Zevra.AudioManager?.StopAdaptiveSound(idHoldingFx, 0);
        idHoldingFx = 0;
    }
}
