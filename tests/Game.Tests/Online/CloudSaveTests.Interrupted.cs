using Encore.Engine;

namespace Encore.Game.Tests;

// The game ends while a save is on its way.
public sealed partial class CloudSaveTests
{
    [Theory]
    [InlineData(false, false), InlineData(false, true), InlineData(true, false), InlineData(true, true)]
    public void After_an_upload_that_was_cut_short_nobody_must_choose_against_their_own_copy(bool isKilled, bool hasArrived)
    {
        SaveOnce();
        for (var frames = 0; frames < 4; frames++)
        {
            var (earlier, coins) = (File.ReadAllText(Copy), Coins += 100);
            Cloud.UploadLocalSave();
            for (var i = 0; i < frames; i++) home.Host.Step();
            if (!hasArrived && !Cloud.IsBusy) break;
            home.Stop(isKilled);
            if (!hasArrived) Overwrite(earlier);

            home.Start();
            Assert.Equal((CloudState.Saved, true), (Cloud.State, Cloud.CloudData.IsOwn));
            if (!isKilled || frames > 0) Assert.Equal(coins, Coins);
        }
        Assert.Empty(Storage.User.List(ReplacedSaves.Folder));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_restore_that_is_cut_short_leaves_one_academy_or_the_other(bool isKilled)
    {
        home.Start(inAcademy: true);
        ZTGameManager.UserIdolsManager.UnlockRiroList([.. ZTGameManager.RiroDatabaseManager.IdolsInventory.Items.OfType<RiroInventoryItemData>().Where(idol => !idol.IsUnlocked())]);
        Coins = 4321;
        home.UseFolder(shared);
        home.Press("Save now");
        home.Stop();

        var found = new HashSet<(int Coins, int Idols, CloudState State)>();
        // The cover closes, the academy is put away, the save changes, the academy is built anew.
        foreach (var frames in (int[])[1, 18, 20, 22, 40])
        {
            using var other = new Computer();
            var host = other.Start(age: 44, inAcademy: true);
            other.UseFolder(shared);
            host.Run(3);
            Scenes.Find<CloudDifferenceManager>()!.KeepCloudSave();
            for (var i = 0; i < frames; i++) host.Step();
            other.Stop(isKilled);

            other.Start(age: null, inAcademy: true).AssertNoErrors();
            found.Add((Coins, ZTGameManager.UserIdolsManager.MyIdols.Count, Cloud.State));
            Assert.Equal((44, 1), (Preferences.GetInt(CCPA.AgeKey), Storage.User.List(ReplacedSaves.Folder).Count));
        }
        Assert.Equal([(100, 2, CloudState.Conflict), (4321, 3, CloudState.Saved)], found);
    }
}
