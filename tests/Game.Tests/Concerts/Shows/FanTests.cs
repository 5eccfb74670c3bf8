using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class FanTests : GameRun
{
    [Theory]
    [InlineData(0, 5, RiroOrientation.FrontLeft, FigureView.F, 1)]
    [InlineData(5, 0, RiroOrientation.BackRight, FigureView.B, -1)]
    [InlineData(0, -5, RiroOrientation.BackLeft, FigureView.B, 1)]
    public void Fans_turn_to_the_stage(float x, float y, RiroOrientation expected, FigureView view, int mirror)
    {
        var orientation = FanController.Towards(new(x, y, 0), Vector3.Zero);
        Assert.Equal(expected, orientation);

        ActivitiesLoader.GenerateFanCharacter(out var fan);
        fan.Get<FanController>()!.SetCharacterOrientation(orientation);
        var figure = fan.GetInChildren<CharacterFigure>()!;
        Assert.Equal((view, mirror), (figure.View, Math.Sign(fan.Scale.X * figure.Object.Scale.X)));
        Host.AssertNoErrors();
    }

    [Fact]
    public void Costumes_can_be_worn_but_not_owned()
    {
        var apron = AcademyWardrobe.Outfit("Vendor201").dressDatas.Find(static item => item.localID == 331);
        Assert.Null(apron!.inventoryItemData);
    }
}
