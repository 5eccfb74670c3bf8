using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol in the academy's world, standing free or using a piece of furniture.</summary>
public partial class RiroInteractionController : CharacterDragingController
{
    public delegate void TapEvent();
    public delegate void EndJumpEvent();

    /// <summary>Raised by every tap on an idol that is not being carried.</summary>
    public event TapEvent? OnTapEvent;

    /// <summary>Set while this object shows the idol at a station.</summary>
    public RiroFurnitureActivityController? riroActivityController;
    public RiroIdleRequest? riroRequest;
    public RiroData? riroData;
    public InteractionTimer? timer;
    public Animator? anim;

    public RiroFurnitureActivityController? RiroActivityController => riroActivityController;
    public RiroIdleRequest? RiroRequest => riroRequest;
    public RiroOptionsController? OptionsController => optionsController;
    public int RiroID => riroData?.id ?? 0;
    public RiroData? RiroData => riroData;
    public InteractionTimer? Timer => timer;
    public bool IsOnFurniture => riroData is { currentActivity.Length: > 0 };
    public bool IsOnStation => riroData is { isAtStation: true };

    /// <summary>Off while the idol waits outside or eats: then it is neither tapped nor carried.</summary>
    public bool CanDrag { get; private set; } = true;

    public override bool IsDragAvailable => base.IsDragAvailable && CanDrag && !isJumping
        && (riroActivityController is null || timer is not { IsOnTimer: true });

    /// <summary>The player presses or has the idol's menu open, or the idol talks, eats or goes where it was sent: none of that could go on with another object.</summary>
    internal bool IsAttended => !IsRemoved && (isJumping || (Input.PointerHeld && !isDragging) || optionsController is { AreOptionsOpen: true }
        || riroRequest is { IsTalking: true } or { IsServed: true });

    private bool HasRequest => riroRequest.IsAlive() && riroRequest.CanOpen;

    private RiroInventoryItemData? Entry => riroData?.Entry;

    protected override void OnCreate()
    {
        riroActivityController = Get<RiroFurnitureActivityController>();
        riroRequest ??= Object.GetInChildren<RiroIdleRequest>(includeInactive: true);
        timer ??= Object.GetInChildren<InteractionTimer>(includeInactive: true);
        anim ??= Object.GetInChildren<Animator>(includeInactive: true);
        base.OnCreate();
    }

    protected override void OnStart() => StartRoutine(InitRequest());

    /// <summary>Gives the object its idol: the record, the looks and clothes.</summary>
    public void Init(RiroData data)
    {
        Log.Info("Init interaction furniture");
        riroData = data;
        if (characterActivityController is not { } activity) return;
        if (activity is RiroActivityController free) free.riroData = data;
        activity.Init();
        if (Entry?.visualData is { } outfit) activity.LoadVisualConfiguration(outfit);
        activity.LoadPersonalization(data.personalizatioData);
    }

    public override bool IsInteractable() =>
        base.IsInteractable() && CanDrag && !isJumping && !(riroActivityController is not null && IsOnStation);

    public override void OnTap()
    {
        if (state == State.DragMove) return;
        OnTapEvent?.Invoke();
        OutsideTap();
        if (!IsInteractable())
        {
            ExitDragMode();
            if (timer is { IsShown: true })
            {
                // The sign overhead may stand outside the window.
                ZTGameManager.CameraController.KeepInView(Object.WorldPosition);
                timer.Beckon();
            }
            Log.Info($"No interatable {isDragging} {!CanDrag} || {isJumping}");
        }
        else if (HasRequest && !riroRequest!.IsHeard)
        {
            ExitDragMode();
            Startle();
            riroRequest.OpenRequest();
            Log.Info("No request");
        }
        else
        {
            // It would lie over the menu; the end of the player's attention brings it back.
            if (HasRequest) riroRequest!.ShowBubble(false);
            ExecuteTap();
        }
    }

    public override void OnHold(float lerp)
    {
        if (state != State.Hold && HasRequest) riroRequest!.ShowBubble(false);
        base.OnHold(lerp);
    }

    public override void OnManagerFocus(IWorldInputInteractable otherInteractable)
    {
        base.OnManagerFocus(otherInteractable);
        if (otherInteractable != this && HasRequest) riroRequest!.ShowBubble(false);
    }

    public override void OnManagerUnfocus()
    {
        base.OnManagerUnfocus();
        if (HasRequest) riroRequest!.ShowBubble(true);
    }

    public override void OnStartDrag(Vector3 coordinates)
    {
        if (riroActivityController is not null)
        {
            TakeFromStation(riroActivityController);
            return;
        }
        if (characterActivityController is RiroActivityController activity)
        {
            Log.Info("Should play dragging anim");
            activity.ChangeState(Game.RiroActivityController.RiroState.Moving);
            SetAnimation("Riro_Held");
        }
        base.OnStartDrag(coordinates);
    }

    public override void OnEndDrag()
    {
        base.OnEndDrag();
        if (IsRemoved || characterActivityController is not RiroActivityController activity) return;
        Log.Info("Should play currentRequest");
        activity.CheckRequest();
        activity.ResetAutoInteract();
    }

    public void ClearRoomArea() => FreeArea();

    public void ChangeInteraction(bool interact)
    {
        CanDrag = interact;
        Log.Info($"SET INTERACTION {interact}");
    }

    public void SetAnimation(string NewAnim) => anim?.Play(NewAnim);

    public void OpenRiroStats()
    {
        if (riroData is not null) ZTGameManager.MainHud.CallModalPopupWithName<RiroPopup>("Riro_popup")?.SetData(riroData, Entry);
    }

    public void ResetStationDuration() => riroData?.SetCurrentTime(0);

    /// <summary>Somebody who waits outside says so.</summary>
    public void OutsideTap()
    {
        if (riroData is not { isOutside: true } || ConcertManager.isOnConcert || !Flowchart.IsAlive() || Entry is not { } idol) return;
        Log.Info("Outside");
        Flowchart.SetIntegerVariable("Personality", (int)idol.Personality);
        Flowchart.SetIntegerVariable("Riro_ID", idol.id);
        Flowchart.ExecuteBlock("Outside");
    }

    private IEnumerator<Wait> InitRequest()
    {
        yield return Wait.EndOfFrame;
        if (riroData is not null) riroRequest?.Init(riroData);
    }

    /// <summary>The idol leaves its station and hangs from the player's hand as its usual self.</summary>
    private void TakeFromStation(RiroFurnitureActivityController activity)
    {
        var position = Object.WorldPosition;
        var idol = activity.ReturnMainRiro(DestroyAndPlace: false, place: false)?.Get<RiroInteractionController>();
        Object.Remove();
        if (idol is null) return;
        idol.SetCurrentPos(position);
        idol.Object.WorldPosition = position;
        ZTGameManager.WorldInputManager.ForceStartDrag(idol);
    }
}
