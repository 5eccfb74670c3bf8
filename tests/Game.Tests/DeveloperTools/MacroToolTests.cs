/*
 * Drives the macro tool through its own controls: record, stop, upload, download by number and
 * replay. The constructor enters the academy as a developer, opens the cheats menu, picks the
 * "Macros" section and leaves only the tool on screen. The tests then click through the game while
 * recording, and check the replay by its effects, such as an open popup or changed coins.
 * Recorder, reader and holder are shared instances, so the tests ask them directly for their
 * state.
 */
using System.Numerics;
using Encore.Engine;
using Encore.Game.Tests.Screens;
using Encore.Game.UI;

namespace Encore.Game.Tests;

public sealed class MacroToolTests : GameRun
{
    private readonly RecordInputsView tool;

    public MacroToolTests()
    {
        Host.Developer = true;
        Preferences.SetInt(CCPA.AgeKey, 30);
        ScreenTable.EnterAcademy(Host);
        Assert.True(Host.RunUntil(static () => DeveloperStart.Instance.IsReady));
        Zevra.CheatsManager!.OpenCheatsMenu();
        Host.Run(1);
        var sections = Scenes.Find<CheatsController>()!.sectionsDropdown;
        sections.Chosen = sections.Options.ToList().IndexOf("Macros");
        Host.Run(0.1f);
        Click(Scenes.Find<ReplayToolCheatView>()!.showReplayUI);
        Host.Run(1);
        // The menu must be gone by now, because the tests take the top popup to be one that their
        // own clicks or the replay opened.
        Assert.Null(Zevra.PopUp!.Top);
        tool = Scenes.Find<RecordInputsView>()!;
    }

    private static SaveReplayInputs Holder => SaveReplayInputs.Instance;

    private static bool IsPlaying => ReadReplayInputs.Instance.IsReading;

    private Vector2 StoreTile => Host.MiddleOf(Scenes.Find<BottomLayoutController>()!.Shop.Object);

    private void Click(Component control, float thenWait = 0.2f)
    {
        Host.Click(control.Object);
        Host.Run(thenWait);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_visit_to_the_store_is_recorded_uploaded_and_played_by_its_number_in_another_window(bool overLoopback)
    {
        using var server = new LoopbackServer();
        // Without the loopback server the configured address stays as it was, and the server made
        // here must count no requests.
        if (overLoopback) ServiceSettings.Current.cheatsServer = server.AddressOf(CheatsServer.Name);
        Click(tool.recButton, 1.5f);
        var recordedAt = Holder.dateTimeNow;
        Assert.Equal(Host.LocalNow, recordedAt, TimeSpan.FromSeconds(1));
        Host.Click(StoreTile);
        Host.Run(1.5f);
        var store = Assert.IsType<StorePopup>(Zevra.PopUp!.Top);
        Click(store._closeButton!, 1);
        Assert.Equal("0:03", tool.timer.Text);
        Click(tool.stopRectButton);
        // A name that looks like a path has to come back unchanged in the downloaded macro below.
        tool.userName.Text = "../Robin";
        Click(tool.uploadMacroButton, 1);
        // The number exists only in the message, so the fixed words are cut away and the rest is
        // typed in later and parsed as an int.
        var number = Assert.IsType<Question>(Zevra.PopUp.Top).message!.Text.Replace("The Uploaded Macro ID is: ", "");
        Assert.False(tool.panel.Active);
        Zevra.PopUp.CloseAll();

        // The replay runs in a window of another size than the recording, so recorded positions
        // must still find the store tile.
        Host.ScreenSize = new(1280, 720);
        Host.Run(1);
        Click(tool.macroId);
        Host.Type(number);
        Click(tool.downloadMacroButton);
        Assert.False(tool.panel.Active);
        Assert.True(Host.RunUntil(static () => Zevra.PopUp!.Top is StorePopup));
        // The first wait shows that the replayed tap opened the store; this one shows that the
        // replay also closed it and came to its end.
        Assert.True(Host.RunUntil(static () => !IsPlaying && Zevra.PopUp!.Top is null));
        Assert.True(tool.panel.Active);
        // Two requests are the upload and the download; the direct download below comes after this
        // count.
        Assert.Equal(overLoopback ? 2 : 0, server.Requests.Count);

        CheatsManager.Macro? kept = null;
        CheatsManager.DownloadMacro(int.Parse(number), macro => kept = macro);
        Assert.True(Host.RunUntil(() => kept is not null));
        Assert.Equal(("../Robin", ValueText.Write(recordedAt), Holder.GetCurrentMacro()), (kept!.name, kept.creationTime, kept.macro));
        Host.AssertNoErrors();
    }

    [Fact]
    public void What_is_typed_into_a_field_that_took_the_keyboard_by_itself_is_replayed()
    {
        ZTGameManager.MainHud.CallModalPopupWithName("SettingsPopup");
        Click(tool.recButton, 1.5f);
        // Opens the gift code popup by its label. The text is then typed without clicking a field,
        // so it arrives only if the field took the keyboard by itself.
        Host.Click(Zevra.PopUp!.Top!.Object.GetAllInChildren<Label>().Single(static label => label.Text == "@Settings_GiftCode").Object);
        Host.Run(1);
        Host.Type("ñCoins 500");
        var coins = ZTGameManager.CurrencyController.Coins;
        Click(Scenes.Find<ZTPasswordController>()!.acceptButton, 1);
        Click(Assert.IsType<GiftCodePopup>(Zevra.PopUp.Top)._closeButton!, 1);
        Click(tool.stopRectButton);

        ReadReplayInputs.Instance.ReadCurrentMacro();
        Assert.True(Host.RunUntil(static () => !IsPlaying));

        // The code is accepted twice, once live and once by the replay: 500 + 500 = 1000 above the
        // coins read just before the first time.
        Assert.Equal(coins + 1000, ZTGameManager.CurrencyController.Coins);
    }

    [Fact]
    public void Dragging_the_tool_is_not_recorded_and_ends_at_the_edge_of_the_window()
    {
        Click(tool.recButton, 1.5f);
        Host.Drag(Host.MiddleOf(tool.timer.Object), new Vector2(1919, 1), seconds: 2);
        // The drag aims at the corner pixel, and the panel stops with its own corner exactly on
        // the corner of the 1920 wide window.
        Assert.Equal(new Vector2(1920, 0), tool.panel.ToScreen(new(tool.panel.LocalRect.Right, tool.panel.LocalRect.Bottom)));
        Assert.Equal("0:00", tool.timer.Text);
        Host.Drag(Host.MiddleOf(tool.stopRectButton.Object), new Vector2(900, 500));
        Assert.True(WriteReplayInputs.Instance.IsWriteAllowed);
        // The pattern matches either word, so neither the drag along the edge nor the second one
        // by the stop button may have left a tap or a swipe.
        Assert.DoesNotMatch("Tap|Swipe", Holder.GetReplayAsString);
    }

    [Fact]
    public void Nothing_is_sent_without_a_macro_or_without_a_number()
    {
        using var server = new LoopbackServer();
        // Pointing the service at the loopback server makes any request sent by the two buttons
        // show up in its list.
        ServiceSettings.Current.cheatsServer = server.AddressOf(CheatsServer.Name);
        Click(tool.recButton, thenWait: 0.5f);
        Click(tool.stopRectButton);
        Click(tool.uploadMacroButton);
        Click(tool.downloadMacroButton);
        Assert.Contains(Host.Entries, static entry => entry.Text == "Toast: Macro is Empty");
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void Replay_recording_and_tool_outlive_a_reload_and_each_cheat_ends_only_its_own()
    {
        ReplaySystemCheats.StartRecordingInputs();
        // The tile's position is taken before the reload and cut to whole pixels. The tap comes
        // after the first wait, and the long last wait keeps the replay busy while the calls below
        // are checked.
        ReplaySystemCheats.ExecuteMacro($"Wait 8\nTap {(int)StoreTile.X} {(int)StoreTile.Y}\nWait 60");
        SaveReplacement.Reload();
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        Assert.True(Host.RunUntil(static () => Zevra.PopUp!.Top is StorePopup));

        // After this call the replay has ended while recording goes on and the stop button stays
        // visible; only CancelRecording ends the recording.
        ReplaySystemCheats.StopRecordingAndUpload();
        Assert.Equal((false, true, true), (IsPlaying, WriteReplayInputs.Instance.isWriting, tool.stopRectButton.Object.ActiveInHierarchy));
        ReplaySystemCheats.CancelRecording();
        Assert.False(WriteReplayInputs.Instance.isWriting);
    }
}
