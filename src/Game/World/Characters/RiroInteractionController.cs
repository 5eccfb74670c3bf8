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
    public Animator? anim;

    public bool CanDrag { get; private set; } = true;

    public override void OnTap() => OnTapEvent?.Invoke();

    public void SetCurrentRoom(EditableRoom newRoom) => throw new NotImplementedException();
    public void JumpToFreeSpace() => onEndJumpEvent?.Invoke();
    public void ClearRoomArea() => throw new NotImplementedException();
    public void ChangeInteraction(bool interact) => CanDrag = interact;
    public void SetAnimation(string NewAnim) => anim?.Play(NewAnim);
    public void OpenRiroStats() => throw new NotImplementedException();
    public void ResetStationDuration() => throw new NotImplementedException();
    public void OutsideTap() => throw new NotImplementedException();
}
