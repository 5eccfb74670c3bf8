using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class ValueTweenTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } });
    private readonly SceneObject o = Scenes.Current.Add(new SceneObject("Thing"));

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_value_arrives_exactly_and_says_so_once()
    {
        var ends = 0;
        o.ScaleTo(2, 0.5f, Easing.OutExpo).Then(() => ends++);
        o.MoveTo(new Vector3(4, 0, 0), 1, Easing.Linear);
        host.Run(0.5f, 0.1f);
        Assert.Equal(new Vector2(2), o.Scale);
        Assert.Equal(2, o.Position.X, 3);
        host.Run(1, 0.1f);
        Assert.Equal(4, o.Position.X);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_new_change_replaces_the_old_one_without_its_callback()
    {
        var ends = 0;
        o.ScaleTo(2, 1, Easing.Linear).Then(() => ends++);
        host.Run(0.5f, 0.1f);
        o.ScaleTo(1, 0.2f);
        host.Run(2, 0.1f);
        Assert.Equal(Vector2.One, o.Scale);
        Assert.Equal(0, ends);
    }

    [Fact]
    public void Pushes_in_a_row_do_not_wear_the_scale_away()
    {
        for (var i = 0; i < 5; i++)
        {
            o.PunchScale(0.4f, 1);
            host.Run(0.13f, 0.01f);
            Assert.NotEqual(Vector2.One, o.Scale);
        }
        o.StopTweens();
        Assert.Equal(Vector2.One, o.Scale);
    }

    [Fact]
    public void Time_that_stands_still_stops_only_scaled_changes()
    {
        Time.Scale = 0;
        o.TurnTo(90, 1).InRealTime();
        o.ScaleTo(2, 1);
        host.Run(1.1f, 0.1f);
        Assert.Equal(90, o.Angle);
        Assert.Equal(Vector2.One, o.Scale);
    }

    [Fact]
    public void A_removed_object_ends_its_changes_quietly()
    {
        var ended = false;
        o.ScaleTo(2, 0.2f).Then(() => ended = true);
        o.Remove();
        host.Run(1);
        Assert.False(ended);
        host.AssertNoErrors();
    }
}
