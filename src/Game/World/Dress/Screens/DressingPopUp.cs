namespace Encore.Game;

/// <summary>The outfit editor for the avatar and for every idol.</summary>
public class DressingPopUp : ModalWithClosePopup
{
    public virtual void Init() => throw new NotImplementedException();

    /// <summary>Shows an idol, or the avatar if none is given.</summary>
    public virtual void Init(RiroData? data) => throw new NotImplementedException();
    public virtual void LoadRiro(RiroData data) => throw new NotImplementedException();
    public void ChangeToAvatar() => throw new NotImplementedException();
    public void ChangeToIdols() => throw new NotImplementedException();
    public virtual void SetContent(int Index, bool left) => throw new NotImplementedException();
    public void UpdateRiro() => throw new NotImplementedException();
}
