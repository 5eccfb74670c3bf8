using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.Care;

public sealed class FeedingTests : CareRun
{
    private readonly RiroInteractionController pia;
    private readonly PopUpQuickDisplayItems tray;
    private readonly InventoryItemData food;
    private readonly List<string> ends = [];

    public FeedingTests()
    {
        pia = Invite("Pia", new(4, 4));
        Wish(pia, RequestTypes.Food);
        food = Game.consumablesDatabaseManager!.ConsumablesInventory.Items[0];
        food.SetAmount(1);
        tray = Open();
    }

    private PopUpQuickDisplayItems Open()
    {
        var opened = ZTGameManager.MainHud.CallModalPopupWithName<PopUpQuickDisplayItems>("PopUp_QuickDisplayItems")!;
        opened.onClose += () => ends.Add("closed");
        opened.Init(pia.RiroRequest!, () => ends.Add("fed"));
        Host.Run(0.4f);
        return opened;
    }

    private Vector2 Idol => Host.MiddleOf(pia.Object);

    private void CarryTo(Vector2 pixel)
    {
        Press(Host.MiddleOf(tray.SlotsItemss[0].Object));
        Move(Encore.Engine.Input.PointerPosition + new Vector2(0, 30));
        Move(pixel);
        Host.Run(0.2f);
    }

    [Fact]
    public void A_food_dragged_onto_the_idol_is_eaten()
    {
        Assert.Equal(0, Hud.Alpha);
        CarryTo(Idol);
        Release();
        Assert.Equal((0, false), (food.GetAmount(), tray.SlotsItemss[0].countTxt.Object.ActiveInHierarchy));
        // The card is empty, but its picture is still on its way.
        CarryTo(Idol);
        Release();
        Host.Run(4, 0.05f);
        Assert.Equal(["fed"], ends);
        Assert.Equal((false, 1f), (tray.IsAlive(), Hud.Alpha));
        Assert.Contains(Wishes.currentRequest, static r => r.Type == RequestTypes.Concert);
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_food_jumps_to_the_idol_within_the_window()
    {
        // As near as the player looks at whoever eats.
        Camera.Main!.OrthographicSize = 2.5f;
        Camera.Main.Object.WorldPosition = pia.Object.WorldPosition;
        Host.Step();
        CarryTo(Idol);
        Release();
        for (var i = 0; i < 15; i++)
        {
            Host.Step();
            Assert.InRange(ScreenPoints.AreaOf(tray.SlotsItemss[0].IconItem.Object).Top, 0, Host.ScreenSize.Y);
        }
    }

    [Fact]
    public void A_food_is_eaten_even_if_the_player_leaves_at_once()
    {
        CarryTo(Idol);
        Release();
        Host.Press(Key.Escape);
        Host.Run(4, 0.05f);
        Assert.Equal(["fed"], ends);
        Assert.DoesNotContain(Wishes.currentRequest, static r => r.Type == RequestTypes.Food);
    }

    [Fact]
    public void Who_quits_before_the_food_is_eaten_keeps_it()
    {
        CarryTo(Idol);
        Release();
        Assert.Equal(0, food.GetAmount());
        Host.Quit();
        Assert.Equal(1, food.GetAmount());
    }

    [Fact]
    public void Thanks_for_the_last_meal_do_not_come_between_the_player_and_the_next()
    {
        Game.consumablesDatabaseManager!.ConsumablesInventory.Items[1].SetAmount(1);
        CarryTo(Idol);
        Release();
        Assert.True(Host.RunUntil(() => !tray.IsAlive()));
        Open();
        Host.Run(3, 0.05f);
        Assert.Null(Scenes.Find<ZevraSayDialog>());
    }

    [Fact]
    public void Who_is_eating_does_not_ask_for_food_again()
    {
        CarryTo(Idol);
        Release();
        Assert.True(Host.RunUntil(() => !tray.IsAlive()));
        Host.Click(pia.Object);
        Host.Run(0.4f);
        Assert.Null(Scenes.Find<PopUpQuickDisplayItems>());
        Assert.False(Wishes.ResquestOpen);
        Host.Run(2, 0.05f);
        Assert.DoesNotContain(Wishes.currentRequest, static r => r is { Type: RequestTypes.Food, isCompleted: false });
        Assert.NotNull(Scenes.Find<ZevraSayDialog>());
    }

    [Fact]
    public void While_one_idol_eats_the_wish_of_another_can_be_opened()
    {
        // As the tap on Pia's bubble left it.
        Wishes.ToggleRequestOpen(true);
        CarryTo(Idol);
        Release();
        Assert.True(Host.RunUntil(() => !tray.IsAlive()));
        Host.Step();
        Assert.False(Wishes.ResquestOpen);
    }

    [Fact]
    public void Dropped_elsewhere_it_goes_back_to_its_card()
    {
        CarryTo(Idol + new Vector2(600, 0));
        Assert.True(tray.SlotsItemss[0].ItemEmpty.Active);
        Release();
        Host.Run(0.6f);
        Assert.Equal((1, true), (food.GetAmount(), tray.SlotsItemss[0].ItemBase.Active));
        Assert.Equal(Host.MiddleOf(tray.SlotsItemss[0].Object), Host.MiddleOf(tray.SlotsItemss[0].Food));
    }

    [Fact]
    public void Dropped_on_somebody_else_it_says_for_whom_it_is()
    {
        var other = Invite("Lulu", new(8, 8));
        Host.Run(0.2f);
        CarryTo(Host.MiddleOf(other.Object));
        Release();
        Host.Run(0.6f);
        Assert.Equal(("This one is for Pia!", 1), (Note.Text, food.GetAmount()));
    }

    [Fact]
    public void A_food_on_somebody_beside_the_idol_is_not_eaten_by_the_idol()
    {
        var other = Invite("Lulu", new(5, 4));
        Host.Run(0.2f);
        Assert.InRange(Vector3.Distance(pia.Object.WorldPosition, other.Object.WorldPosition), 0, 1);
        CarryTo(Host.MiddleOf(other.Object) + new Vector2(20, 0));
        Release();
        Host.Run(0.6f);
        Assert.Equal(("This one is for Pia!", 1), (Note.Text, food.GetAmount()));
        // Where both are, it is for whom the tray was opened.
        CarryTo(Vector2.Lerp(Idol, Host.MiddleOf(other.Object), 0.3f));
        Release();
        Assert.Equal(0, food.GetAmount());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Leaving_without_a_meal_ends_the_talk(bool byKey)
    {
        if (byKey) Host.Press(Key.Escape);
        else Host.Click(tray.ButtonClose!);
        Host.Run(0.5f);
        Assert.Equal(["closed"], ends);
        Assert.True(Hud.Interactable);
    }

    [Fact]
    public void A_click_on_a_food_says_that_it_is_dragged()
    {
        CarryTo(new Vector2(100, 900));
        Release();
        Host.Run(0.5f);
        Assert.False(ZTGameManager.MainHud.PopUpInfo.isEnabled);
        Host.Click(tray.SlotsItemss[0].Object);
        Assert.Equal(("@Feed_Drag", 1), (Note.Text, food.GetAmount()));
    }

    [Fact]
    public void A_tray_that_goes_takes_the_food_out_of_the_hand()
    {
        CarryTo(Idol);
        Zevra.PopUp!.CloseAll();
        Host.Run(0.5f);
        Release();
        Assert.True(QuickDisplaySlot.CanDrag);
        Assert.Equal(1, food.GetAmount());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tap_beside_the_tray_closes_it_only_if_its_button_would(bool hasButton)
    {
        tray.ButtonClose!.Active = hasButton;
        Host.Click(new Vector2(100, 900));
        Host.Run(0.5f);
        Assert.Equal(hasButton, ends.Contains("closed"));
    }
}
