using Encore.Engine;

namespace Encore.Game;

/// <summary>A new player says who they are and hears what an academy is.</summary>
public sealed class TutorialStartBlock2 : ZTTutorialBlock
{
    protected override IEnumerator<Wait> Teach()
    {
        // Whoever left after choosing clothes is not asked again.
        if (Roster.PlayerAvatar?.AvatarData is { myName: "" } && Hud.CallModalPopupWithName<TutorialDressingPopUp>("TutorialDress_Popup") is not null)
            yield return Wait.While(static () => IsAnyPopupOpen);
        ZTAnalytics.Send("T_OkAvatar");
        yield return StartRoutine(Note("Sassy_Tutorial2_Intro_InfoNote"));
        ZTAnalytics.Send("T_CloseInfoNote");
    }
}
