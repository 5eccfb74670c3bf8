using System.Numerics;
using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests.Care;

public sealed class WishHintTests : GameRun
{
    [Theory, InlineData(true), InlineData(false)]
    public void Who_reads_that_care_comes_first_is_led_to_a_wish_unless_one_is_in_sight(bool isInSight)
    {
        ScreenTable.EnterAcademy(Host);
        Host.Run(3);
        var (wishes, view, note) = (ZTGameManager.RequestManager, ZTGameManager.CameraController, ZTGameManager.MainHud.PopUpInfo);
        wishes.currentRequest = [.. ZTGameManager.UserIdolsManager.MyIdols.Select(static idol => new Request { Type = RequestTypes.Food, CharacterID = idol.id })];
        wishes.ActiveRequests();
        Host.Run(2);
        var bubbles = Scenes.FindAll<RiroIdleRequest>().FindAll(static bubble => bubble.CanOpen).ConvertAll(static bubble => bubble.IconBubble!.Object);
        view.Zoom(100);
        view.Center(isInSight ? bubbles[0].WorldPosition : new Vector3(20, 0, 0));
        Host.Run(2);
        Assert.Equal(isInSight, IsAnyInSight());

        var popup = (EventPopup)ZTGameManager.MainHud.OpenEvent()!;
        popup.SetLineUps(ConcertUIItem.FreeEntries(), ZTGameManager.ConcertManager.concertDatas[0], null);
        Host.Run(1);
        Assert.Equal("@Info_ConcertLocked", note.tmpro!.Text);
        Zevra.PopUp!.CloseAll();
        Host.Run(3);
        Assert.Equal((true, isInSight ? "@Info_ConcertLocked" : "@Care_TapWish"), (IsAnyInSight(), note.tmpro.Text));
        Host.AssertNoErrors();

        bool IsAnyInSight() => bubbles.Exists(bubble => view.FreeView.Contains(bubble.WorldPosition.AsVector2()));
    }

    [Theory]
    [InlineData("home", "@Care_NoWish"), InlineData("work", "@Care_NobodyFree"), InlineData("concert", "@Care_NobodyFree")]
    public void Without_a_wish_the_note_says_why(string where, string note)
    {
        ScreenTable.EnterAcademy(Host);
        foreach (var idol in ZTGameManager.UserIdolsManager.MyIdols)
        {
            if (where == "concert") idol.MoveInConcert("Garden", true);
            idol.MoveAtStation(where == "work");
        }
        foreach (var bubble in Scenes.FindAll<RiroIdleRequest>()) bubble.ShowBubble(false);
        WishHint.Show();
        Assert.Equal(note, ZTGameManager.MainHud.PopUpInfo.tmpro!.Text);
    }
}
