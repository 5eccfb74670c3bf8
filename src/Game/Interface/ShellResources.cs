using Encore.Engine;

namespace Encore.Game;

/// <summary>The shell's own popups and the questions of the first start.</summary>
internal static class ShellResources
{
    public static void Declare()
    {
        Assets.Declare(FontMaterialPack.StandardPath, FontMaterialPack.Standard);
        Assets.Declare(SplashScene.PicturePath, SplashScene.DeclarePicture);
        Assets.Declare(RegionScreen.Path, RegionScreen.Declare);
        Assets.Declare(AgeScreen.Path, AgeScreen.Declare);
        Assets.Declare("Popups/AppExitPopup", ExitPopup.Declare);
        Assets.Declare("Popups/LanguagePopup", LanguagePopup.Declare);
        Assets.Declare("Popups/" + Question.PopupName, Question.Declare);
        Assets.Declare("Popups/GDPR_OptOut", static () => ConsentPopup.Declare("GDPR_OptOut", "Consent_Data", ConsentForm.Answer));
        Assets.Declare("Popups/CCPA_OptOut", static () => ConsentPopup.DeclareDoNotSell("CCPA_OptOut"));
        Assets.Declare("Popups/IOS14PopUp", static () => ConsentPopup.Declare("IOS14PopUp", "Consent_Tracking"));
    }
}
