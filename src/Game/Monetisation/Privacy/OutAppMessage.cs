/*
 * Puts a question before an action. Ask picks a template, creates a screen from it and passes the
 * text and the action to SetMessage, which stores them and wires the accept button. Accepting and
 * refusing both remove the screen through Cancel, but only Accept goes on to the url and the
 * callback.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks a minor before a page or a mail opens. It lies over everything, so it also serves screens that cover the popups.</summary>
public class OutAppMessage : Component
{
    public const string Path = "Interface/OutAppMessage";

    private const string UsualText = "Leave_Text";
    private const int Order = 6000;

    public required Label title, message;
    public required Button acceptButton;
    public required List<Button> closeButtons;
    public string url = "";
    public Action? callback;

    /// <summary>Goes on after the question. It is never skipped: our own screen and text stand in for missing ones.</summary>
    public static void Ask(Action go, string route = Path, string messageKey = UsualText, string titleKey = "")
    {
        // The template at the route is taken only if it exists and carries an OutAppMessage;
        // otherwise the one at Path is loaded.
        var screen = Assets.Find<Template>(route) is { } asked && asked.Get<OutAppMessage>() is not null ? asked : Assets.Load<Template>(Path);
        screen.Instantiate<OutAppMessage>().SetMessageSimple(Localization.Get(messageKey.Length > 0 ? messageKey : UsualText), go, titleKey.Length > 0 ? Localization.Get(titleKey) : "");
    }

    public void SetMessageSimple(string messageString, Action? acceptCallback, string titleString) => SetMessage(messageString, "", acceptCallback, titleString);

    public void SetMessage(string messageString, string urlString, Action? acceptCallback, string titleString)
    {
        (message.Text, url, callback) = (messageString, urlString, acceptCallback);
        // An empty title leaves the one that the template brought.
        if (titleString.Length > 0) title.Text = titleString;
        acceptButton.Clicked = Accept;
    }

    internal static SceneObject Declare()
    {
        var card = WarningExitScreen.Card(out var accept, out var close);
        var question = new OutAppMessage
        {
            title = card.Find("Ribbon/Title")!.Get<Label>()!,
            message = card.Find("Text")!.Get<Label>()!,
            acceptButton = accept,
            closeButtons = [close],
        };
        return FrontScreen.Declare(nameof(OutAppMessage), Order, question.Cancel, card).With(question);
    }

    protected override void OnCreate()
    {
        // The close buttons work from creation on, whereas the accept button gets its handler only
        // in SetMessage.
        foreach (var button in closeButtons) button.Clicked = Cancel;
    }

    private void Accept()
    {
        // The question goes first, so the page or the callback does not start beneath it. The url
        // and callback are fields of this component and can still be read after the removal.
        Cancel();
        if (url.Length > 0) GoToWebsite.Go_to_website(url);
        callback?.Invoke();
    }

    private void Cancel()
    {
        Object.Active = false;
        Object.Remove();
    }
}
