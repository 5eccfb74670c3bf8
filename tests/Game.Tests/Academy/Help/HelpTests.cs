using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class HelpTests : GameRun
{
    protected override void Declare() => Assets.Declare("Information/ThreeSteps", () => new InformationData { informationSteps = [new(), new(), new()] });

    [Fact]
    public void Help_goes_through_its_steps_and_closes_after_the_last()
    {
        AddToScene(new Canvas(), new PointerEvents(), new PopupNavigationController().As(out var popups));
        var help = popups.GetPopup<Information_Popup>("Info_Popup")!;
        var closed = 0;
        help.SetonClose(() => closed++);
        popups.PushNavigationItem(help);
        help.ShowInformation("ThreeSteps");
        Host.Run(0.5f);
        Assert.False(help.arrowLeft!.Object.Active);
        Assert.Equal(3, help.stepsCircles.Count(dot => dot.Parent!.Active));

        Host.Click(help.arrowRight!.Object);
        Assert.Equal(1, help.currentStep);
        Assert.True(help.arrowLeft.Object.Active);
        // Swiping leads back and on, but not before the first step.
        foreach (var (way, step) in new[] { (250, 0), (250, 0), (-250, 1), (-40, 1) })
        {
            Host.Drag(new System.Numerics.Vector2(960, 600), new(960 + way, 600), 0.4f);
            Host.Run(0.3f);
            Assert.Equal((step, 0f), (help.currentStep, help.dragger!.DragTarget.Position.X));
        }
        help.SetStep(2);
        Assert.False(help.arrowRight.Object.Active);
        Host.Click(help.icon!.Object);
        Assert.Equal(1, closed);
    }
}
