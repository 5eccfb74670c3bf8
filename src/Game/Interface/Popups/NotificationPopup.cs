/*
 * Fills an alert with a story's text and picture, and lets the open mode decide what happens after
 * waitTime: the accept button appears, or the handler hears that the popup is finished.
 */
using Encore.Engine;

namespace Encore.Game;

public enum StoryAlertOpenMode
{
    wait = 0,
    waitToAutoClose = 10,
    waitToCloseByUserInput = 20,
    close = 30,
}

/// <summary>Waits for a notification to have been seen.</summary>
public interface IPopupHandler
{
    void OnPopupFinish();
}

public readonly record struct NotificationData(
    string localizedText, Picture? icon, float waitTime, IPopupHandler command, StoryAlertOpenMode openMode);

/// <summary>A message with a picture that a story shows.</summary>
public class NotificationPopup : AlertPopup
{
    public Image? iconRenderer;

    private IPopupHandler? callerCommand;

    public void Configure(NotificationData data)
    {
        _message?.Text = data.localizedText;
        if (iconRenderer is not null)
        {
            iconRenderer.Picture = data.icon;
            iconRenderer.Object.Active = data.icon is not null;
        }
        callerCommand = data.command;
        // The modes wait and close have no case: the button keeps the visibility it had and no
        // delay starts.
        switch (data.openMode)
        {
            case StoryAlertOpenMode.waitToCloseByUserInput:
                ShowAcceptButton(false);
                // From then on a press goes to the SetOnAccept callback, not to callerCommand.
                Delay(() => ShowAcceptButton(true), data.waitTime);
                break;
            case StoryAlertOpenMode.waitToAutoClose:
                ShowAcceptButton(false);
                // The field is read when the delay ends, so a Configure in between redirects this
                // call to the newer handler.
                Delay(() => callerCommand?.OnPopupFinish(), data.waitTime);
                break;
        }
    }

    private void ShowAcceptButton(bool visible)
    {
        _acceptButton?.Object.Active = visible;
    }
}
