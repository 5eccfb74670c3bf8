using Encore.Engine;

namespace Encore.Game;

/// <summary>Where gift codes are typed in. No server knows any codes yet, and the popup says so.</summary>
internal static class GiftCodePopup
{
    private const int LongestCode = 24;

    public static SceneObject Declare()
    {
        var answer = Kit.Text("", TextStyles.Quiet.Centered()).Part(out Label label);
        var open = Kit.Pink("@Codes_Open").Part(out Button button);
        button.Clicked = () =>
        {
            label.Text = "@Codes_NoServer";
            button.Refuse("SFX_Error");
        };
        var card = Kit.Card("@Codes_Title", 860, 558,
            Kit.Icon("gift", 124).At(Place.Top(84, 124, 124)),
            Kit.Field("", Localization.Get("Codes_Hint"), LongestCode, _ => label.Text = "").At(Place.Top(226, 680, 100)),
            answer.At(Place.TopStrip(336, 44, 60, 60)),
            open.At(Place.Top(398, 340, 112)),
            Kit.Close().Part(out Button close));
        return PopupFrame.Declare("Codes_Popup", new ModalWithClosePopup { _closeButton = close }, card);
    }
}
