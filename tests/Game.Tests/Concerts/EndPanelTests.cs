using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class EndPanelTests : GameRun
{
    private readonly Game game = new();
    private readonly PopupEndConcert panel;

    public EndPanelTests()
    {
        AddToScene(new PointerEvents(), game);
        var screen = EndConcertScreen.Declare();
        Scenes.Current.Add(new SceneObject("Hud") { Components = { new Canvas() }, Children = { screen } });
        panel = screen.Get<PopupEndConcert>()!;
        panel.Init(10, CurrencyController.CurrencyType.Coins);
        Host.Run(0.5f);
    }

    [Fact]
    public void A_video_adds_its_share_once()
    {
        Assert.StartsWith("+2 ", panel.textReward.Text, StringComparison.Ordinal);
        var video = new PlacementReward("", "", 0);
        panel.WatchAd(video, false);
        Assert.Equal((0, 0), (game.Reward, game.Returns));
        panel.WatchAd(video, true);
        panel.WatchAd(video, true);
        Assert.Equal((12, 1), (game.Reward, game.Returns));
    }

    [Fact]
    public void One_may_leave_without()
    {
        Host.Click(panel.ExitButton.Object);
        Host.Click(panel.ExitButton.Object);
        Assert.Equal((0, 1), (game.Reward, game.Returns));
    }

    private sealed class Game : Component, IConcertGame
    {
        public int Reward { get; private set; }
        public int Returns { get; private set; }

        public void SetNewReward(int reward) => Reward = reward;

        public void ReturnToVizevaz() => Returns++;
    }
}
