/*
 * Shows a message whose single button runs the callback last given to SetOnAccept; opening and
 * closing come from NavigationItem, and a press closes nothing by itself.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A message with one button.</summary>
public class AlertPopup : NavigationItem
{
    public Button? _acceptButton;
    public Label? _title, _message, _acceptTitle;

    private OpenCloseEvent? _onAcceptButton;

    public Label? title => _title;
    public Label? message => _message;
    public Label? acceptTitle => _acceptTitle;

    public void SetOnAccept(OpenCloseEvent? callback) => _onAcceptButton = callback;

    protected override void OnStart()
    {
        if (_acceptButton is null) Log.Warning($"No Accept button attached to {Name} ({GetType().Name})");
        else _acceptButton.Clicked += OnAcceptButton;
    }

    /// <summary>
    /// With no callback set, a press does nothing.
    /// </summary>
    public void OnAcceptButton() => _onAcceptButton?.Invoke();
}
