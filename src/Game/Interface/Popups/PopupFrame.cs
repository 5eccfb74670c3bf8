using Encore.Engine;

namespace Encore.Game;

/// <summary>What every popup has around its card: the veil, the movement and the switches that hide it.</summary>
public static class PopupFrame
{
    /// <summary>Declares a popup: <c>Assets.Declare("Popups/MyPopup", () => PopupFrame.Declare("MyPopup", new MyPopup { … }, card))</c>.</summary>
    /// <param name="name">The name that callers ask for.</param>
    /// <param name="popup">Its component. A tap on the veil is a press on its close button, if it has one.</param>
    /// <param name="card">What lies on the veil: a <see cref="Kit.Card"/>, mostly.</param>
    /// <param name="rows">Paths below the card of what rises one after the other.</param>
    public static SceneObject Declare(string name, NavigationItem popup, SceneObject card, params IEnumerable<string> rows)
    {
        var ribbon = card.Find("Ribbon") is null ? null : "Card/Ribbon";
        return new SceneObject(name)
        {
            Active = false,
            Layout = Place.Fill(),
            Components =
            {
                new CanvasGroup { ShowsDisabled = false },
                new Animator
                {
                    RealTime = true,
                    Controller = PopupMotion.Make(
                        static () => new NavItemOpenLink(), static () => new NavItemCloseLink(), ribbon, rows.Select(row => "Card/" + row)),
                },
                popup,
            },
            Children =
            {
                Kit.Overlay(popup is ModalWithClosePopup modal ? modal.OnCloseButton : null).Named("Shade"),
                // Fades in as a whole.
                card.Named("Card").With(new CanvasGroup { ShowsDisabled = false }),
            },
        };
    }
}
