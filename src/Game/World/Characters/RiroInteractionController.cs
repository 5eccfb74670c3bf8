using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol in the academy's world.</summary>
public partial class RiroInteractionController : CharacterDragingController
{
    public delegate void TapEvent();
    public delegate void EndJumpEvent();

    public event TapEvent? OnTapEvent;

    /// <summary>A jump onto a station has landed.</summary>
    public event EndJumpEvent? onEndJumpEvent;

    public bool isJumping;

    /// <summary>Set while this object shows the idol at a station.</summary>
    public RiroFurnitureActivityController? riroActivityController;
    public RiroIdleRequest? riroRequest;
    public RiroData? riroData;
    public InteractionTimer? timer;
    public Animator? anim;

    public RiroFurnitureActivityController? RiroActivityController => riroActivityController;
    public RiroIdleRequest? RiroRequest => riroRequest;
    public RiroOptionsController? OptionsController => optionsController;
    public int RiroID => throw new NotImplementedException();
    public RiroData? RiroData => riroData;
    public InteractionTimer? Timer => timer;
    public bool IsOnFurniture => throw new NotImplementedException();
    public bool IsOnStation => throw new NotImplementedException();
    public bool CanDrag { get; private set; } = true;

    public override void OnTap() => OnTapEvent?.Invoke();

    public void Init(RiroData data) => throw new NotImplementedException();

    /// <summary>Jumps to a station and starts there.</summary>
    public void MoveToFurniture(InteractionFurniture furniture) => throw new NotImplementedException();
    public SceneObject? InstantMoveToFurniture(InteractionFurniture furniture) => throw new NotImplementedException();
    public void SetCurrentRoom(EditableRoom newRoom) => throw new NotImplementedException();
    public void JumpToFreeSpace() => onEndJumpEvent?.Invoke();
    public void ClearRoomArea() => throw new NotImplementedException();
    public void ChangeInteraction(bool interact) => CanDrag = interact;
    public void SetAnimation(string NewAnim) => anim?.Play(NewAnim);
    public void OpenRiroStats() => throw new NotImplementedException();
    public void ResetStationDuration() => throw new NotImplementedException();
    public void OutsideTap() => throw new NotImplementedException();
}
