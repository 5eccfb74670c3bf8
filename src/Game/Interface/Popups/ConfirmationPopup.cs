/*
 * Adds a cancel button to the alert, with a callback of its own that, as with accept, has to do
 * any closing itself.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A question with two answers.</summary>
public class ConfirmationPopup : AlertPopup
{
    public Button? _cancelButton;
    public Label? _cancelTitle;

    private OpenCloseEvent? _onCancelButton;

    public Label? cancelTitle => _cancelTitle;

    public void SetOnCancel(OpenCloseEvent? callback) => _onCancelButton = callback;

    protected override void OnStart()
    {
        // Connects the accept button; without it only cancel would answer.
        base.OnStart();
        _cancelButton?.Clicked += OnCancelButton;
    }

    public void OnCancelButton() => _onCancelButton?.Invoke();
}
