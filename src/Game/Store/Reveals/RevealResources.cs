using Encore.Engine;

namespace Encore.Game;

/// <summary>The reveals: popups by their names, and those that live in the academy.</summary>
internal static class RevealResources
{
    public static void Declare()
    {
        Assets.Declare("Popups/RoomUnlock_Popup", RoomUnlockedScreen.Declare);
        Assets.Declare("Popups/WarningExitPopup", WarningExitScreen.Declare);
        Assets.Declare("Popups/PreRegisterRewardPopup", PreRegisterScreen.Declare);
        Assets.Declare("Popups/" + Popup_DoubleRiro.PopupName, DoubleIdolScreen.Declare);
        Assets.Declare("Popups/" + ProgressPass_BFD.PopupName, static () => PassLevelScreen.Declare(isPreview: false));
        Assets.Declare("Popups/" + ProgressPass_BFD.PreviewName, static () => PassLevelScreen.Declare(isPreview: true));
    }

    /// <summary>One of each, where <see cref="BFD_Manager"/> finds them. The second contract is the one for photo cards.</summary>
    public static SceneObject DeclareStages() => new("Reveals")
    {
        Children =
        {
            ContractScreen.Declare("Contract"), ContractScreen.Declare("PhotoCard"), ItemsScreen.Declare(), GachaRevealScreen.Declare(),
            RiseScreens.Fame(), RiseScreens.Idol(), RiseScreens.Evolution(), ConcertReveal.Declare(),
            MailboxReveal.Declare(),
        },
    };
}
