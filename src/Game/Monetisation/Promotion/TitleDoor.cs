using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Stands on whatever leads to a promoted title's page. While the title has none, nothing there can be pressed, and a button gives way
/// to the words "Coming soon".
/// </summary>
public sealed class TitleDoor : Component
{
    public SceneObject? visit, soon;

    /// <summary>A button with the words that may take its place.</summary>
    public static SceneObject Declare(SceneObject button, SceneObject soon)
    {
        var door = new TitleDoor { visit = button.Named("Visit").At(Place.Fill()), soon = soon.Named("Soon") };
        return new SceneObject("Door").With(door.visit, door.soon).With(door);
    }

    /// <summary>Fits all that a view has of them to the title that it shows.</summary>
    public static void Lead(SceneObject view, string? link)
    {
        var hasPage = HttpRequestCore.IsWebAddress(link);
        foreach (var door in view.GetAllInChildren<TitleDoor>(includeInactive: true))
        {
            door.Get<Button>()?.Interactable = hasPage;
            door.visit?.Active = hasPage;
            door.soon?.Active = !hasPage;
        }
    }
}
