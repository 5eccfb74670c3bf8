/*
 * Runs the game's cheats against a live academy and checks the purse, idols, stock, popups and
 * scenes they change. The constructor of GameCheatsTests enters the academy first and then opens
 * the panel, so tests that need another screen close it again. The helper properties ask
 * ZTGameManager at each use and so hold no stale objects. CheatsInLessonsTests loads the academy
 * with lessons on, to check that the panel can still be reached over their shade.
 */
using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

/// <summary>The cheats at work in a running academy, with the panel open.</summary>
public sealed class GameCheatsTests : GameRun
{
    public GameCheatsTests()
    {
        ScreenTable.EnterAcademy(Host);
        CheatsManager.KeepButton(true);
        Host.Step();
        Host.OpenPanel();
    }

    private static CurrencyController Purse => ZTGameManager.CurrencyController;

    private static List<RiroData> Idols => ZTGameManager.UserIdolsManager.MyIdols;

    private static List<InventoryItemData> AllIdols => ZTGameManager.RiroDatabaseManager.idolsStore.GetAllInventoryItems();

    [Fact]
    public void Currencies_stop_at_the_largest_number()
    {
        var shards = Purse.Cash;

        ZTCheats.AddCoins(int.MaxValue);
        // A second int.MaxValue would wrap the sum to a negative number; the purse has to stay at
        // the limit.
        ZTCheats.AddCoins(int.MaxValue);
        ZTCheats.AddShards(-1);
        ZTCheats.AddSeasonCurrency(7);
        ZTCheats.AddExperience(3);
        Host.Run(3, frame: 0.1f);

        Assert.Equal((int.MaxValue, shards - 1, 7, 3), (Purse.Coins, Purse.Cash, Purse.Seasons, Purse.Experience));
        ZTCheats.UnlockLevel();
        Assert.Equal(Purse.CurrentExpPerFame, Purse.Experience);
        Host.AssertNoErrors();
    }

    [Fact]
    public void An_idol_comes_with_a_contract_and_again_with_a_photo_card()
    {
        var entry = AllIdols.First(static idol => !idol.IsUnlocked());
        // None of these is an idol's number. The cheat takes the id less 300000, and adding that
        // to int.MaxValue would overflow.
        foreach (var nobody in (int[])[0, 999, int.MaxValue]) ZTCheats.AddRiro(nobody);
        Assert.Equal(2, Idols.Count);

        ZTCheats.AddRiro(entry.id - 300000);
        Assert.True(ZTGameManager.BFDManager.BFD_Contract!.Object.ActiveInHierarchy);
        // The same idol again adds no entry: the count stays at 3 and its duplicates go to 1.
        ZTCheats.AddRiro(entry.id - 300000);
        Host.Run(1);

        Assert.True(ZTGameManager.BFDManager.BFD_RiroCard!.Object.ActiveInHierarchy);
        Assert.Equal((3, 1), (Idols.Count, Idols[^1].duplicates));
        // The panel, open since the constructor, has made way for the card.
        Assert.Null(Zevra.PopUp!.Top);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Everything_can_be_unlocked()
    {
        List<InventoryItemData> things = [.. ZTGameManager.FurnitureDatabaseManager.FurnitureStore.GetAllInventoryItems(), .. ZTGameManager.DressingDatabaseManager.AllDressingStore.GetAllInventoryItems()];
        var foods = ZTGameManager.ConsumablesDatabaseManager.consumablesStore.GetAllInventoryItems();
        // Two more of each food, because AddFood runs twice below.
        var stock = foods.ConvertAll(static food => food.GetAmount() + 2);

        ZTCheats.UnlockRandomRiro();
        // The random idol may be one the player has, so duplicates are counted too: two at the
        // start and one more make 3 either way.
        Assert.Equal(3, Idols.Sum(static idol => 1 + idol.duplicates));
        // ResetIdols comes last, so the checks below show that it keeps the full list of idols and
        // leaves idols standing in the academy.
        foreach (var cheat in (Action[])[ZTCheats.UnlockAllIdols, ZTCheats.UnlockAllAcademies, ZTCheats.UnlockAllFurniture, ZTCheats.UnlockAllDressing, ZTCheats.AddFood, ZTCheats.AddFood, ZTCheats.ResetIdols])
            cheat();
        Host.Run(3, frame: 0.1f);

        Assert.Equal(AllIdols.Count, Idols.Count);
        Assert.NotEmpty(ZTGameManager.UserIdolsManager.userIdolsGameObjects);
        Assert.All(things, static thing => Assert.True(thing.GetAmount() > 0));
        Assert.Equal(stock, foods.ConvertAll(static food => food.GetAmount()));
        Assert.All(ZTGameManager.VizevazManager.academiesDatas, static academy => Assert.True(ZTGameManager.VizevazManager.vizevazSave.VizevazUnlocked(academy.id)));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_seasons_set_is_given_only_for_a_month_of_the_calendar()
    {
        var piece = ZTGameManager.SeasonsManager.decoPackCalendar[0].decoPacks[0].furnitureUnlockeables[0];
        var before = piece.GetAmount();
        // One below and one above the calendar, and the number from which 1 cannot be taken
        // without wrapping. Month 1 is entry 0 of the calendar.
        foreach (var month in (int[])[0, 13, int.MinValue]) ZTCheats.GiveSeasonSet(month);
        Assert.IsType<CheatsPopup>(Zevra.PopUp!.Top);

        ZTCheats.GiveSeasonSet(1);
        Host.Run(1);

        Assert.Equal(before + 1, piece.GetAmount());
        Assert.True(ZTGameManager.BFDManager.BFD_Items!.Object.ActiveInHierarchy);
    }

    [Fact]
    public void The_testing_modes_outlast_a_reload()
    {
        ZTCheats.SetTestingMode();
        ZTCheats.EasyRoadToFameMode();
        var academy = ZTGameManager.Instance;

        Scenes.Find<CheatsController>()!.Show<TimeCheatsUISection>().reloadSceneButton.OnSubmit();

        // The old academy may still be there for some frames, so the wait is for a different
        // instance with a free HUD.
        Assert.True(Host.RunUntil(() => ZTGameManager.Instance is { } anew && anew != academy && ZTGameManager.MainHud.IsFree));
        Assert.True(ZTGameManager.TestingMode && ZTGameManager.EasyRoadToFameMode);
        Host.OpenPanel();
        Host.AssertNoErrors();
    }

    [Fact]
    public void Opting_out_is_kept_and_ends_the_game()
    {
        ZevraframeworkCheats.OpenGDPRPopup();
        Host.Run(1);
        Host.Click(Assert.IsType<Question>(Zevra.PopUp!.Top)._acceptButton!.Object);
        Host.Run(1);
        // Accepting sets the flag but does not quit yet; a second question follows, and cancelling
        // that one ends the game.
        Assert.Equal((true, false), (CCPA.isGDPR(), Host.HasQuit));

        Host.Click(Assert.IsType<Question>(Zevra.PopUp.Top)._cancelButton!.Object);
        Assert.True(Host.HasQuit);
    }

    [Fact]
    public void Escape_ends_a_replay_then_a_dialog_then_the_panel_and_the_concert_behind_them_goes_on()
    {
        Zevra.PopUp!.CloseAll();
        Host.Run(1);
        ScreenTable.All.Single(static screen => screen.Name == "Heart Garden").Open(Host);
        var garden = Scenes.Current;
        Host.OpenPanel();
        ZevraframeworkCheats.OpenGDPRPopup();
        ReplaySystemCheats.ExecuteMacro("Wait 100");

        // The number is how many popups are left after each Escape. The first only stops the
        // replay and leaves both, the second closes the dialog, the third the panel. "Wait 100" is
        // long enough for the replay to be still running at the first.
        foreach (var open in (int[])[2, 1, 0])
        {
            Host.Run(1);
            Host.Press(Key.Escape);
            Assert.Equal((false, open), (ReadReplayInputs.Instance.IsReading, Zevra.PopUp!.NavigationStackCount));
        }

        Host.Run(3, frame: 0.1f);
        // Had one Escape also reached the concert, the scene would have changed by now.
        Assert.Same(garden, Scenes.Current);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_cheat_of_the_game_breaks_it_in_the_academy_or_in_the_hall(bool inHall)
    {
        if (inHall)
        {
            Zevra.PopUp!.CloseAll();
            HallTrip.Enter(Host, "Hall", 2, 0);
            Host.OpenPanel();
        }

        // False sorts before true, so ResetRooms runs after the others, which keep their order. In
        // the academy the game has quit by the end of the loop; in the hall it has not.
        foreach (var cheat in CheatMethodInvoker.GetAllCheatMethods().Where(static cheat => cheat.ClassName == nameof(ZTCheats)).OrderBy(static cheat => cheat.MethodName == nameof(ZTCheats.ResetRooms)))
        {
            CheatMethodInvoker.Invoke(CheatMethodInvoker.GetInvokeInfo(cheat, [.. cheat.Parameters.Select(static _ => 3)]));
            Host.Run(0.3f, frame: 0.1f);
            // Checked after each cheat, so the message names the one that broke something.
            Assert.True(!Host.Errors.Any(), $"{cheat.MethodName}: {Host.Errors.FirstOrDefault()}");
        }

        Assert.Equal(!inHall, Host.HasQuit);
    }
}

public sealed class CheatsInLessonsTests : GameRun
{
    protected override bool HasLessons => true;

    [Fact]
    public void Button_and_panel_lie_over_the_shade_of_a_lesson()
    {
        CheatsManager.KeepButton(true);
        Scenes.Load(AcademyScene.Name);
        Host.Run(6, frame: 0.1f);
        ZTGameManager.ZTTutorialController.SetHand(default, Scenes.Find<BottomLayoutController>(includeInactive: true)!.Object, true);

        var methods = Host.OpenPanel().Show<GodModeMethodsCheatsUISection>();
        Host.Click(methods.methodsContent.Children[0]);

        // Class 0 is unfolded only if the click reached the panel and was not caught by the shade.
        Assert.Equal(0, methods.OnClass);
        // Escape must close the panel even while the back button is barred.
        PopupNavigationController.AllowBackButton = false;
        Host.Press(Key.Escape);
        Assert.Null(Zevra.PopUp!.Top);
    }
}
