/*
 * Plays the account and cloud copy screens as a player would, through a Computer that starts the
 * game, fills in fields, presses buttons and reads the words on screen. Starting the same Computer
 * again keeps its folder, so a test can check what outlives a run. Register without arguments
 * creates Robin's account, whose address and password later steps type again. Tests about failing
 * servers point the account address at a LoopbackServer and replace chosen answers through Plays.
 */
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class AccountTests : IDisposable
{
    private readonly Computer home = new();

    private static CloudManager Cloud => CloudManager.Instance;

    public void Dispose() => home.Dispose();

    [Fact]
    public void A_player_registers_saves_resets_the_password_and_stays_signed_in()
    {
        var host = home.Start();
        home.Register(password: "short");
        Assert.Contains("at least 6 characters", Computer.Words);
        home.Register();
        home.Press("Save now");
        Assert.Contains("The cloud copy was saved today", Computer.Words);
        // Kept for the search at the end: after signing out, the token is gone from
        // GraphqlServices.
        var token = GraphqlServices.AuthToken;
        home.Press("Sign out");
        Assert.Empty(GraphqlServices.AuthToken);

        home.Press("I have an account");
        // The address differs from the registered one in its capitals. The answer must complain
        // about the password, which shows that the account was found.
        home.Fill("ROBIN@example.org", "forgotten");
        home.Press("Sign in");
        Assert.Contains("not the password", Computer.Words);
        var code = AskForLetter();
        // Codes are written in capitals, so the lower-case form proves that capitals do not matter
        // when one is typed.
        home.Fill("robin@example.org", code.ToLowerInvariant());
        home.Press("Sign in");
        // Signing in with a code leads to a prompt for a new password, which is filled in here.
        home.Fill("second thoughts");
        home.Press("OK");
        Assert.Equal(CloudState.Saved, Cloud.State);
        // A letter whose code was used does not stay in the outbox.
        Assert.Empty(Storage.User.List(LocalAuth.Outbox));

        // The run ends first, so that whatever it writes on its way out is searched too.
        home.Stop();
        var written = host.Entries.Select(entry => entry.Text).Concat(Directory.GetFiles(home.Folder, "*", SearchOption.AllDirectories).Select(File.ReadAllText));
        // Neither password, nor the code, nor the first token may stand in plain text in the log
        // or in any file of the folder.
        Assert.DoesNotContain(written, text => ((string[])["open sesame", "second thoughts", code, token]).Any(text.Contains));
        home.Start();
        // Robin is signed in again from the folder alone, without a popup that asks for anything.
        Assert.Equal(("Robin", CloudState.Saved), (FirebaseManager.firebaseUser?.DisplayName, Cloud.State));
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
    }

    [Fact]
    public void The_code_of_a_letter_runs_out()
    {
        home.Start();
        home.Register();
        home.Press("Sign out");
        home.Press("I have an account");
        home.Fill("robin@example.org");
        var code = AskForLetter();
        // The code is right but 31 minutes old, so the answer must say that it has run out and
        // nobody may be signed in.
        home.Host.LocalNow += TimeSpan.FromMinutes(31);
        home.Fill("robin@example.org", code);
        home.Press("Sign in");
        Assert.Contains("has run out", Computer.Words);
        Assert.Null(FirebaseManager.firebaseUser);
    }

    [Fact]
    public void The_form_names_the_first_thing_that_is_wrong()
    {
        home.Start();
        home.Register();
        home.Press("Sign out");
        // Each row puts right what the row before was told, and so fixes the order of the checks:
        // name, missing address, form of the address, password, address already taken. The third
        // row has a display name around a valid address, which must not pass as one. The last
        // differs from Robin's address in capitals alone.
        foreach (var (name, email, password, told) in ((string, string, string, string)[])
        [
            ("", "", "", "tell us a name"),
            ("R", "", "", "type your e-mail"),
            ("R", "R <r@example.org>", "", "does not look like"),
            ("R", "r@example.org", "", "type a password"),
            ("R", "Robin@Example.org", "another one", "account with this address already"),
        ])
        {
            home.Fill(name, email, password);
            home.Press("Create account");
            Assert.Contains(told, Computer.Words);
        }
    }

    [Fact]
    public void A_refused_password_can_be_put_right_without_the_mouse()
    {
        var host = home.Start();
        home.Register(password: "short");
        host.Click(Scenes.Find<RegisterView>()!.passwordField.Object);
        // The first round sends the refused password again unchanged. The second appends to it,
        // which gives "short no more" with 13 characters, well over the 6 that are needed. End
        // puts the caret behind the text, so the addition does not land in the middle.
        foreach (var more in (string[])["", " no more"])
        {
            host.Press(Key.End);
            host.Type(more);
            host.Press(Key.Enter);
            host.Run(1, frame: 0.1f);
        }

        // NoCopy means signed in with nothing stored yet, and so there is nothing to offer for
        // deletion.
        Assert.Equal(CloudState.NoCopy, Cloud.State);
        Assert.DoesNotContain("Delete cloud copy", Computer.Words);
    }

    [Fact]
    public void The_settings_date_the_copy_in_the_language_that_was_just_chosen()
    {
        home.Start();
        home.Register();
        home.Press("Save now");
        home.Open("SettingsPopup");
        Assert.Contains("Saved today", Computer.Words);

        // The popup stays open while the language changes, so the date has to be written again and
        // not just when the popup opens.
        Localization.Instance.SelectLanguage("es");
        Assert.Contains("Guardada hoy", Computer.Words);
    }

    [Fact]
    public void A_password_shows_as_dots_and_cannot_be_copied()
    {
        var host = home.Start();
        home.Open(AccountScreen.Name);
        home.Fill("", "", "sécret");
        host.Press(Key.A, Key.Control);
        host.Press(Key.C, Key.Control);
        host.Press(Key.X, Key.Control);
        var field = Scenes.Find<RegisterView>()!.passwordField;
        // Six letters give six dots, the accented one included. That all six are left also shows
        // that Ctrl+X removed nothing, besides leaving the clipboard empty.
        Assert.Equal(("", "••••••"), (host.Clipboard, field.ShownText));
        host.Click(field.Object.Find("Eye")!);
        Assert.Equal("sécret", field.ShownText);
    }

    [Fact]
    public void Nobody_reaches_the_copy_of_whoever_was_signed_in_before()
    {
        home.Start();
        home.Register();
        home.Press("Save now");
        // Taken before the sign-out, to be tried again at the end.
        var token = GraphqlServices.AuthToken;
        home.Press("Sign out");
        home.Press("Play as a guest");
        Assert.Contains("A cloud copy needs an account", Computer.Words);
        Assert.Null(Cloud.AuthClass);

        home.Press("Add an e-mail sign-in");
        home.Fill("sam@example.org", "let me in");
        home.Press("OK");
        // The guest has become an account with an address, and still Robin's copy must not show up
        // as Sam's.
        Assert.Equal(CloudState.NoCopy, Cloud.State);
        FinishedRequest? answer = null;
        // Sends the old token past the game's own screens, straight to the server address. A 401
        // shows that signing out ended the token there as well, not just in the game.
        HttpRequestCore.Instance.PostJson(LocalServer.AddressOf(GraphqlServices.Server, ""), """{"operationName":"CurrentUser"}""", token, request => answer = request);
        home.Host.Step();
        Assert.Equal("HTTP 401", answer?.Error);
    }

    [Fact]
    public void A_sign_out_that_the_disk_refused_is_not_undone_by_a_wrong_password()
    {
        var host = home.Start();
        home.Register();
        // Stands in the way of one write, which clears it away.
        Directory.CreateDirectory(Storage.User.PathOf(AccountBook.FileName + ".unfinished"));
        home.Press("Sign out");
        Assert.Contains(host.Entries, static entry => entry.Text.Contains("sign-out could not be written"));

        home.Press("I have an account");
        home.Fill("robin@example.org", "a guess");
        home.Press("Sign in");
        Assert.Null(FirebaseManager.firebaseUser);
        // A new start reads the sign-in from disk. Nobody is signed in, so the sign-out that
        // failed to be written must have got there with a later write.
        home.Start();
        Assert.Null(FirebaseManager.firebaseUser);
    }

    [Fact]
    public void Deleting_asks_first_wants_a_fresh_proof_and_leaves_the_save_alone()
    {
        home.Start();
        SaveManager.SetPersistentVariable(SaveVariables.Coins, 555);
        home.Register();
        home.Press("Save now");
        home.Press("Delete cloud copy");
        home.Press("Delete");
        Assert.Equal(CloudState.Deleted, Cloud.State);
        // Saves again after the copy was deleted, so that deleting the account has a copy to take
        // with it.
        home.Press("Save now");

        // After a new start the sign-in is no longer fresh, which is why deleting the account now
        // asks for the password.
        home.Start();
        home.Open(AccountScreen.Name);
        home.Press("Delete account");
        home.Press("Delete");
        // The prompt must open without an error, as nothing wrong has been typed yet.
        Assert.Empty(Scenes.Find<PasswordPopup>()!.errorMessage.Text);
        home.Fill("a wrong one");
        home.Press("OK");
        Assert.Contains("not the password", Computer.Words);
        home.Fill("open sesame");
        home.Press("OK");

        Assert.Null(FirebaseManager.firebaseUser);
        Assert.Contains("A new account", Computer.Words);
        Assert.Empty(Storage.User.List("backend/users"));
        Assert.False(Preferences.Has(GraphqlServices.DeviceIdKey));
        // The coins were set before the account existed and outlive it: deleting removes the
        // users' files and the device id, not the local save.
        Assert.Equal(555, SaveManager.GetPersistentVariable(SaveVariables.Coins, 0));
    }

    /// <summary>
    /// Each row names the request that fails, the status and text sent back, and words the player
    /// must then read. The row "dead" matches no request; the test takes the server away for it
    /// instead.
    /// </summary>
    [Theory]
    [InlineData("CurrentUser", 200, "<html>", "makes no sense")]
    [InlineData("CurrentUser", 200, """{"data":{"me":null},"errors":[{"message":"<b>@later"}]}""", "has refused")]
    [InlineData("CurrentUser", 200, """{"data":{}}""", "makes no sense")]
    [InlineData("UpdateUser", 200, """{"errors":[{"message":"full"}]}""", "(full)")]
    [InlineData("UpdateUser", 500, "", "has refused")]
    [InlineData("dead", 0, "", "cannot be reached")]
    public void A_server_that_fails_is_told_and_the_save_does_not_claim_to_be_sent(string operation, int status, string reply, string told)
    {
        home.Start();
        using var server = new LoopbackServer();
        ServiceSettings.Current.accountServer = server.AddressOf(GraphqlServices.Server);
        home.Register();
        home.Press("Save now");
        // The first upload succeeds and gives a date to compare with, so a failed one can be shown
        // to leave it alone.
        var sent = CloudManager.SaveDate!.Value;
        Assert.Equal(CloudState.Saved, Cloud.State);

        // Null from Plays lets the server answer as usual, so requests other than the chosen one
        // still work.
        server.Plays = request => request.Text.Contains($"\"operationName\":\"{operation}\"") ? LoopbackServer.Reply(reply, status) : null;
        if (operation == "dead") ServiceSettings.Current.accountServer = LoopbackServer.Dead;
        var failures = 0;
        CloudManager.OnUploadFailed += () => failures++;
        home.Press("Save now");

        Assert.Contains(told, Computer.Words);
        // One reply carries markup in its message, which must not reach the screen as it came.
        Assert.DoesNotContain("<b>@", Computer.Words, StringComparison.Ordinal);
        // The failure is reported exactly once and the date is still that of the first upload. The
        // button must then be usable for another try.
        Assert.Equal((1, sent), (failures, CloudManager.SaveDate.Value));
        Assert.True(Scenes.Find<CloudDataView>()!.uploadSave.Interactable);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void An_upload_whose_answer_was_lost_is_recognised_as_this_computers_own(bool isFirst)
    {
        home.Start();
        using var server = new LoopbackServer();
        ServiceSettings.Current.accountServer = server.AddressOf(GraphqlServices.Server);
        home.Register();
        if (!isFirst) home.Press("Save now");
        // The server does its work first and then the answer to UpdateUser is replaced by a 504.
        // The upload is therefore stored while the game believes that it failed.
        server.Plays = request =>
        {
            var answer = server.StandIn(request);
            return request.Text.Contains("\"operationName\":\"UpdateUser\"") ? LoopbackServer.Reply("", 504) : answer;
        };
        SaveManager.SetPersistentVariable(SaveVariables.Coins, 555);
        home.Press("Save now");
        Assert.Equal(CloudState.SaveFailed, Cloud.State);

        server.Plays = null;
        // Changes the save once more, so the next upload differs from the copy on the server and
        // cannot pass just by being equal.
        SaveManager.SetPersistentVariable(SaveVariables.Coins, 666);
        home.Press("Save now");

        Assert.Equal(CloudState.Saved, Cloud.State);
        // The copy on the server is one that the game has no confirmation for. It must be
        // recognised as this computer's own and overwritten, not set aside as somebody else's
        // save.
        Assert.Empty(Storage.User.List(ReplacedSaves.Folder));
    }

    [Fact]
    public void Whoever_signs_in_before_the_backend_is_up_need_not_ask_again()
    {
        var host = home.Start(age: null);
        // The run started without an age. The sign-in follows in the same frame as the age, and
        // has to be carried out once the backend is ready.
        CCPA.SetAge(30);
        FirebaseManager.Instance.SignInAnonymously();
        host.Run(1);
        Assert.True(FirebaseManager.firebaseUser is { IsAnonymous: true });
        host.AssertNoErrors();
    }

    [Fact]
    public void A_damaged_accounts_file_is_put_aside()
    {
        // Written before the game starts, so the first reading of the accounts meets an id that
        // looks like a path.
        home.Start(prepare: static () => Storage.User.WriteText(AccountBook.FileName, """{"accounts":[{"id":"../x"}]}"""));
        home.Register();
        Assert.NotNull(FirebaseManager.firebaseUser);
        // The old text is kept under another name, so registering writes a new accounts file
        // without destroying the damaged one.
        Assert.Contains("../x", Storage.User.ReadText("backend/accounts-damaged-1.json"));
    }

    [Fact]
    public void Without_a_network_a_real_server_is_not_offered()
    {
        var host = home.Start(prepare: static () => CloudUtils.HasNetwork = static () => false);
        // The local backend needs no network and counts as available even now. The answer changes
        // once a real server address is set.
        Assert.True(CloudUtils.InternetAvailable());
        ServiceSettings.Current.accountServer = "https://accounts.example";
        home.Open(AccountScreen.Name);
        Assert.Contains("no network", Computer.Words);
        Assert.DoesNotContain("Play as a guest", Computer.Words);
        // The network comes back, but the open screen does not look by itself. The tuple below is
        // assigned from left to right, so the window loses focus and regains it, and that makes
        // the screen check again.
        CloudUtils.HasNetwork = static () => true;
        (host.Focused, host.Focused) = (false, true);
        Assert.Contains("Play as a guest", Computer.Words);
    }

    /// <summary>
    /// Asks for a reset letter and returns the code in it. Single throws unless the outbox holds
    /// exactly one letter, so used or older letters must be gone before this is called.
    /// </summary>
    private string AskForLetter()
    {
        home.Press("I forgot my password");
        Assert.Contains(LocalAuth.Outbox, Computer.Words);
        var letter = Storage.User.ReadText($"{LocalAuth.Outbox}/{Storage.User.List(LocalAuth.Outbox).Single()}")!;
        // Multiline lets ^ and $ match at each line, so the code must fill a line by itself:
        // "ABCDE23456" is found, while a line with a 0, a 1 or a space is not. Without a match the
        // result is an empty string.
        return Regex.Match(letter, "^[A-Z2-9]{10}$", RegexOptions.Multiline).Value;
    }
}
