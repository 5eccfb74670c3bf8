namespace Encore.Game;

/// <summary>The outfit editor for the avatar and for every idol.</summary>
public class DressingPopUp : ModalWithClosePopup
{
    public virtual void Init() => throw new NotImplementedException();
    public void ChangeToAvatar() => throw new NotImplementedException();
    public void ChangeToIdols() => throw new NotImplementedException();
    public virtual void SetContent(int Index, bool left) => throw new NotImplementedException();
    public void UpdateRiro() => throw new NotImplementedException();
}
