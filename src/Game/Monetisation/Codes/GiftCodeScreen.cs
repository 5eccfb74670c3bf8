/*
 * Declares the gift code window. The card is built first, because its Part calls yield the field,
 * label, buttons and emitter that the controller and the popup require.
 */
using Encore.Engine;

namespace Encore.Game;

internal static class GiftCodeScreen
{
    /// <summary>Codes may carry parameters.</summary>
    private const int LongestCode = 200;

    public static SceneObject Declare()
    {
        var card = Kit.Card("@Codes_Title", 860, 580,
            Kit.Icon("gift", 124).At(Place.Top(84, 124, 124)).With(Kit.Effect(Effects.Confetti, playsAtOnce: false, realTime: true).Part(out ParticleEmitter confetti)),
            Kit.Field("", Localization.Get("Codes_Hint"), LongestCode).At(Place.Top(222, 700, 100)).Part(out TextField field),
            Kit.Text("", TextStyles.Quiet.Centered()).At(Place.TopStrip(328, 72, 60, 60)).Part(out Label explanation),
            Kit.Mint("@Codes_Open").At(Place.Top(406, 340, 112)).Part(out Button open),
            Kit.Close().Part(out Button close));
        // Holds the same button and field as the card; the popup reaches them only through this
        // controller.
        var codes = new ZTPasswordController { acceptButton = open, inputField = field, cheats = ServiceSettings.Current.codeWords.cheats };
        var popup = new GiftCodePopup { codes = codes, explanation = explanation, confetti = confetti, _closeButton = close };
        // The controller is attached to the popup's own object, so both components live together.
        return PopupFrame.Declare(GiftCodePopup.PopupName, popup, card).With(codes);
    }
}
