/*
 * Replaces the running game's save with another one and checks that the academy is rebuilt from it
 * without leftovers. Replace refuses a text that is no save, or a call while a replacement is
 * under way; otherwise the work goes on over later frames, so the tests run the host until
 * IsUnderWay has dropped. Most of a save is taken over as it is, but the player's age and the
 * pictures taken on this device must outlive the exchange.
 */
using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

public sealed class SaveReplacementTests : GameRun
{
    /// <summary>
    /// Asks the manager anew each time, so that no list from the replaced academy is compared.
    /// </summary>
    private static List<RiroData> Idols => ZTGameManager.UserIdolsManager.MyIdols;

    [Theory]
    [InlineData("in the academy")]
    [InlineData("under a popup")]
    [InlineData("where an idol has asked to sing")]
    [InlineData("in the rhythm game")]
    [InlineData("in the hall")]
    [InlineData("with an idol in the hand")]
    public void The_restored_academy_stands_at_once_and_the_old_one_writes_nothing(string where)
    {
        ScreenTable.EnterAcademy(Host);
        CCPA.SetAge(12);
        SaveManager.Serialize();
        var (backup, coins) = (SaveManager.MakeBackup(), ZTGameManager.CurrencyController.Coins);
        // From here on the running game drifts from the backup: another age, 777 more coins and a
        // third idol. Each of these shows later which side won.
        CCPA.SetAge(30);
        ZTGameManager.CurrencyController.Coins += 777;
        ZTGameManager.UserIdolsManager.UnlockRiroList([.. ZTGameManager.RiroDatabaseManager.IdolsInventory.Items.OfType<RiroInventoryItemData>().Where(idol => !idol.IsUnlocked())]);
        Assert.Equal(3, Idols.Count);
        // The cases differ only in what is going on when the save is exchanged: an open popup, a
        // talk, another scene or a drag, each of which could hold on to the old academy.
        if (where == "under a popup") ZTGameManager.MainHud.OpenStorePopup();
        if (where == "where an idol has asked to sing")
        {
            var talk = Scenes.Find<RiroInteractionController>()!.Flowchart!.Get<RequestEndCaller>()!;
            talk.InitRiro(Scenes.Find<RiroIdleRequest>()!);
            talk.OpenConcert();
        }
        if (where == "in the rhythm game") ZTGameManager.MainHud.GoToMinigame();
        if (where == "in the hall") HallTrip.Enter(Host);
        if (where == "with an idol in the hand") Scenes.Find<RiroInteractionController>()!.OnStartDrag(default);
        Host.Run(4);

        Assert.True(SaveReplacement.Replace(backup));
        // The first replacement is still under way, so a second must be turned away.
        Assert.False(SaveReplacement.Replace(backup));
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay && ZTGameManager.UserIdolsManager.userIdolsGameObjects.Count == 2));
        Host.Run(5);
        // Saving and loading once more would bring the third idol back if anything of the old
        // academy were still registered.
        ZTGameManager.UserIdolsManager.SaveProgress();
        ZTGameManager.UserIdolsManager.LoadProgress();

        Assert.Equal((2, coins), (Idols.Count, ZTGameManager.CurrencyController.Coins));
        Assert.NotEmpty(ZTGameManager.DecorationManager.RoomsInHouse);
        // Inactive objects are counted too, since a hidden old HUD would otherwise go unnoticed.
        Assert.Single(Scenes.FindAll<MainHudController>(includeInactive: true));
        Assert.False(ZTGameManager.MainHud.Transition.IsTransitioning);
        Assert.False(ConcertManager.isOnConcert || DadaZererazo.ZTGameManager.IsAllDataLoaded);
        Assert.True(PopupNavigationController.AllowBackButton && !CharacterDragingController.isDragging);
        // The backup was taken at the age of 12, yet the age given later on this device holds.
        Assert.Equal(30, SaveManager.GetPersistentVariable(SaveVariables.PlayerAge, 0));
        Host.AssertNoErrors();
    }

    [Fact]
    public void Pictures_that_were_taken_here_stay_in_the_album()
    {
        Take(2);
        SaveManager.Serialize();
        var backup = SaveManager.MakeBackup();
        // Empties the album, so that the picture of hour 2 can come only from the backup and those
        // of hours 1 and 3 only from the device.
        PictureCameraController.UpdateSystemPicturesDataList(new());
        Take(1);
        Take(3);

        Assert.True(SaveReplacement.Replace(backup));
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        // The two albums are merged by date: the picture from the backup lands between the two
        // local ones.
        Assert.Equal([1, 2, 3], PictureCameraController.GetSystemPicturesDataList().systemPicturesData.Select(static picture => DateText.Read(picture.date).Hour));

        static void Take(int hour)
        {
            var album = PictureCameraController.GetSystemPicturesDataList();
            // The hour is the picture's mark, by which the test recognises it afterwards.
            album.systemPicturesData.Add(new SystemPicture(new Pixels(1, 1), new DateTime(2025, 6, 2, hour, 0, 0)).GetPictureData());
            PictureCameraController.UpdateSystemPicturesDataList(album);
        }
    }

    [Fact]
    public void A_save_from_within_the_lessons_takes_them_up_and_a_finished_one_ends_them()
    {
        ScreenTable.EnterAcademy(Host);
        SaveManager.Serialize();
        var finished = SaveManager.MakeBackup();
        // Written by hand with two variables: the player has been shown around, and the first
        // block of lessons has been triggered.
        var begun = SaveText.Write([
            new UserVariableBase(SaveVariables.IsShownAround, "True"),
            new UserVariableBase(TutorialManager.Blocks[TutorialKeys.Start].triggeredState.guid, "True")]);

        // The order matters: the begun save starts the lessons, and the finished one then has to
        // end lessons that are really running.
        foreach (var (save, isFinished) in ((string, bool)[])[(begun, false), (finished, true)])
        {
            SaveReplacement.Replace(save);
            Host.Run(5);
            Assert.Equal((isFinished, !isFinished), (AdvancedPreferences.GetBool("TutorialFinished"), TutorialManager.AnyTriggered()));
            // The back button is locked for as long as the lessons last.
            Assert.Equal(isFinished, PopupNavigationController.AllowBackButton);
        }
        Assert.Equal(2, ZTGameManager.UserIdolsManager.userIdolsGameObjects.Count);
        Host.AssertNoErrors();
    }

    /// <summary>
    /// The texts are a record without the known fields, an id that is not a GUID, an empty list and
    /// broken JSON. An empty list is valid JSON, but taking it would wipe the game.
    /// </summary>
    [Theory]
    [InlineData("""[{"a":1}]""")]
    [InlineData("""[{"idVariable":"nonsense","value":"1"}]""")]
    [InlineData("[]")]
    [InlineData("{")]
    public void What_is_no_save_is_refused_and_changes_nothing(string text)
    {
        SaveManager.SetPersistentVariable(SaveVariables.Coins, 5);
        Assert.False(SaveReplacement.Replace(text));
        Assert.False(SaveManager.RestoreBackup(text));
        Host.Run(1);
        Assert.Equal(5, SaveManager.GetPersistentVariable(SaveVariables.Coins, 0));
        // The scene is still the one the test began in, so no exchange was started.
        Assert.Equal("stage", Scenes.Current.Name);
    }
}
