/*
 * Registers recipes for the academy's characters, and for a conversation without one, under the
 * names by which they are loaded. Idol and Avatar both build on Person, which makes the shared
 * root, and then add their own screens. The controllers are created within the recipes, so each
 * run gives its character new ones.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The objects of everybody who lives in the academy. Their controllers sit on the object itself, body, bubbles and menus
/// below it.
/// </summary>
internal static class AcademyPeople
{
    public static void Declare()
    {
        Assets.Declare("Activities/Idol", static () => Idol("Idol", new RiroActivityController()));
        Assets.Declare("Activities/Station", static () => Idol("IdolAtStation", new RiroFurnitureActivityController(), TimerScreen.Declare()));
        Assets.Declare("Activities/Avatar", Avatar);
        // Conversations with nobody who stands in a room.
        Assets.Declare("Activities/DialogueBase", static () => new SceneObject("DialogueBase") { Components = { new NActivityController(), new DialogueInteractionController() } });
    }

    /// <summary>
    /// Whatever comes in through more is added last; the station's idol gets its timer screen this
    /// way.
    /// </summary>
    private static SceneObject Idol(string name, CharacterActivityController activity, params ReadOnlySpan<SceneObject> more) =>
        Person(name, activity, new RiroInteractionController(), DressedFigure.Idol("Body")).With(
            BubbleScreen.Declare(),
            OptionsScreen.ForIdol()).With(new RiroFeedController()).With(more);

    private static SceneObject Avatar() =>
        Person("Avatar", new CharacterActivityController(), new PlayerAvatarDragController(), DressedFigure.Avatar("Body")).With(OptionsScreen.ForAvatar());

    private static SceneObject Person(string name, CharacterActivityController activity, CharacterDragingController controller, SceneObject body)
    {
        activity.useAutoSorting = false;
        // The controller holds the same group that becomes a component below, so LeaveRoom can
        // lift the character to another sorting layer while it is carried.
        controller.sorting = new SortingGroup { SortingLayer = "Furniture" };
        // The collider's offset of 0.85 is half its height of 1.7, which puts its lower edge at
        // the object's origin.
        return new SceneObject(name)
        {
            Layer = Layers.Find(WorldLayers.Characters),
            Components = { controller.sorting, new BoxCollider { Size = new(0.8f, 1.7f), Offset = new(0, 0.85f) }, activity, controller },
            Children = { body, HoldRing(out controller.fillImage) },
        };
    }

    /// <summary>
    /// Hands out the ring's fill as well, which Person stores in the controller; OnStartDrag
    /// empties it there.
    /// </summary>
    private static SceneObject HoldRing(out Image? fill)
    {
        var ring = Kit.Ring(out fill).With(Kit.Icon("hand")).At(Place.Center(128, 128)).With(new OverHead(), new ScreenSized());
        ring.Layout!.Pivot = new(0.5f, 0);
        return new SceneObject("Hold") { Components = { new Canvas { Space = CanvasSpace.World } }, Children = { ring } };
    }
}
