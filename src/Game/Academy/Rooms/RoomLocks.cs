/*
 * Builds the scene objects for an academy's building sites, each with a sign that has four faces:
 * locked, to be repaired, in repair and done. Declare walks the plan's rooms, Lock places one site
 * and hangs its sign, and Controller makes the component that holds the four faces and answers
 * their buttons. Nothing here picks the face to show. The signs share one set of animations.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The building sites of an academy, one for each room, with a sign over their middle. An open room takes its site's place.</summary>
internal static class RoomLocks
{
    /// <summary>From a room's near tip to where its sign hangs.</summary>
    private static readonly Vector3 SignPlace = new(0, 2.9f, 0);

    public static SceneObject Declare(AcademyPlan academy)
    {
        var locks = new SceneObject("Locks") { Components = { new NGenericSceneRootObject() } };
        // The index ties a room to its site: the third room of the plan stands at SiteOf(2), so a
        // new order in the list moves rooms. An empty plan gives a root without children.
        for (var i = 0; i < academy.rooms.Count; i++) locks.Children.Add(Lock(academy.rooms[i], AcademyPlan.SiteOf(i)));
        return locks;
    }

    private static SceneObject Lock(RoomPlan plan, Vector2 site)
    {
        // Comes first, because the sign takes its four faces from the controller's fields.
        var room = Controller(plan);
        var sign = new SceneObject("Sign")
        {
            Layout = Place.Center(0, 0),
            Components = { new ScreenSized() },
            Children = { new SceneObject("Face") { Layout = Place.Center(0, 0) }.With(room.locked, room.repair, room.timer, room.done).As(out var face) },
        };
        var movement = new Animator { Controller = Movement };
        face.With(new CanvasGroup(), movement);
        return new SceneObject($"{plan.id}")
        {
            Position = new(site, 0),
            Components = { room },
            Children =
            {
                new SceneObject("Canvas")
                {
                    Position = SignPlace,
                    Components = { new Canvas { Space = CanvasSpace.World }, new YieldsToHud(), new UnlockRoomCanvasController { anim = movement } },
                    Children = { sign },
                },
            },
        };
    }

    private static UnlockRoomController Controller(RoomPlan plan)
    {
        // The initializer runs from top to bottom, so each builder must stay above the lines that
        // use its out values. The click handlers are methods of the room itself and can only be
        // set once it exists. costIcon is the first child of the repair button's face, so it
        // depends on what Kit.Pink puts there first.
        var room = new UnlockRoomController
        {
            room = Assets.Load<RoomInventoryData>($"Inventory/Rooms/Room{plan.id}"),
            store = Assets.Load<NStoreObject>("Stores/Rooms"),
            roomIdReference = plan.id,
            locked = Locked(out var fame),
            fameRequiredText = fame,
            repair = Repair(out var repair, out var alert),
            repairButton = repair,
            costText = repair.Label!,
            costIcon = repair.Face!.Children[0],
            alert = alert,
            timer = Timer(out var fill, out var time, out var video),
            fillTimer = fill,
            timerText = time,
            ad = video.Object,
            done = Done(out var done),
        };
        (repair.Clicked, video.Clicked, done.Clicked) = (room.OnClickRepair, room.OnClickWatchAd, room.OnClickDone);
        return room;
    }

    private static SceneObject Locked(out Label fame) => Kit.Bubble(Kit.Row(12,
        Kit.Icon("lock", 72),
        Kit.Text("@Room_NeedsFame", TextStyles.Heading),
        Kit.Icon("fame", 88).With(Kit.Text("", TextStyles.Number with { Size = 32 }).At(Place.Center(70, 44, 0, -3)).Part(out fame)))
        // The star stands over the bubble's edges a little.
        .At(Place.Center(300, 60))).At(Standing(0, 0, 40));

    private static SceneObject Repair(out Button button, out SceneObject alert) =>
        Kit.Pink("0", null, "coin").At(Standing(268, 112)).Part(out button).With(
            Kit.Icon("hammer", 92).At(Place.TopLeft(-44, -22, 92, 92)),
            alert = Kit.Alert().At(Place.TopRight(-18, -22, 48, 48)));

    private static SceneObject Timer(out Image fill, out Label time, out Button video) =>
        Kit.TimerBubble(Kit.Ring(out fill, "ring-fill-sun"), "hammer").At(Standing(176, 200)).Part(out time)
            .With(Kit.Round("video", null, Looks.RoundPink).With(new VideoCap("AD_QuickRoomRepair")).At(Place.BottomRight(-90, 44, 96, 104)).Part(out video))
            // A touch of the sign is none of the room behind it.
            .With(new Button { Interactable = false });

    /// <summary>
    /// The glow's middle is 56 up, close to the button's: that one stands on the sign's middle and
    /// is 116 high, so its own middle is at 58.
    /// </summary>
    private static SceneObject Done(out Button button) => new SceneObject("Done") { Layout = Place.Center(0, 0) }.With(
        Kit.Glow().At(Place.Center(420, 420, 0, 56)),
        Kit.Mint("@Room_Done").At(Standing(240, 116)).Part(out button));

    /// <summary>A place whose foot is the middle of the sign.</summary>
    private static RectLayout Standing(float width, float height, float up = 0)
    {
        var place = Place.Center(width, height, 0, up);
        // With the pivot on the lower edge, height grows upwards only: 200 high and 0 up covers 0
        // to 200, where a centred pivot would give -100 to 100.
        place.Pivot = new(0.5f, 0);
        return place;
    }

    // Never quite nothing, or the sign would not notice that it is seen again.
    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("In", Pop(0.6f, 1, 0.32f, Easing.OutBack)),
        new AnimatorState("Out", Pop(1, 0.6f, 0.15f, Easing.InCubic)),
        Transition.On(UnlockRoomCanvasController.TRIGGER_ENTER, "In"),
        Transition.On(UnlockRoomCanvasController.TRIGGER_EXIT, "Out"),
    };

    /// <summary>
    /// The direction decides the fade: growing from 0.6 to 1 goes from clear to full, shrinking the
    /// other way. The fade takes 0.12 seconds whatever the scaling takes, so a sign that enters in
    /// 0.32 seconds is fully visible before it settles.
    /// </summary>
    private static AnimationClip Pop(float from, float to, float seconds, Func<float, float> easing) => new()
    {
        { "", Channel.Scale, AnimationCurve.Between(from, to, seconds, easing) },
        { "", Channel.Alpha, AnimationCurve.Between(from < to ? 0 : 1, from < to ? 1 : 0, 0.12f) },
    };
}
