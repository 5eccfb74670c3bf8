/*
 * Checks what an activity does once its controller is made from a template: taps start its
 * flowchart, it uses up items, and configurations change its look. Declare registers both
 * templates under the paths that the visit refers to, and GenerateInstance turns them into a
 * visitor with a conversation attached. The last case needs neither and applies a configuration
 * directly to an actor with a single part.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class InstanceTests : GameRun
{
    /// <summary>
    /// The template path must match the one declared below, and the flowchart id is the last part
    /// of its path, "Flowcharts/Chat".
    /// </summary>
    private readonly NCharacterActivityData visit = new() { id = 4012, dataName = "Visit", flowchartId = "Chat", activityControllerTemplatePathInResources = "Test/Visitor" };

    protected override void Declare()
    {
        Assets.Declare("Test/Visitor", static () => new SceneObject
        {
            Components = { new BoxCollider(), new NActivityController(), new NInteractionController() },
        });
        // Each run of Init adds one to Taps, so the variable counts the conversations begun.
        Assets.Declare("Flowcharts/Chat", static () => new SceneObject
        {
            Components = { new ZevraFlowchart { Script = new DialogueScript("Chat", ("chat", "int Taps\n== Init\n$Taps += 1")) } },
        });
    }

    [Fact]
    public void A_tap_begins_the_conversation_unless_one_has_just_ended()
    {
        // A click is aimed through the main camera at the visitor's collider, so the scene needs
        // both this camera and the pointer events.
        Scenes.Current.Add(new SceneObject("Camera") { Tag = Camera.MainTag, Position = new(0, 0, -10), Components = { new Camera() } });
        Scenes.Current.Add(new SceneObject("Events") { Components = { new PointerEvents() } });
        var visitor = visit.ActivityController!.GenerateInstance(null)!;
        var chat = visitor.InteractionController!.Flowchart!;
        // The link has to work in both directions: the controller knows its flowchart, and the
        // flowchart knows the controller as owner.
        Assert.Same(visitor.InteractionController, chat.OwnerController);

        Host.Click(visitor.Object);
        Host.Run(0.2f);
        // Only 0.2 seconds after the first tap, so it must not count; after half a second more the
        // next one does.
        Host.Click(visitor.Object);
        Assert.Equal(1, chat.GetIntegerVariable("Taps"));
        Host.Run(0.5f);
        Host.Click(visitor.Object);
        Assert.Equal(2, chat.GetIntegerVariable("Taps"));
        // A clock set back by an hour must not stretch the pause between conversations, so a tap
        // right after it still counts.
        Host.LocalNow = Host.LocalNow.AddHours(-1);
        Host.Click(visitor.Object);
        Assert.Equal(3, chat.GetIntegerVariable("Taps"));
    }

    [Fact]
    public void What_an_activity_uses_up_is_taken_once_in_a_period()
    {
        var cake = Assets.Load<InventoryItemData>("Inventory/Foods/Salad");
        cake.SetAmount(5);
        visit.scene = new NBasicSceneData();
        visit.exclusions.consumableItems.Add(new NActivityConsumableInventoryItem { itemData = cake, quantity = 3 });
        // Two instances within one period take from the stock once, 5 to 4, even with quantity at
        // 3. The forced reset begins a new period, and the next instance brings it to 3.
        for (var i = 0; i < 2; i++) visit.ActivityController!.GenerateInstance(null);
        Assert.Equal(4, cake.GetAmount());
        visit.scene.RuntimeData.ResetData(forceReset: true);
        visit.ActivityController!.GenerateInstance(null);
        Assert.Equal(3, cake.GetAmount());
    }

    /// <summary>
    /// The mask decides which parts are touched, by the beginning of their names, and what changes
    /// on them. HairColor next to Sprite only tints hair, and ClothHat takes the hat but leaves
    /// "Cloth_Top" alone even when Cloth is set too.
    /// </summary>
    [Theory]
    [InlineData(BodyConfigMask.Sprite, "Sprite_Badge", "picture moved tinted")]
    [InlineData(BodyConfigMask.Sprite | BodyConfigMask.HairColor, "Hair_Front", "tinted")]
    [InlineData(BodyConfigMask.HairWithoutColor, "Hair_Front", "picture moved")]
    [InlineData(BodyConfigMask.Skin, "Skin_Arm", "tinted")]
    [InlineData(BodyConfigMask.Cloth | BodyConfigMask.ClothHat, "Cloth_Top", "")]
    [InlineData(BodyConfigMask.Cloth | BodyConfigMask.ClothHat, "Cloth_hat_Cap", "picture moved")]
    [InlineData(BodyConfigMask.ClothLayeredPositionOnly, "Cloth_Top", "moved")]
    [InlineData(BodyConfigMask.Item, "Cloth_Top", "")]
    public void A_configuration_changes_what_it_is_meant_for(BodyConfigMask influence, string part, string expected)
    {
        var actor = new NActorActivityController();
        var sprite = new SpriteRenderer();
        Scenes.Current.Add(new SceneObject("Actor") { Components = { actor }, Children = { new SceneObject(part) { Components = { sprite } } } });
        // The chunk offers a picture, a colour and an offset in every case, so whatever is missing
        // afterwards was held back by the mask.
        actor.LoadVisualConfig(new CharacterVisualConfigurationData
        {
            influence = influence,
            configurationChunks = { new() { targetObjectName = part, sprite = Pictures.Load("art/ui/icons/heart"), color = Color.Hex("#FF0000"), positionOffSet = new(1, 0, 0) } },
        });
        // A new renderer has no picture, no offset and a white tint, so each difference adds its
        // word, in the same order as in the expected texts.
        var changes = new[] { sprite.Picture is null ? "" : "picture", sprite.Object.Position.X == 0 ? "" : "moved", sprite.Tint == Color.White ? "" : "tinted" };
        Assert.Equal(expected, string.Join(' ', changes.Where(static c => c.Length > 0)));
    }
}
