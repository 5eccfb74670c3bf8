/*
 * Builds the visitor lanes of one academy out of VisitorTable. For each matching lane a walking
 * figure, its bubble and a Base_AdCharacter are made and tied together: the spawner holds the
 * walker, the bubble's icon, text and animator, and the two end points, and a press on the bubble
 * calls its OpenAd. The animator's states are found by name, and the names for entering and
 * leaving come from Base_AdCharacter, so both sides must agree on them.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The lanes of an academy, each with a figure and the bubble that names its gift.</summary>
internal static class VisitorScreen
{
    public const string Bobbing = "Bobbing";

    /// <summary>
    /// The academy's name must match exactly; without a matching lane the root simply has no lanes
    /// below it.
    /// </summary>
    public static SceneObject Declare(string academy) => new SceneObject("Visitors").With(new NGenericSceneRootObject())
        .With([.. VisitorTable.Current.lanes.Where(lane => lane.academy == academy).Select(Lane)]);

    /// <summary>
    /// The entrance and exit are children of the lane, so their points count from its place and
    /// move along with it.
    /// </summary>
    private static SceneObject Lane(VisitorLane lane)
    {
        var body = DressedFigure.Idol("Body").Part(out DressCharacter dress);
        var walker = new BaseMovableCharacter { dressCharacter = dress, Speed = 0.9f };
        var bubble = Bubble(out var icon, out var text).Part(out Button button).Part(out Animator motion);
        var spawner = new Base_AdCharacter
        {
            adCharacterDatas = lane.visitors,
            movePoints = lane.path,
            EntrancePosition = new SceneObject("Entrance") { Position = new(lane.entrance, 0) },
            ExitPosition = new SceneObject("Exit") { Position = new(lane.exit, 0) },
            DoMoveCycle = lane.walksAbout,
            ExploteOnTouch = lane.vanishes,
            OnlyAppear = lane.appearsInPlace,
            timeWait = lane.pause,
            useAutoSorting = false,
            character = walker,
            requestIcon = icon,
            text = text,
            requestAnim = motion,
        };
        // Wired only here, because the spawner needs the bubble's parts and so has to be made
        // after the button.
        button.Clicked = spawner.OpenAd;
        var figure = new SceneObject("Visitor")
        {
            Active = false,
            // A press on this layer does not pan the camera.
            Layer = Layers.Find(WorldLayers.UI),
            Components = { new SortingGroup { SortingLayer = "Mid" }, new BoxCollider { Size = new(1, 1.8f), Offset = new(0, 0.9f) }, walker },
            Children =
            {
                body,
                new SceneObject("Canvas")
                {
                    Position = new(0, 1.8f, 0),
                    Components = { new Canvas { Space = CanvasSpace.World, SortingLayer = SortingLayers.WorldUI }, new YieldsToHud() },
                    Children = { new SceneObject("Sign") { Layout = Place.Center(0, 0), Components = { new ScreenSized() } }.With(bubble) },
                },
            },
        };
        // Made ahead of its components because the window callback moves this very object: to
        // lane.at in a tall window, to lane.atWide otherwise.
        var way = new SceneObject("Lane");
        return way.With(new ByWindow { Changed = tall => way.Position = new(tall ? lane.at : lane.atWide, 0) }, spawner)
            .With(spawner.EntrancePosition, spawner.ExitPosition, figure);
    }

    /// <summary>Its tip points at its place.</summary>
    private static SceneObject Bubble(out Image icon, out Label text)
    {
        var picture = Kit.Piece("visitor-bubble");
        var tail = Kit.Frame("visitor-bubble-tail").At(Kit.Floating(Place.Top(116, 64, 48)));
        // The plate grows with its text but never below the picture's size. The tail is its child,
        // so when BesideMailbox shifts the plate to 40 it sets the tail to -40, and the tip stays
        // where it was.
        var plate = new SceneObject("Plate")
        {
            Layout = Place.Bottom(32, 0, picture.Size.Y),
            Components =
            {
                new Image { Picture = picture },
                new Row { FitsWidth = true, Gap = 10, Pack = Pack.Center, Padding = picture.Content, Smallest = picture.Size },
                new Button { Sound = "SFX_Tap" },
                new BesideMailbox { Tail = tail },
            },
            Children =
            {
                tail,
                Kit.Image(null, 72, 72).Part(out icon),
                Kit.Text("", TextStyles.Heading with { Size = 40 }).Part(out text),
                Kit.Frame("visitor-badge").Named("Badge").At(Kit.Floating(Place.TopRight(-28, -30, 80, 84))),
            },
        };
        // No larger, or it would hide the idols in the first room.
        return new SceneObject("Bubble") { Layout = Place.Center(0, 0), Scale = new(0.75f), Components = { new Animator { Controller = Movement } }, Children = { plate } };
    }

    /// <summary>
    /// One controller serves all bubbles. Entering takes 0.3 seconds and leads to Bobbing, which
    /// follows itself until another state is played; leaving ends in Hidden at scale 0. The path
    /// "Plate/Badge" must match the objects' names in Bubble. A higher rise than 10 may need more
    /// slack in BesideMailbox, now 16, or a shifted bubble could slide to and fro.
    /// </summary>
    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Hidden", new AnimationClip { { "", Channel.Scale, AnimationCurve.Constant(0) } }),
        new AnimatorState(Base_AdCharacter.BubbleEnter, new AnimationClip { { "", Channel.Scale, AnimationCurve.Between(0, 1, 0.3f, Easing.OutBack) } }) { Next = Bobbing },
        new AnimatorState(Bobbing, new AnimationClip(4)
        {
            { "", Channel.Y, new AnimationCurve((0, 0), (1, 10), (2, 0), (3, 10), (4, 0)) },
            { "Plate/Badge", Channel.Y, new AnimationCurve((3.2f, 0, Easing.OutQuad), (3.35f, 18, Easing.InQuad), (3.5f, 0, Easing.OutQuad), (3.6f, 7, Easing.InQuad), (3.7f, 0)) },
        }) { Next = Bobbing },
        new AnimatorState(Base_AdCharacter.BubbleExit, new AnimationClip { { "", Channel.Scale, AnimationCurve.Between(1, 0, 0.15f, Easing.InCubic) } }) { Next = "Hidden" },
    };
}
