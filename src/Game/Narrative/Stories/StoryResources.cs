/*
 * Registers, under names in Stories/, a factory for each kind of visitor, which differ only in
 * clip, prop and the prop's place.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How visitors stand on the academies' grounds.</summary>
internal static class StoryResources
{
    private const string Folder = "Stories/";

    public static void Declare()
    {
        TextTags.DefinePicture("Note", "art/ui/icons/music");
        DeclareVisitors("Visitor", "Riro_Idle");
        DeclareVisitors("Singer", "Riro_Sing");
        DeclareVisitors("Photographer", "Riro_PhonePhoto");
        DeclareVisitors("Waiter", "Riro_Phone");
        // A prop makes VisitorSpots.Take pass over free spots and give the last one, unless the
        // visitor displaces somebody from the first.
        DeclareVisitors("WinterStall", "Riro_Wave", "stand_drinks", new(1, 0.35f));
        DeclareVisitors("Lanterns", "Riro_Wave", "lantern_post", new(0.9f, 0.2f));
        Assets.Declare(Folder + "Places", VisitorSpots.Declare);
    }

    /// <summary>Three points, a step apart, that conversations can send a visitor to.</summary>
    public static SceneObject DeclareStage(out NStageController stage)
    {
        var o = new SceneObject("Stage") { Components = { (stage = new NStageController()) } };
        // Each point is both a child and an entry in positions, so it moves with the stage: at x =
        // 4.9 they stand at 4.4, 4.9 and 5.4.
        foreach (var (align, x) in (ReadOnlySpan<(ScreenAlign, float)>)[(ScreenAlign.Left, -0.5f), (ScreenAlign.Center, 0), (ScreenAlign.Right, 0.5f)])
            o.Children.Add(stage.positions[align] = new SceneObject(align.ToString()) { Position = new(x, 0, 0) });
        return o;
    }

    /// <summary>
    /// Starts invisible because StoryVisitor fades itself in when created. It also sets the
    /// collider's size there, 1.1 wide per character.
    /// </summary>
    private static void DeclareVisitors(string name, string habit, string prop = "", Vector2 propPlace = default) => Assets.Declare(Folder + name, () => new SceneObject
    {
        Components =
        {
            new SortingGroup { SortingLayer = "Mid" },
            new CanvasGroup { Alpha = 0 },
            new StoryVisitor { Habit = habit, Prop = prop, PropPlace = propPlace },
            new BoxCollider { Offset = new(0, 0.95f) },
            new NInteractionController(),
        },
    });
}
