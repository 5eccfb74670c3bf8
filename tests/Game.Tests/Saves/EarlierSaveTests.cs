using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>A save that version 1.0 wrote in a player's second week. Never write it anew: it stands for the saves that are out there.</summary>
public sealed class EarlierSaveTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("earlier").FullName;
    private readonly HeadlessHost host;

    public EarlierSaveTests()
    {
        File.Copy(Path.Combine(AppContext.BaseDirectory, "Saves", "second-week.preferences"), Path.Combine(folder, "preferences"));
        // A moment after the player left.
        host = new HeadlessHost(EncoreGame.Definition, folder) { LocalNow = new DateTime(2025, 6, 10, 10, 13, 45) };
        host.Start();
        host.Run(8);
    }

    private static List<RiroData> Idols => ZTGameManager.UserIdolsManager.MyIdols;

    private static CurrencyController Purse => ZTGameManager.CurrencyController;

    private static ConcertData Hall => ZTGameManager.ConcertManager.ConcertDatas.Single(static venue => venue.ID == "Hall");

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Everything_is_found_again()
    {
        Assert.True(ZTTutorialController.Finished);
        Assert.Equal((1894, 23, 1), (Purse.Coins, Purse.Cash, Purse.Fame));
        Assert.Equal(
            ["Idol_Pia works", "Idol_Mimi Hall", "Idol_Zuri Hall", "Idol_Dante at home", "Idol_Rocco at home"],
            Idols.Select(static idol => $"{idol.Entry!.Name} {(idol.isAtStation ? "works" : idol.isAtHome ? "at home" : idol.concertStageId)}"));
        Assert.Equal([300006, 300007, 0], Hall.ConcertSave.IdolsInConcert);

        var pieces = Scenes.FindAll<PlaceableDecorationItemController>();
        Assert.Equal(34, pieces.Count);
        Assert.Equal(10, pieces.Count(static piece => piece.PlaceableType == PlaceableType.Wall));
        Assert.Equal(5, pieces.Count(static piece => piece.ItemData!.Name == "WallPoster"));

        var quests = ZTGameManager.QuestManager;
        var daily = quests.GetRepeatableActiveQuest(Quest.FullfillRequests)!;
        Assert.Equal((1, 3), (quests.TrackedQuestsData.ProgressOf(daily), daily.goal));
        host.AssertNoErrors();
    }

    [Fact]
    public void The_concert_that_was_running_ends_and_pays()
    {
        Assert.False(Hall.ConcertSave.IsReady);
        host.LocalNow = host.LocalNow.AddMinutes(5);
        host.Run(1);
        var before = Purse.Coins;

        ZTGameManager.ConcertManager.OnConcertButton();
        host.Run(3);

        Assert.True(Purse.Coins > before);
        Assert.DoesNotContain(Idols, static idol => idol.isInConcert);
        host.AssertNoErrors();
    }

    /// <summary>Here that concert is over. The save that comes in, from another computer for example, still has it.</summary>
    [Fact]
    public void Who_is_on_stage_in_a_save_that_comes_in_stays_there()
    {
        var save = SaveManager.MakeBackup();
        host.LocalNow = host.LocalNow.AddMinutes(5);
        host.Run(1);
        ZTGameManager.ConcertManager.OnConcertButton();
        host.Run(1);
        Assert.True(SaveReplacement.Replace(save));
        Assert.True(host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        Assert.Equal(["Idol_Mimi", "Idol_Zuri"], Idols.Where(static idol => idol.isInConcert).Select(static idol => idol.Entry!.Name));
    }

    [Fact]
    public void Who_did_something_that_the_game_no_longer_knows_is_simply_at_home()
    {
        var pia = Idols.Single(static idol => idol.isAtStation);
        ZTGameManager.UserIdolsManager.DestroyRiro(pia.id);
        pia.SetActivity("Riro_Harp");
        ZTGameManager.UserIdolsManager.InstantiateUserIdols();
        host.Run(1);
        Assert.Equal(("", false, true), (pia.currentActivity, pia.isAtStation, pia.isAtHome));
        Assert.True(ZTGameManager.UserIdolsManager.UserIdolsGameObjects[pia.id].IsAlive());
        host.AssertNoErrors();
    }
}
