namespace Encore.Game;

/// <summary>A question of the shell, heard as it comes and goes like the other popups.</summary>
public class AudibleQuestion : ConfirmationPopup
{
    /// <summary>Hears whether the question was accepted, after whoever asked it has taken it away.</summary>
    public Action<bool>? Answered { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _acceptButton?.Clicked += () => Answered?.Invoke(true);
        _cancelButton?.Clicked += () => Answered?.Invoke(false);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Zevra.AudioManager?.PlaySFXByName("MENU_OPEN");
    }

    public override void Close()
    {
        base.Close();
        Zevra.AudioManager?.PlaySFXByName("MENU_CLOSE");
    }
}
