using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StagedActorTests : StoryRun
{
    private sealed class Theatre : NGameManager;

    private sealed class Pacing : DialogPacingConfigurator
    {
        public string Text { get; private set; } = "";

        public override void ConfigurePacing(string finalText) => Text = finalText;
    }

    private readonly ZevraFlowchart play = new();
    private readonly NActorActivityController actor, other;

    public StagedActorTests()
    {
        var (hero, extra) = (AddActor(1), AddActor(2));
        var stage = new NStageController { positions = { [ScreenAlign.Left] = Point(-3, 0.5f) } };
        AddToScene(play, stage, new Theatre { stageController = stage });
        NSceneManager.ChangeToSceneWithoutTransition(1, [hero.id, extra.id], false);
        actor = (NActorActivityController)NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(hero.id)!;
        other = (NActorActivityController)NSceneManager.CurrentScene.GetGeneratedActivityControllerById(extra.id)!;
    }

    protected override void Declare()
    {
        base.Declare();
        Assets.Declare("Test/Actor", static () => new SceneObject { Scale = new Vector2(2), Components = { new NActorActivityController { characterNarrativeColor = Color.Hex("#00FF00") } } });
    }

    private NActorActivityData AddActor(int number)
    {
        var data = new NActorActivityData { id = 1000 + number, dataName = "Actor " + number, activityControllerTemplatePathInResources = "Test/Actor", scene = first };
        data.exclusions.timeInterval.intervals.Add(new NTimeIntervalElement(new IntRange(0, 23)));
        first.activities.Add(data);
        return data;
    }

    private static SceneObject Point(float x, float scale) => Scenes.Current.Add(new SceneObject("Point") { Position = new(x, 0, 0), Scale = new Vector2(scale) });

    private void Say(Action<ZevraActorSay> how)
    {
        Begin(how);
        Host.Run(0.2f);
    }

    private void Begin(Action<ZevraActorSay> how)
    {
        var say = new ZevraActorSay { actorActivity = actor.Data, storyText = "Hark!", waitForClick = false };
        how(say);
        play.AddBlock("Say", say);
        play.Blocks[^1].Execute();
    }

    [Fact]
    public void An_actor_takes_his_place_and_does_not_shrink_from_line_to_line()
    {
        for (var i = 0; i < 3; i++) Say(static say => (say.positionAlign, say.turnOrientation) = (ScreenAlign.Left, ScreenAlign.Right));
        Assert.Equal((-3, new Vector2(-1, 1)), (actor.Object.WorldPosition.X, actor.Object.Scale));
        Say(static say => say.positionAlign = ScreenAlign.Left);
        Assert.Equal(new Vector2(-1, 1), actor.Object.Scale);
    }

    [Fact]
    public void The_dialog_takes_the_speakers_colour_and_others_may_leave()
    {
        Say(static say => say.hideOther = true);
        var dialog = Scenes.Find<ZevraSayDialog>()!;
        Assert.Equal("Hark!", dialog.StoryText!.Text);
        Assert.Equal(actor.characterNarrativeColor, dialog.characterNameBackground!.Tint);
        Assert.False(other.Object.Active);
    }

    [Fact]
    public void The_plate_has_the_actors_colour_in_every_frame_of_his_line()
    {
        Begin(static _ => { });
        for (var frame = 0; frame < 6; frame++)
        {
            Host.Step();
            if (Scenes.Find<ZevraSayDialog>() is { } dialog) Assert.Equal(actor.characterNarrativeColor, dialog.characterNameBackground!.Tint);
        }
    }

    [Fact]
    public void Only_the_first_actor_who_enters_takes_his_pose_out_of_view()
    {
        actor.characterAnimator = actor.Object.GetOrAdd<Animator>();
        foreach (var away in new[] { 100, 0 })
        {
            Begin(static say => (say.transitionAnimation, say.positionAlign) = (ZevraActorSay.ActorEnter, ScreenAlign.Left));
            Assert.Equal(away - 3, actor.Object.WorldPosition.X);
            Host.Step();
            Assert.Equal(-3, actor.Object.WorldPosition.X);
        }
    }

    [Fact]
    public void A_dialog_is_paced_by_the_very_variant_that_it_shows()
    {
        var dialog = NarrativeAssets.GetSayDialogue(NarrativeAssets.DefaultSay)!;
        var pacing = dialog.Object.Add(new Pacing());
        Say(static say => say.storyText = "{-}Hark!\n{-}Behold!\n{-}Alas!");
        Assert.Equal(dialog.StoryText!.Text, pacing.Text);
    }

    [Fact]
    public void A_variable_can_name_somebody_who_has_no_name()
    {
        Say(static say => say.defaultNameVariable = new StringVariable("Name", "A voice"));
        var name = Scenes.Find<ZevraSayDialog>()!.NameText!;
        Assert.Equal(("A voice", true), (name.Text, name.Object.ActiveInHierarchy));
    }

    [Fact]
    public void A_line_without_its_actor_is_said_all_the_same()
    {
        Say(static say => (say.actorActivity, say.textWaitTime) = (new NActorActivityData { id = 1999 }, 0.1f));
        Assert.Equal("Hark!", Scenes.Find<ZevraSayDialog>()!.StoryText!.Text);
    }
}
