using Encore.Engine;

namespace Encore.Game;

/// <summary>A short question about the player's data, with a yes and a no.</summary>
internal static class ConsentPopup
{
    /// <param name="name">The popup's name.</param>
    /// <param name="text">Begin of the keys of its title and text.</param>
    /// <param name="answered">Hears whether it was yes.</param>
    public static SceneObject Declare(string name, string text, Action<bool>? answered = null)
    {
        var card = Card(text, out var yes, out var no);
        return PopupFrame.Declare(name, new AudibleQuestion { _acceptButton = yes, _cancelButton = no, Answered = answered }, card);
    }

    public static SceneObject Card(string text, out Button yes, out Button no) => Question.Card($"@{text}_Title", $"@{text}_Text",
        Kit.Cream("@Button_No").Part(out no), Kit.Mint("@Button_Yes").Part(out yes));

    /// <summary>Accepting opts out; the other button takes an earlier opt-out back.</summary>
    public static SceneObject DeclareDoNotSell(string name)
    {
        var address = PrivacyPolicy.Address is { Length: > 0 } page ? TextTags.Escape(page) + " " : "";
        var card = Question.Card("@Consent_Sale_Title", Localization.GetFormat("Consent_Sale_Text", address),
            Kit.Cream("@Consent_Sale_OptOut").Part(out Button optOut), Kit.Cream("@Consent_Sale_Return").Part(out Button back));
        return PopupFrame.Declare(name, new AudibleQuestion
        {
            _acceptButton = optOut,
            _cancelButton = back,
            Answered = static optsOut => ShowCCPAOrUMP.SetCCPATracking(!optsOut),
        }, card);
    }
}
