using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks before the player leaves the game, where there is no stack of popups to lay the question on.</summary>
public sealed class OutOfAppPopup : Component
{
    public required SceneObject panel;
    public Action? callback;

    /// <summary>That of the scene; made if it has none.</summary>
    public static OutOfAppPopup Find()
    {
        if (Scenes.Find<OutOfAppPopup>() is { } found) return found;
        var popup = new OutOfAppPopup { panel = Kit.Alone(WarningExitScreen.Card(out var go, out var stay)).Off() };
        (go.Clicked, stay.Clicked) = (popup.Accept, popup.Cancel);
        Scenes.Current.Add(new SceneObject(nameof(OutOfAppPopup)) { Components = { popup }, Children = { popup.panel } });
        return popup;
    }

    public void Show(Action? callback)
    {
        this.callback = callback;
        Object.MoveToFront();
        panel.Active = true;
    }

    public void Accept()
    {
        callback?.Invoke();
        panel.Active = false;
    }

    public void Cancel() => panel.Active = false;
}
