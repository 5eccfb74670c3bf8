namespace Encore.Game;

/// <summary>A question of the shell, heard as it comes and goes like the other popups.</summary>
internal sealed class AudibleQuestion : ConfirmationPopup
{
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
