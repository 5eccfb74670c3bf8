using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Bubbles over the furniture that would take somebody who is carried.</summary>
internal sealed class StationSigns
{
    private readonly List<SceneObject> signs = [];

    public void Show(CharacterDragingController carried)
    {
        Hide();
        foreach (var station in Scenes.FindAll<InteractionFurniture>())
            if (station is { IsAvailable: true, PlaceableDeco.SelectionCanvas: { } over } && carried.IsOfferedBy(station))
                signs.Add(Add(over.Object, IconOf(station.Type)));
    }

    public void Hide()
    {
        foreach (var sign in signs) sign.Remove();
        signs.Clear();
    }

    private static string IconOf(StationType type) => type switch
    {
        StationType.Training => "training",
        StationType.Work => "work",
        _ => "rest",
    };

    private static SceneObject Add(SceneObject over, string icon)
    {
        var bubble = Kit.CareBubble(icon);
        var sign = new SceneObject("Offer") { Layout = Place.Center(0, 0), Components = { new ScreenSized() }, Children = { bubble } };
        sign.Parent = over;
        bubble.Scale = Vector2.Zero;
        bubble.ScaleTo(1, 0.32f, Easing.OutBack);
        return sign;
    }
}
