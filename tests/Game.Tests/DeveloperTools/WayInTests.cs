/*
 * Drives gift codes, direct cheat calls and the developer start on a simulated computer, and
 * checks which of them bring a device the cheat button. Each test starts the computer itself and
 * sets Developer where it wants a developer's device, then reads the outcome from HasButton,
 * CheatsManager and the stored files. Starting the same computer again stands for a restart that
 * keeps preferences and files, which is how the tests see what outlasts a run. Type needs a
 * started host, because it opens the popup and sends a real key press through it.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>How a device becomes a developer's, and that a player's does not.</summary>
public sealed class WayInTests : IDisposable
{
    private readonly Computer computer = new();

    private HeadlessHost Host => computer.Host;

    private static bool HasButton => Zevra.CheatsManager!.menu.IsAlive();

    public void Dispose() => computer.Dispose();

    /// <summary>Answers what the field shows afterwards.</summary>
    private string Type(string code)
    {
        computer.Open(GiftCodePopup.PopupName);
        var field = Scenes.Find<GiftCodePopup>()!.codes;
        computer.Fill(code);
        Host.Press(Key.Enter);
        // The field is read only after a second of frames, so that the popup has had time to put
        // its answer there.
        Host.Run(1, frame: 0.1f);
        return field.inputText;
    }

    /// <summary>
    /// An age of null leaves the question of age open. Developer is set on the started host and
    /// only then is the stage loaded, so the scene comes up with the switch on.
    /// </summary>
    private void StartAsDeveloper(int? age = 30, Action? prepare = null)
    {
        computer.Start(age, prepare: prepare).Developer = true;
        Scenes.Load("stage");
        Host.Run(4, frame: 0.1f);
    }

    [Fact]
    public void A_player_gets_no_way_in_and_no_files()
    {
        computer.Start();

        Assert.All((string[])["ñRevealTool", "ñEnrolDevice robin", "ñVerifyDevice 123456", "ñCoins 5"], code => Assert.Equal("WRONG CODE!", Type(code)));
        // Goes round the gift code field and waives the token check, and still must enrol nobody.
        CheatsManager.SubscribeMe("robin@example.org", disableTokenCheck: true);
        Host.Run(0.2f);

        Assert.False(HasButton || CheatsManager.IsEnrolled);
        // Other files may lie in the folder; only these five names would betray the developer
        // tools.
        Assert.Empty(Directory.GetFileSystemEntries(computer.Folder).Select(Path.GetFileName).Intersect(["outbox", "cheats-server", "SnapShots", "SnapShotsToAdd", "SHDB.txt"]));
    }

    [Fact]
    public void The_gift_codes_lead_to_the_panel_and_the_folder_stays_a_developers()
    {
        computer.Start().Developer = true;

        // The name is put into lower case and completed to an address, as the first line of the
        // letter shows.
        Type("ñEnrolDevice Robin.Of.The.Hood");
        Assert.StartsWith("To: robin.of.the.hood@example.org", Storage.User.ReadText(CheatsServer.Letter));
        var key = CheatsServer.KeyInLetter(Storage.User);
        // A letter alone opens nothing: until the key is verified the code is refused as it is for
        // a player.
        Assert.Equal("WRONG CODE!", Type("ñRevealTool"));
        Type("ñVerifyDevice " + key);
        // Verifying does not load the database yet; revealing the tool does.
        Assert.Null(CheatsManager.SHDB);
        Type("ñRevealTool");

        Assert.IsType<CheatsPopup>(Zevra.PopUp!.Top);
        Assert.NotNull(CheatsManager.SHDB);
        Assert.False(Host.HasLogged(key) || HasButton);
        var isRefused = false;
        // The key has been used once, so a second attempt has to end in the refusal callback.
        CheatsManager.VerifyMe(key, null, () => isRefused = true);
        Host.Click(Scenes.Find<CheatsController>()!.ShowOnMenu!.Object);
        Assert.True(isRefused && HasButton);

        // After a restart no code is typed again, so the button and the database must come from
        // what was stored.
        computer.Start(inAcademy: true);
        var coins = ZTGameManager.CurrencyController.Coins;
        Type("ñCoins 250");
        Assert.Equal((true, true, coins + 250), (HasButton, CheatsManager.SHDB is not null, ZTGameManager.CurrencyController.Coins));

        // What is typed stays one value, whatever it looks like.
        Type("""ñCoins 1"}]}]}{"x":"%%2""");
        Assert.Equal(["The value cannot be parsed."], Host.Errors);
        Type("ñCoins");
        Assert.True(Host.HasLogged("Missing parameters: %%1%% in the cheat ñcoins"));
    }

    [Fact]
    public void A_key_cannot_be_guessed_for_ever()
    {
        computer.Start().Developer = true;
        ZevraframeworkCheats.SubscribeUser("robin");
        Host.Run(0.2f);

        // The array is complete before the loop begins, so the right key is taken from the letter
        // first and tried sixth. Five wrong ones have used up the attempts by then, and it no
        // longer verifies.
        foreach (var key in (string[])[.. Enumerable.Repeat("000000", 5), CheatsServer.KeyInLetter(Storage.User)])
        {
            ZevraframeworkCheats.VerifyUser(key);
            Host.Run(0.1f);
        }

        Assert.False(CheatsServer.IsVerified(Storage.User, Device.Id));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(12)]
    public void The_switch_walks_the_way_once_the_age_is_known(int age)
    {
        StartAsDeveloper(age: null);
        // Four seconds have passed with the switch on, but without an age nothing may be enrolled.
        Assert.False(HasButton);

        CCPA.SetAge(age);
        Assert.True(Host.RunUntil(() => Host.HasLogged(DeveloperStart.Ready)));

        Assert.True(HasButton && CheatsManager.CheckSubscribeMe(out _) && CheatsManager.SHDB is not null);
        Assert.Null(Zevra.PopUp!.Top);
        Host.AssertNoErrors();
    }

    [Fact]
    public void With_a_server_set_the_switch_only_says_so()
    {
        using var server = new LoopbackServer();
        StartAsDeveloper(prepare: () => ServiceSettings.Current.cheatsServer = server.Address);

        Assert.StartsWith("--developer enrols nobody", Toast.Showing);
        Assert.False(HasButton);
        // A configured server must not even be asked: the toast is the whole effect.
        Assert.Empty(server.Requests);
    }

    [Theory]
    [InlineData("""{"coins":1}""", false)]
    [InlineData("""{"coins":""", true)]
    public void A_start_without_the_code_deletes_the_snapshots_unless_the_record_is_damaged(string record, bool areKept)
    {
        // The first case is a complete JSON record, and the snapshot goes. The second breaks off
        // after the colon and cannot be parsed, so the snapshot is kept.
        StartAsDeveloper();
        CheatsManager.MakeSnapshot(CheatsManager.SnapShotDB.TypeSH.demand);
        Preferences.SetText(CheatsManager.RecordKey, record);
        // With a foreign value under this key the stored enrolment no longer fits the device,
        // which makes the next start one without the code.
        Preferences.SetText(CheatsManager.MenuKey, "another device");

        computer.Start();
        CheatsManager.RedeemJSONCheats("{}", "coins");
        computer.Start();

        Assert.Equal(areKept ? 1 : 0, Storage.User.List("SnapShots").Count);
        Assert.False(HasButton);
    }
}
