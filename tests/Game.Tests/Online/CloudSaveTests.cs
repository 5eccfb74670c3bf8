using Encore.Engine;

namespace Encore.Game.Tests;

public sealed partial class CloudSaveTests : IDisposable
{
    private readonly Computer home = new(), laptop = new();
    private readonly string shared = Directory.CreateTempSubdirectory("encore-").FullName;

    private static CloudManager Cloud => CloudManager.Instance;

    private static int Coins
    {
        get => SaveManager.GetPersistentVariable(SaveVariables.Coins, 0);
        set => SaveManager.SetPersistentVariable(SaveVariables.Coins, value);
    }

    private string Copy => Path.Combine(shared, SyncProfile.FolderOf("Robin"), PlayGamesManager.SavedGameName);

    public void Dispose()
    {
        home.Dispose();
        laptop.Dispose();
        if (Directory.Exists(shared)) Directory.Delete(shared, recursive: true);
    }

    [Fact]
    public void Two_computers_share_one_academy_through_a_folder()
    {
        home.Start(inAcademy: true);
        ZTGameManager.UserIdolsManager.UnlockRiroList([.. ZTGameManager.RiroDatabaseManager.IdolsInventory.Items.OfType<RiroInventoryItemData>().Where(idol => !idol.IsUnlocked())]);
        home.UseFolder(shared);
        // In the last moment: the copy must have it all the same.
        Coins = 4321;
        home.Press("Save now");
        home.Stop();

        laptop.Start(age: 44, inAcademy: true).LocalNow += TimeSpan.FromMinutes(5);
        laptop.UseFolder(shared, "robin");
        Assert.Contains("x4,321", Computer.Words);
        Assert.Contains("−4,221", Computer.Words);
        laptop.Press("Keep", 1);
        Assert.True(laptop.Host.RunUntil(static () => ZTGameManager.Instance?.userIdolsManager!.MyIdols.Count == 3));
        Assert.Equal((4321, 44), (Coins, Preferences.GetInt(CCPA.AgeKey)));
        Assert.Contains("computer", Assert.Single(Storage.User.List(ReplacedSaves.Folder)));

        laptop.Start(age: 44, inAcademy: true);
        Assert.Equal((4321, 3, CloudState.Saved), (Coins, ZTGameManager.UserIdolsManager.MyIdols.Count, Cloud.State));
        Coins = 5000;
        laptop.Open(AccountScreen.Name);
        laptop.Press("Save now");
        laptop.Stop();

        // The choice comes by itself once the academy is free, and closing it chooses nothing.
        var host = home.Start(inAcademy: true);
        Assert.True(host.RunUntil(() =>
        {
            if (Zevra.PopUp!.Top is not (null or CloudDifferenceManager)) Zevra.PopUp.PopNavigationItem();
            return Zevra.PopUp.Top is CloudDifferenceManager { animating: false };
        }));
        home.Open(AccountScreen.Name);
        Assert.Contains("5000", File.ReadAllText(Copy));
        home.Press("Compare the two");
        home.Press("Keep", 0);
        Assert.Equal((4321, CloudState.Saved), (Coins, Cloud.State));
        Assert.DoesNotContain("\\\"5000\\\"", File.ReadAllText(Copy));
        Assert.Contains("\\\"5000\\\"", Storage.User.ReadText($"{ReplacedSaves.Folder}/{Storage.User.List(ReplacedSaves.Folder).Single()}"));
        host.AssertNoErrors();
    }

    [Theory]
    [InlineData("the coins", false)]
    [InlineData("the date", true)]
    [InlineData("the date and the coins", true)]
    [InlineData("the date and a missing item", true)]
    public void Every_upload_first_looks_what_another_computer_has_changed(string change, bool isConflict)
    {
        SaveOnce();
        ChangeCopy(part =>
        {
            if (change.Contains("date")) part.date = "638000000000000000";
            if (change.Contains("coins")) part.cloudDatas[0].value = "9";
            if (change.Contains("missing")) part.cloudDatas.RemoveAt(1);
        });
        var before = File.ReadAllText(Copy);
        home.Press("Save now");
        Assert.Equal(isConflict, Zevra.PopUp!.Top is CloudDifferenceManager);
        Assert.Equal(isConflict, before == File.ReadAllText(Copy));
        Assert.Empty(Storage.User.List(ReplacedSaves.Folder));
    }

    [Fact]
    public void Whoever_earns_nothing_on_one_computer_is_asked_on_the_other_all_the_same()
    {
        home.Start(inAcademy: true);
        home.UseFolder(shared);
        home.Press("Save now");
        home.Stop();
        // A new computer is offered the copy, though its first academy has as much of everything.
        laptop.Start(inAcademy: true);
        laptop.UseFolder(shared);
        laptop.Press("Keep", 1);
        Assert.True(laptop.Host.RunUntil(static () => Cloud.State == CloudState.Saved && !SaveReplacement.IsUnderWay));
        SaveManager.SetPersistentVariable(SaveVariables.NewestFurniture, "a lamp");
        laptop.Open(AccountScreen.Name);
        laptop.Press("Save now");
        laptop.Start();
        Assert.Equal(CloudState.Saved, Cloud.State);

        home.Start();
        home.Open(AccountScreen.Name);
        home.Press("Keep", 1);
        Assert.True(home.Host.RunUntil(static () => Cloud.State == CloudState.Saved));
        Assert.Equal("a lamp", SaveManager.GetPersistentVariable(SaveVariables.NewestFurniture, ""));
    }

    [Fact]
    public void The_newer_academy_is_the_one_that_was_played_last()
    {
        home.Start(inAcademy: true);
        home.UseFolder(shared);
        home.Press("Save now");
        home.Stop();
        ChangeCopy(static part => (part.date, part.cloudDatas[0].value) = ($"{new DateTime(2025, 6, 2, 14, 30, 0).Ticks}", "9"));

        var host = home.Start(inAcademy: true);
        host.LocalNow = new DateTime(2025, 6, 2, 18, 0, 0);
        // Who only looks in has not played.
        host.Focused = false;
        host.Focused = true;
        Assert.Equal((false, true), NewerOn(home));
        Assert.Contains("Played today, 10:0", Computer.Words);
        host.Run(60);
        Assert.Equal((true, false), NewerOn(home));
        Assert.Contains("Played today, 18:01", Computer.Words);
    }

    [Theory]
    [InlineData("asleep"), InlineData("in the background"), InlineData("killed")]
    public void An_academy_is_as_new_as_its_last_minute_of_play_however_that_ended(string end)
    {
        home.Start(inAcademy: true);
        home.UseFolder(shared);
        home.Press("Save now");
        ChangeCopy(static part => (part.date, part.cloudDatas[0].value) = ($"{new DateTime(2025, 6, 2, 10, 30, 0).Ticks}", "9"));
        var host = home.Host;
        host.LocalNow = new DateTime(2025, 6, 2, 11, 0, 0);
        host.Run(80, 0.1f);
        Coins = 7;
        host.Run(5, 0.1f);
        host.Focused = end != "in the background";
        if (end != "killed") host.LocalNow += TimeSpan.FromHours(9);
        host.Run(host.Focused ? 1 : 80, 0.1f);
        home.Stop(isKilled: end == "killed");

        home.Start(inAcademy: true);
        Assert.Equal((true, false), NewerOn(home));
        Assert.Contains("Played today, 11:01", Computer.Words);
    }

    [Fact]
    public void Computers_in_two_time_zones_agree_on_which_academy_is_newer_and_each_tells_its_own_time()
    {
        using var berlin = new Computer { UtcOffset = TimeSpan.FromHours(2) };
        using var newYork = new Computer { UtcOffset = TimeSpan.FromHours(-4) };
        berlin.Start(inAcademy: true);
        Coins = 1;
        berlin.UseFolder(shared);
        berlin.Press("Save now");
        newYork.Start(inAcademy: true).LocalNow = new DateTime(2025, 6, 2, 4, 30, 0);
        newYork.UseFolder(shared);
        newYork.Press("Keep", 1);
        newYork.Stop();
        berlin.Start(inAcademy: true).LocalNow = new DateTime(2025, 6, 2, 20, 0, 0);
        Coins = 2;
        berlin.Open(AccountScreen.Name);
        berlin.Press("Save now");

        var host = newYork.Start(inAcademy: true);
        host.LocalNow = new DateTime(2025, 6, 2, 16, 0, 0);
        Assert.Equal((false, true), NewerOn(newYork));
        Assert.Contains("Played today, 04:0", Computer.Words);
        // Earlier versions did not note it in universal time.
        SaveManager.SetPersistentVariable(SaveVariables.PlayedUntil, DateTime.MinValue);
        SaveManager.SetPersistentVariable(SaveVariables.LastPlay, new DateTime(2025, 6, 2, 15, 30, 0));
        Assert.Equal((true, false), NewerOn(newYork));
        Assert.Contains("Played today, 15:30", Computer.Words);
        host.Run(60);
        Assert.Equal((true, false), NewerOn(newYork));
        Assert.Contains("Played today, 16:01", Computer.Words);
        Assert.Contains("Saved today, 14:00", Computer.Words);

        // A copy of an earlier version does not say whose time its date is.
        ChangeCopy(static part => part.saveManagerData = part.saveManagerData!.Replace(SaveVariables.SaveDateOffset, $"{Guid.Empty}"));
        NewerOn(newYork);
        Assert.Contains("Saved today, 20:00", Computer.Words);
    }

    [Fact]
    public void Who_only_looks_in_leaves_the_last_play_as_it_was_noted()
    {
        home.Start(inAcademy: true).Run(60);
        home.Start(inAcademy: true);
        var noted = SaveManager.GetPersistentVariable<DateTime>(SaveVariables.PlayedUntil);
        home.Start(inAcademy: true);
        Assert.Equal((2025, noted), (noted.Year, SaveManager.GetPersistentVariable<DateTime>(SaveVariables.PlayedUntil)));
    }

    [Fact]
    public void A_copy_without_a_date_is_not_that_of_a_computer_that_never_saved()
    {
        SaveOnce();
        ChangeCopy(static part => part.date = "soon");
        home.Stop();
        laptop.Start();
        Coins = 1;
        laptop.UseFolder(shared);
        Assert.Equal((CloudState.Conflict, false), (Cloud.State, Cloud.CanUpload));
    }

    [Theory]
    [InlineData("cut off")]
    [InlineData("empty")]
    [InlineData("huge")]
    [InlineData("deep")]
    [InlineData("without a save")]
    public void A_damaged_copy_is_told_never_restored_and_replaced_only_on_request(string damage)
    {
        SaveOnce();
        if (damage == "without a save") ChangeCopy(static part => part.saveManagerData = """[{"a":1}]""");
        else Overwrite(damage switch
        {
            "cut off" => File.ReadAllText(Copy)[..200],
            "empty" => "",
            "huge" => new string(' ', SyncProfile.LargestSave + 1),
            _ => """{"x":""" + new string('[', 100_000),
        });
        var length = new FileInfo(Copy).Length;
        home.Press("Save now");
        home.Press("Cancel");
        Cloud.KeepCloudData();
        Assert.Contains("damaged", Computer.Words);
        Assert.Equal((length, false), (new FileInfo(Copy).Length, SaveReplacement.IsUnderWay));

        home.Press("Save now");
        home.Press("Replace it");
        Assert.Equal(CloudState.Saved, Cloud.State);
        Assert.True(Cloud.SetDownloadedDataToLocal(File.ReadAllText(Copy)));
        if (damage == "huge") Assert.Equal(length, new FileInfo(Copy + "-too-large-1").Length);
    }

    [Fact]
    public void A_computer_that_chooses_a_profile_before_it_has_arrived_is_the_same_player()
    {
        var (profile, onItsWay) = (Path.GetDirectoryName(Copy)!, Path.Combine(shared, "on its way"));
        SaveOnce();
        home.Stop();
        Directory.Move(profile, onItsWay);
        laptop.Start();
        laptop.UseFolder(shared, "ROBIN");
        Directory.Delete(profile, recursive: true);
        Directory.Move(onItsWay, profile);

        laptop.Start();
        Assert.Equal(CloudState.Conflict, Cloud.State);
    }

    [Fact]
    public void The_cloud_copy_can_be_kept_in_the_middle_of_a_concert()
    {
        var host = home.Start(inAcademy: true);
        home.UseFolder(shared);
        home.Press("Save now");
        ChangeCopy(static part => part.date = "638000000000000000");
        Zevra.PopUp!.CloseAll();
        Coins = 7;
        HallTrip.Enter(host);
        home.Open(AccountScreen.Name);
        home.Press("Save now");
        home.Press("Keep", 1);
        host.Run(3);

        Assert.Equal((AcademyScene.Name, 100, 2), (Scenes.Current.Name, Coins, ZTGameManager.UserIdolsManager.userIdolsGameObjects.Count));
        Assert.DoesNotContain(ZTGameManager.ConcertManager.ConcertDatas, static venue => venue.AutoConcertInProgress());
        host.AssertNoErrors();
    }

    [Fact]
    public void On_a_new_computer_the_academy_can_be_fetched_in_the_middle_of_the_lessons()
    {
        home.Start(inAcademy: true);
        Coins = 4321;
        home.UseFolder(shared);
        home.Press("Save now");
        home.Stop();

        var host = laptop.Start(prepare: static () => TutorialManager.TeachesNewPlayers = true);
        SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, """{"myName":"Robin"}""");
        Scenes.Load(AcademyScene.Name);
        for (var taps = 0; taps < 20 && ZTGameManager.Instance?.ztTutorialController?.hand?.Target?.Name != "Hud_Store"; taps++, host.Run(1)) host.Click(host.ScreenSize / 2);
        Assert.True(ZTGameManager.ZTTutorialController.hand!.Shade.Mask is { IsActiveAndEnabled: true, CatchesPointer: true });
        host.Click(ZTGameManager.MainHud.TopLayoutController.Options.Object);
        host.Run(1);
        laptop.Press("Account");
        laptop.Press("Use a sync folder");
        laptop.Fill(shared, "Robin");
        laptop.Press("Use this folder");
        host.Run(1);
        laptop.Press("Keep", 1);
        host.Run(3);

        Assert.Equal((4321, true, 2), (Coins, ZTTutorialController.Finished, ZTGameManager.UserIdolsManager.MyIdols.Count));
        Assert.False(ZTGameManager.ZTTutorialController.hand!.Object.ActiveInHierarchy);
        Assert.All([.. ZTTutorialController.LaterTiles], static tile => Assert.True(tile!.Object.Active));
    }

    [Fact]
    public void A_copy_of_which_only_the_description_has_arrived_is_not_taken_for_no_copy()
    {
        SaveOnce();
        home.Stop();
        File.Delete(Copy);
        laptop.Start();
        laptop.UseFolder(shared);
        laptop.Press("Save now");
        Assert.Equal((CloudState.Damaged, false), (Cloud.State, File.Exists(Copy)));
        laptop.Press("Replace it");
        Assert.Equal((CloudState.Saved, true), (Cloud.State, File.Exists(Copy)));
    }

    [Fact]
    public void A_first_upload_that_fails_leaves_nothing_that_reads_as_a_copy()
    {
        home.Start();
        home.UseFolder(shared);
        Directory.CreateDirectory(Copy);
        home.Press("Save now");
        Assert.Equal(CloudState.SaveFailed, Cloud.State);
        Directory.Delete(Copy);
        home.Press("Save now");
        Assert.Equal(CloudState.Saved, Cloud.State);
    }

    [Fact]
    public void A_folder_that_is_away_is_a_failure_and_is_not_made_anew()
    {
        SaveOnce();
        Directory.Move(shared, shared + "-away");
        home.Start();
        Assert.Contains("The sync folder is not there", Toast.Showing);
        home.Open(AccountScreen.Name);
        home.Press("Save now");
        Assert.Equal((CloudState.SaveFailed, false), (Cloud.State, Directory.Exists(shared)));

        Directory.Move(shared + "-away", shared);
        home.Press("Save now");
        Assert.Equal(CloudState.Saved, Cloud.State);
    }

    [Fact]
    public void A_folder_that_refuses_the_file_is_a_failure_and_keeps_its_copy()
    {
        SaveOnce();
        var before = File.ReadAllText(Copy);
        // Not even an administrator writes a file where a folder stands.
        File.Delete(Copy + ".txt");
        Directory.CreateDirectory(Copy + ".txt");
        Coins = 7;
        home.Press("Save now");
        Assert.Equal((CloudState.SaveFailed, before, 7), (Cloud.State, File.ReadAllText(Copy), Coins));
    }

    [Fact]
    public void The_prompt_refuses_what_is_no_folder_or_no_name_and_can_be_left()
    {
        var host = home.Start();
        home.UseFolder(Path.Combine(shared, "typo"));
        Assert.Contains("not there", Computer.Words);
        host.ChosenFolder = new FolderChoice(shared);
        host.Click(Zevra.PopUp!.Top!.Object.FindDeep("Browse")!);
        host.Step();
        Assert.Equal(shared, Scenes.Find<SyncFolderPopup>()!.folderField.Text);
        home.Fill(shared, "../up");
        home.Press("Use this folder");
        Assert.Contains("A profile name has", Computer.Words);
        Assert.Empty(Directory.GetFileSystemEntries(shared));

        host.Click(Zevra.PopUp.Top.Object.FindDeep("Close")!);
        host.Run(1);
        Assert.Contains("You have not signed in", Computer.Words);
        Assert.True(Scenes.Find<RegisterView>()!.loginWithGoogleButton.Interactable);
    }

    [Fact]
    public void An_email_account_moves_its_copy_into_a_folder_that_it_links()
    {
        home.Start();
        home.Register();
        var user = FirebaseManager.firebaseUser!.UserId;
        home.UseFolder(shared);
        home.Press("Save now");
        Assert.True(File.Exists(Copy));

        // Whoever knows the name can make such a profile. Only the password opens the account, and finds its copy where it was.
        home.Press("Sign out");
        foreach (var folder in (string[])[Directory.CreateDirectory(Path.Combine(shared, "elsewhere")).FullName, shared, Path.Combine(shared, "elsewhere")])
        {
            home.UseFolder(folder);
            Assert.Contains("account has a password", Computer.Words);
            Assert.Null(FirebaseManager.firebaseUser);
        }
        home.Press("I have an account");
        home.Fill("robin@example.org", "open sesame");
        home.Press("Sign in");
        Assert.Equal((user, CloudState.Saved), (FirebaseManager.firebaseUser?.UserId, Cloud.State));
    }

    [Fact]
    public void A_profile_is_no_proof_for_whoever_wants_to_delete_an_account_that_has_a_password()
    {
        home.Start();
        home.Register();
        home.UseFolder(shared);
        var host = home.Start();
        string? answer = null;
        ZevraAuthenticationManager.Instance.GoogleAuthenticationManager.ReAuthenticateAsync("", () => answer = "refused", () => answer = "proved");
        host.Run(1);
        Assert.Equal("refused", answer);
    }

    [Fact]
    public void A_wrong_folder_does_not_make_the_account_forget_its_own()
    {
        SaveOnce();
        Directory.Move(shared, shared + "-away");
        home.Start();
        home.UseFolder(Directory.CreateDirectory(Path.Combine(home.Folder, "elsewhere")).FullName, "Sam");
        Assert.Contains("choose the sync folder and profile of this account", Computer.Words);

        Directory.Move(shared + "-away", shared);
        home.Start();
        Assert.Equal(CloudState.Saved, Cloud.State);
    }

    /// <summary>Sent before summer time began. The disk refuses the academy that is to be replaced.</summary>
    [Fact]
    public void Where_the_copy_cannot_be_kept_the_academy_was_sent_when_it_was()
    {
        SaveOnce();
        ChangeCopy(static part => (part.date, part.cloudDatas[0].value) = ($"{new DateTime(2025, 6, 2, 14, 30, 0).Ticks}", "9"));
        Storage.User.WriteText(ReplacedSaves.Folder, "");
        SaveManager.SetPersistentVariable(SaveVariables.SaveDateOffset, "120");
        var sent = CloudData.LastSent;
        home.Open(AccountScreen.Name);
        home.Press("Save now");
        home.Press("Keep", 1);
        Assert.Equal((CloudState.KeepFailed, sent), (Cloud.State, CloudData.LastSent));
    }

    [Fact]
    public void A_profile_alone_opens_its_account_again()
    {
        SaveOnce();
        var user = FirebaseManager.firebaseUser!.UserId;
        home.Press("Sign out");
        home.UseFolder(shared);
        Assert.Equal((user, CloudState.Saved), (FirebaseManager.firebaseUser?.UserId, Cloud.State));
    }

    [Fact]
    public void Only_the_last_five_replaced_saves_are_kept()
    {
        home.Start();
        Storage.User.WriteText(ReplacedSaves.Folder + "/mine.json", "");
        foreach (var save in (string[])["1", "2", "3", "4", "5", "6", "6"]) ReplacedSaves.Keep("cloud", save);
        Assert.Equal(["2", "3", "4", "5", "6", ""], Storage.User.List(ReplacedSaves.Folder).Select(name => Storage.User.ReadText($"{ReplacedSaves.Folder}/{name}")));
    }

    private static (bool Here, bool There) NewerOn(Computer computer)
    {
        computer.Open(AccountScreen.Name);
        computer.Press("Compare the two");
        var choice = Scenes.Find<CloudDifferenceManager>()!;
        return (choice.localIsNewer.Active, choice.cloudIsNewer.Active);
    }

    private void Overwrite(string copy) => new Storage(Path.GetDirectoryName(Copy)!).WriteText(PlayGamesManager.SavedGameName, copy);

    private void SaveOnce()
    {
        home.Start();
        home.UseFolder(shared);
        home.Press("Save now");
    }

    private void ChangeCopy(Action<CloudData> change)
    {
        var part = new CloudData();
        part.Deserialize(CloudDictionary.FromJson(File.ReadAllText(Copy)).ToDictionary()["CloudData"]);
        change(part);
        Overwrite(new CloudDictionary([part.Serialize()]).ToJson());
    }
}
