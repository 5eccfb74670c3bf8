using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Somebody in the crowd of a concert.</summary>
public class FanController : NActivityController
{
    /// <summary>The body as seen from the front and from behind.</summary>
    public SceneObject? frontSet, backSet;

    private Vector2 originalScale;
    private FigureLook? look;

    internal static SceneObject Declare()
    {
        var body = CharacterFigure.Declare("Body").Part(out Animator animator);
        animator.Controller = FigureClips.Cheering;
        var bubble = FanBubble.Declare();
        var reach = new CircleCollider { Radius = 0.3f, Offset = FanBubble.Middle };
        return new SceneObject("Fan")
        {
            Layer = Layers.Find(WorldLayers.UI),
            Scale = new(ShowScenery.Scale),
            Components =
            {
                reach,
                new FanController { frontSet = body.Find("Front"), backSet = body.Find("Back") },
                new FanInteractionController { Anim = animator, bubble = bubble, collider = reach },
            },
            Children = { body, bubble.Object },
        };
    }

    protected override void OnCreate() => originalScale = Object.Scale;

    /// <summary>By now it stands at its place in the crowd.</summary>
    protected override void OnStart()
    {
        look = CrowdLooks.Pick([.. CharacterTable.Current.Fans.Select(static fan => fan.Look)], Object.WorldPosition,
            Scenes.FindAll<FanController>().Select(static fan => (fan.look, fan.Object.WorldPosition)));
        Object.GetInChildren<CharacterFigure>()!.Wear(look);
    }

    /// <summary>Which way a fan at one place turns to see the stage at another.</summary>
    public static RiroOrientation Towards(Vector3 fan, Vector3 stage)
    {
        var way = stage - fan;
        var angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90;
        return angle < -90 ? RiroOrientation.FrontLeft : angle > 45 ? RiroOrientation.BackRight : RiroOrientation.BackLeft;
    }

    public void SetCharacterOrientation(RiroOrientation orientation)
    {
        if (frontSet is null || backSet is null)
        {
            Log.Error($"The {(frontSet is null ? "Front Set" : "Back Set")} of {Data?.dataName} is not assigned. Assign it to avoid future bugs.");
            return;
        }
        if (orientation is RiroOrientation.FrontLeft or RiroOrientation.BackRight) Object.Scale = originalScale;
        else if (orientation is RiroOrientation.BackLeft or RiroOrientation.FrontRight) Object.Scale = originalScale * new Vector2(-1, 1);
        frontSet.Active = orientation is RiroOrientation.FrontLeft or RiroOrientation.FrontRight;
        backSet.Active = orientation is RiroOrientation.BackLeft or RiroOrientation.BackRight;

        // "BackRight" is for those on the right of the stage, but backs are drawn looking right.
        var body = backSet.Parent!;
        body.Scale = body.Scale with { X = Math.Abs(body.Scale.X) * (backSet.Active ? -1 : 1) };
    }
}
