/*
 * Plays the open and close motions built by PopupMotion.Make on a bare popup in a headless host,
 * and checks scale, row position and opacity along the way. Two Witness hooks write to a shared
 * list, which shows that each motion ended, and in which order.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class PopupMotionTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Code = typeof(EncoreGame).Assembly, Declare = () => { } });
    private readonly List<string> calls = [];
    private readonly CanvasGroup group = new();
    private readonly Animator animator;
    private readonly SceneObject card = new("Card") { Layout = Place.Center(600, 400), Children = { new SceneObject("Row") { Layout = Place.Top(40, 500, 80) } } };

    public PopupMotionTests()
    {
        // The rows path is made of object names below the popup, so it has to match the names
        // given to card and its child.
        animator = new Animator { Controller = PopupMotion.Make(() => new Witness(calls, "opened"), () => new Witness(calls, "closed"), rows: "Card/Row") };
        Scenes.Current.Add(new SceneObject("Popup") { Layout = Place.Fill(), Components = { group, animator }, Children = { new SceneObject("Shade"), card } });
    }

    public void Dispose() => host.Dispose();

    private sealed class Witness(List<string> calls, string end) : StateHook
    {
        protected override void OnLeave() => calls.Add(end);
    }

    [Fact]
    public void A_popup_ends_at_its_rest_each_time_it_opens()
    {
        // Taken before the first motion, so a row that drifted a little with each opening would
        // fail in the second round.
        var rest = card.Children[0].Position;
        for (var i = 0; i < 2; i++)
        {
            animator.Play("open");
            host.Step();
            Assert.True(card.Scale.X < 0.9f && card.Children[0].Position.Y < rest.Y);
            host.Run(0.5f);
            Assert.Equal((Vector2.One, rest, 1f), (card.Scale, card.Children[0].Position, group.Alpha));

            animator.Play("close");
            host.Run(0.3f);
            Assert.Equal(0, group.Alpha);
        }
        Assert.Equal(["opened", "closed", "opened", "closed"], calls);
    }

    [Fact]
    public void A_popup_that_was_hidden_at_once_closes_unseen()
    {
        animator.Play("open");
        host.Run(0.5f);
        group.Alpha = 0;
        animator.Play("close");
        // Checks after each step, because a close that began from full opacity would flash for
        // only a moment.
        for (var i = 0; i < 20; i++)
        {
            host.Step();
            Assert.Equal(0, group.Alpha);
        }
        Assert.Equal(["opened", "closed"], calls);
    }
}
