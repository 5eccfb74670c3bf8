using Encore.Game.Tests.Screens;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class GiftCodeTests : GameRun
{
    private readonly LoopbackServer server;
    private readonly int coins, shards;

    public GiftCodeTests()
    {
        server = new LoopbackServer();
        ScreenTable.EnterAcademy(Host);
        (coins, shards) = (Purse.Coins, Purse.Cash);
        Zevra.PopUp!.PresentPopup<ModalWithClosePopup>(GiftCodePopup.PopupName);
        Host.Run(0.6f);
    }

    private static CurrencyController Purse => ZTGameManager.CurrencyController;

    private static GiftCodePopup Popup => Scenes.Find<GiftCodePopup>()!;

    private (int Coins, int Shards) Gain => (Purse.Coins - coins, Purse.Cash - shards);

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    /// <summary>Types without a click, since the field has the keyboard; answers what it shows afterwards.</summary>
    private string Try(string code)
    {
        Host.Type(code);
        Host.Press(Key.Enter);
        Host.Run(0.6f, frame: 0.1f);
        return Popup.codes.inputText;
    }

    private void Grant(params (string Type, int Quantity)[] bundles)
    {
        ServiceSettings.Current.rewardServer = server.Address;
        var reply = new RewardResponse
        {
            game = ZevraFramework.KeysFile.ProjectName,
            reply = "Enjoy",
            bundles = [.. bundles.Select(static b => new RewardResponseData { reward_type = b.Type, quantity = b.Quantity })],
        };
        server.Plays = _ => LoopbackServer.Reply(GeneralJson.Write(reply));
    }

    [Fact]
    public void A_code_pays_once_however_it_is_written()
    {
        Assert.Equal("Shine on!", Try("  Starlight"));
        Assert.Equal("u.u", Try("STARLIGHT"));
        Assert.Equal("u.u", Try("starlight again"));
        Assert.Equal("WRONG CODE!", Try("nonsense"));
        Assert.Equal("You typed “nonsense”. Nobody knows this code.", Popup.explanation.Shown);
        foreach (var disguised in (string[])["%73tarlight", "ſtarlight", "starlıght", "starlight+"]) Assert.Equal("WRONG CODE!", Try(disguised));

        Assert.Equal((500, 10), Gain);
        Assert.Equal("starlight,", Preferences.GetText("CodesUsed"));
        Assert.False(SaveController.dirty);
    }

    [Fact]
    public void A_code_is_heard_right_after_an_empty_try_and_one_escape_leaves_its_answer()
    {
        Try("");
        Assert.Equal("Shine on!", Try("starlight"));

        Host.Press(Key.Escape);
        Host.Run(0.6f);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
    }

    [Fact]
    public void The_code_that_was_sent_is_paid_also_after_its_popup_has_gone()
    {
        Host.Type("starlight");
        Popup.codes.SendReward();
        Popup.codes.inputText = "something else";
        Zevra.PopUp!.CloseAll();
        Popup?.Object.Active = false;
        Host.Run(0.2f);

        Assert.Equal((500, 10), Gain);
        Assert.Equal("starlight,", Preferences.GetText("CodesUsed"));
    }

    [Fact]
    public void The_tail_of_a_used_code_is_another_code()
    {
        Grant(("coins", 5), ("gems", -3), ("hats", 1));
        Try("spring");
        Try("ring");
        Assert.Equal((10, 0), Gain);
    }

    [Fact]
    public void Bundles_stop_at_their_limits_and_rooms_are_reset_only_after_a_question()
    {
        Grant(("RESET-ROOMS", 1), ("COINS", int.MaxValue), ("AGEGATE", 200));
        Try("everything");
        Assert.Equal((int.MaxValue, 65, false), (Purse.Coins, Preferences.GetInt(CCPA.AgeKey), Host.HasQuit));
        // A start may take the age from the save.
        Assert.Equal(65, SaveManager.GetPersistentVariable(SaveVariables.PlayerAge, 0));

        Host.Click(Scenes.Find<Question>()!._acceptButton!.Object);
        Assert.True(Host.HasQuit);
    }

    [Fact]
    public void Whoever_gets_more_experience_than_a_life_is_long_has_celebrated_soon()
    {
        Grant(("EXP-REWARD", int.MaxValue));
        Try("star");
        Host.Run(25);
        Assert.Equal((8, 0), (Purse.Fame, Purse.Experience));
        Host.Press(Key.Escape);
        Host.Run(0.6f);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData(null, CodeOutcome.Unreachable)]
    [InlineData("<html>", CodeOutcome.Unreadable)]
    [InlineData("", CodeOutcome.Unreadable)]
    [InlineData("""{"bundles": 3}""", CodeOutcome.Unreadable)]
    public void A_server_that_fails_is_not_taken_for_a_wrong_code(string? reply, CodeOutcome outcome)
    {
        ServiceSettings.Current.rewardServer = reply is null ? LoopbackServer.Dead : server.Address;
        server.Plays = _ => LoopbackServer.Reply(reply ?? "");

        Assert.Equal("starlight", Try("starlight"));
        Assert.Equal(CodeTexts.Explain(outcome), Popup.explanation.Text);
        Assert.Equal((0, 0), Gain);
    }

    [Fact]
    public void The_word_for_a_video_plays_one_that_pays_nothing()
    {
        Try(ServiceSettings.Current.codeWords.video);
        Host.WatchCommercial();
        Assert.Equal((0, 0), Gain);
        Assert.Same(Popup, Zevra.PopUp!.Top);
    }

    [Fact]
    public void An_unknown_code_goes_on_to_the_cheats_server_with_its_parameters()
    {
        ServiceSettings.Current.rewardServer = server.AddressOf(RewardServer.Name);
        ServiceSettings.Current.cheatsServer = server.Address + "/api/v2/cheats";
        server.Plays = static request => request.Method == "GET" ? LoopbackServer.Reply("""{"success": 0}""") : null;

        Assert.Equal("WRONG CODE!", Try(".."));
        Assert.Empty(server.Requests);
        Assert.Equal("WRONG CODE!", Try("Gift@ p1 , p2"));
        var (claim, cheat) = (server.Requests.First(), server.Requests.Last());
        Assert.Equal(("/rewards/api/claimV2/", "uuid=test-device&reward=gift%2540"), (claim.Target, claim.Text));
        Assert.Equal($"/api/v2/cheats/game/redeem/gift%40?bundleName={AppInfo.Identifier}&version=1.0.0&lrc=0&params=p1%2Cp2", cheat.Target);
    }

    [Fact]
    public void Presses_in_quick_succession_send_one_request_even_while_the_games_time_stands_still()
    {
        Grant();
        Time.Scale = 0;
        Host.Type("gift");
        foreach (var pause in (float[])[0.3f, 0.3f, 0])
        {
            Host.Click(Popup.codes.acceptButton.Object);
            Host.Run(pause);
        }
        Host.Step();
        Assert.Equal(2, server.Requests.Count);
    }

    [Fact]
    public void A_local_word_is_sent_nowhere()
    {
        Grant();
        Assert.Equal("RunVid", Try("RunVid"));
        Assert.True(CommercialScreen.IsOnAir);
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void No_code_of_our_own_changes_age_or_rooms() => Assert.All(
        Assets.Load<CodeTable>("Ads/Codes").codes.SelectMany(static code => code.bundles),
        static bundle => Assert.Contains(bundle.reward_type, (string[])["COINS", "GEMS", "EXP-REWARD"]));

    [Fact]
    public void Addresses_are_checked()
    {
        Assert.All((string[])["a.b+c@mail.example.org", "\"a b\"@ex.co"], static address => Assert.True(PasswordController.IsValidEmail(address), address));
        Assert.All((string[])[".a@ex.org", "a..b@ex.org", "a.@ex.org", "a@ex", "a@-ex.org", "a b@ex.org"], static address => Assert.False(PasswordController.IsValidEmail(address), address));
    }
}
