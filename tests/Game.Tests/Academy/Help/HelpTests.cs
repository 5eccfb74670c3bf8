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
        help.SetStep(2);
        Assert.False(help.arrowRight.Object.Active);
        help.NextStep();
        Assert.Equal(1, closed);
    }
}
