using Encore.Engine;
using Encore.Game.ZiraReduvazo;

namespace Encore.Game;

/// <summary>A new player says who they are and hears what an academy is.</summary>
public sealed class TutorialStartBlock2 : ZTTutorialBlock
{
    protected override IEnumerator<Wait> Teach()
    {
        // Whoever left after choosing clothes is not asked again.
        if (Roster.PlayerAvatar?.AvatarData is { myName: "" } && Hud.CallModalPopupWithName<TutorialDressingPopUp>("TutorialDress_Popup") is not null)
        {
            yield return Wait.While(static () => IsAnyPopupOpen);
            ZTAnalytics.Send("T_OkAvatar");
        }
        Hud.PopUpInfoTutorial.ShowPopup("Sassy_Tutorial2_Intro_InfoNote", null);
        yield return Wait.Seconds(1.5f);
        tutorialController.SetHand(ZTTutorialController.HandsType.Select, tutorialController.anywhere!, background: false);
        yield return Wait.While(static () => Hud.PopUpInfoTutorial.isEnabled);
        ZTAnalytics.Send("T_CloseInfoNote");
    }
}
