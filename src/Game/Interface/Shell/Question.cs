using Encore.Engine;

namespace Encore.Game;

/// <summary>A dialog with one or two buttons, laid over whatever is open. Its texts are texts or "@" keys.</summary>
public sealed class Question : AudibleQuestion
{
    public const string PopupName = "Question_Popup";

    /// <summary>Asks before something is done. Leaving it undone is the bright answer, and the back key's.</summary>
    public static Question? Ask(string title, string text, string accept, Action accepted, string cancel = "@Button_Cancel", Action? cancelled = null) =>
        Show(title, text, accept, accepted, cancel, cancelled);

    /// <summary>Says something; its one button goes on.</summary>
    public static Question? Tell(string title, string text, Action? then = null, string button = "@Button_OK") =>
        Show(title, text, null, null, button, then);

    internal static SceneObject Declare()
    {
        var card = Card(" ", "", Kit.Cream(" ").Part(out Button accept), Kit.Mint(" ").Part(out Button cancel));
        return Declare(PopupName, new Question(), card, accept, cancel);
    }

    /// <summary>A popup on a <see cref="Card"/>, whose texts can change.</summary>
    internal static SceneObject Declare(string name, ConfirmationPopup popup, SceneObject card, Button accept, Button cancel)
    {
        (popup._title, popup._message) = (card.Find("Ribbon/Title")!.Get<Label>(), card.Find("Message")!.Get<Label>());
        (popup._acceptButton, popup._acceptTitle, popup._cancelButton, popup._cancelTitle) = (accept, accept.Label, cancel, cancel.Label);
        return PopupFrame.Declare(name, popup, card);
    }

    internal static SceneObject Card(string title, string text, SceneObject left, SceneObject right) => Kit.ColumnCard(title, 1000, 36,
        Kit.Paragraph(text, (TextStyles.Body with { Size = 30, LineHeight = 42 }).Centered()).Named("Message"),
        Kit.Row(20, left.At(Place.Center(410, 112)), right.At(Place.Center(410, 112))).At(Place.TopStrip(0, 112)));

    private static Question? Show(string title, string text, string? accept, Action? accepted, string cancel, Action? cancelled)
    {
        if (Zevra.PopUp is not { } popups || popups.GetPopup<Question>(PopupName) is not { } question) return null;
        Log.Info($"Dialog: {title} {text}");
        (question.title!.Text, question.message!.Text) = (title, text);
        (question.acceptTitle!.Text, question.cancelTitle!.Text) = (accept ?? "", cancel);
        question.Object.Find("Card/Ribbon")!.Active = title.Length > 0;
        question._acceptButton!.Object.Active = accept is not null;
        question.SetOnAccept(() => question.Answer(accepted));
        question.SetOnCancel(() => question.Answer(cancelled));
        popups.PresentNavigationItem(question);
        return question;
    }

    /// <summary>The dialog goes first: what follows may open another one.</summary>
    private void Answer(Action? then)
    {
        if (animating || controller!.Top != this) return;
        controller.PopPresentedNavigationItem();
        then?.Invoke();
    }
}
