using Encore.Engine;
using static Encore.Game.CheatsManager;

namespace Encore.Game.Tests;

public sealed class CheatsClientTests : GameRun
{
    private readonly LoopbackServer server;
    private readonly List<string> heard = [];

    public CheatsClientTests()
    {
        server = new LoopbackServer();
        foreach (var framework in ZevraObjects.Declare()) Scenes.Current.Add(framework);
        Host.BecomeDeveloper();
        OnUploadSetSuccess += id => heard.Add($"uploaded {id}");
        OnUploadSetFail += () => heard.Add("not uploaded");
        OnUpdateSetSuccess += () => heard.Add("updated");
        OnUpdateSetFail += () => heard.Add("not updated");
        OnDownloadSetSuccess += () => heard.Add("downloaded");
        OnDownloadSetFail += () => heard.Add("not downloaded");
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    private void AskAllFour()
    {
        UploadSnapshot(MakeSnapshot(SnapShotDB.TypeSH.demand));
        Host.Run(0.1f);
        DownloadSnapshot("0100001");
        UploadMacro("Robin", "", "Wait 1", default, id => heard.Add($"macro {id}"));
        Host.Run(0.1f);
        DownloadMacro(1, macro => heard.Add(macro.macro!));
        Host.Run(0.1f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_snapshot_and_a_macro_go_up_and_come_down_by_their_numbers(bool overLoopback)
    {
        if (overLoopback) ServiceSettings.Current.cheatsServer = server.AddressOf(CheatsServer.Name);
        var made = MakeSnapshot(SnapShotDB.TypeSH.demand)!;
        made.Name = "../Update & ñ";

        UploadSnapshot(made);
        Host.Run(0.1f);
        ZevraframeworkCheats.DownloadSnapshot("100001");
        Host.Run(0.1f);
        UploadMacro("../a", "b", "Wait 1\nField a+b=ñ", Host.LocalNow, id => DownloadMacro(id, macro => heard.Add($"{macro.idMacro} {macro.macro}")));
        Host.Run(1);

        Assert.Equal(["uploaded 100001", "downloaded", "1 Wait 1\nField a+b=ñ"], heard);
        var came = SHDB!.ExistServerSnapshot(100001)!;
        Assert.Equal((made.Name, made.Timestamp, made.GetJSON(), true, "Android"), (came.Name, came.Timestamp, came.GetJSON(), came.Important, came.OS));
        Assert.Equal("Apply snapshot", Assert.IsType<Question>(Zevra.PopUp!.Top).acceptTitle!.Text);
        UploadSnapshot(came);
        DownloadSnapshot("x");
        Host.Run(0.1f);
        Assert.Equal(overLoopback ? 4 : 0, server.Requests.Count);
    }

    [Theory]
    [InlineData("<html>", "not uploaded", "The answer cannot be read")]
    [InlineData("", "not uploaded", "The answer cannot be read")]
    [InlineData("""{"success":0,"message":"Go away"}""", "not uploaded", "Go away")]
    [InlineData("""{"success":0,"message":"Update failed"}""", "not updated", "Update failed")]
    public void A_refusal_and_an_unreadable_answer_end_as_failures(string answer, string upload, string why)
    {
        ServiceSettings.Current.cheatsServer = server.Address;
        server.Plays = _ => LoopbackServer.Reply(answer);

        AskAllFour();

        Assert.Equal([upload, "not downloaded"], heard);
        Assert.True(Host.HasLogged("Error uploading macro: " + why) && Host.HasLogged("Error downloading macro: " + why));
        Assert.Contains(server.Requests, static request => request.Target.StartsWith("/game/snapshots/100001?", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(LoopbackServer.Dead)]
    [InlineData("http://cheats.example.org/api/v2/cheats")]
    public void So_does_a_server_that_is_not_there_or_not_safe_to_ask(string address)
    {
        ServiceSettings.Current.cheatsServer = address;

        AskAllFour();

        Assert.Equal(["not uploaded", "not downloaded"], heard);
    }

    [Fact]
    public void So_does_one_that_stays_silent()
    {
        ServiceSettings.Current.cheatsServer = server.Address;
        server.Plays = static _ => LoopbackServer.Silence;
        Host.WaitsForWork = false;

        AskAllFour();
        Host.Run(HttpRequestCore.Timeout, frame: 0.1f);

        Assert.Equal(["not uploaded", "not downloaded"], heard);
    }

    [Theory]
    [InlineData("RunCheat", "Missing parameters: %%1%% in the cheat ñcoins", "ñcoins", "")]
    [InlineData("SubscribeUser", "SubscribeMe: Not subscribed (Invalid email address: a b@example.org)", "A b")]
    [InlineData("VerifyUser", "VerifyUser - Invalid key: 12345", "12345")]
    [InlineData("VerifyUser", "VerifyMeError: Not subscribed (Enrol this device first)", "123456")]
    [InlineData("DownloadSnapshot", "DownloadSnapshot - Invalid key: 12345x", "12345x")]
    [InlineData("DownloadAndExecuteMacro", "The Macro 1 is Playing...", 1)]
    [InlineData("DownloadAndExecuteMacro", "Error downloading macro: No macro has that number", 2)]
    [InlineData("OpenIronsourceTestSuite", "OpenTestSuite: ")]
    public void Cheats_that_ask_somebody_tell_what_came_of_it(string name, string told, params object[] arguments)
    {
        UploadMacro("Robin", "", "Wait 1", default, static _ => { });
        Host.Run(0.1f);

        CheatMethodInvoker.Invoke(CheatMethodInvoker.GetInvokeInfo(CheatMethodInvoker.GetAllCheatMethods().Single(cheat => cheat.MethodName == name), arguments));
        Host.Run(0.1f);

        Assert.True(Host.HasLogged(told), Host.Entries[^1].Text);
    }

    [Fact]
    public void The_stand_in_serves_no_other_device()
    {
        AskAllFour();
        Assert.Equal(4, heard.Count);
        heard.Clear();

        Host.DeviceId = "../stranger";
        AskAllFour();

        Assert.Equal(["not uploaded", "not downloaded"], heard);
    }

    [Fact]
    public void A_download_that_is_no_save_is_neither_kept_nor_offered()
    {
        ServiceSettings.Current.cheatsServer = server.Address;
        server.Plays = _ => LoopbackServer.Reply("""{"success":1,"bundle":{"idSnapshot":4,"creationTime":"2025-01-01","json":"[{\"a\":1}]"}}""");

        DownloadSnapshot("4");
        Host.Run(0.1f);

        Assert.Equal(["not downloaded"], heard);
        Assert.Empty(GetAllSnapShots());
        Assert.Null(Zevra.PopUp!.Top);
    }

    [Fact]
    public void Without_a_token_enrolling_asks_first_and_sends_the_devices_facts()
    {
        ServiceSettings.Current.cheatsServer = server.AddressOf(CheatsServer.Name);
        Zevra.Firebase!.OnTokenReceived("");

        ZevraframeworkCheats.SubscribeUser("Kim@Ex.org");
        Host.Run(1);
        Assert.Empty(server.Requests);
        Host.Click(Assert.IsType<Question>(Zevra.PopUp!.Top)._acceptButton!.Object);
        Host.Run(0.1f);

        Assert.Equal(
            $"deviceUniqueIdentifier=test-device&deviceDescription=Computer+%28%29&OS=Android&mailAddress=kim%40ex.org&tokenCM=&bundleName={AppInfo.Identifier}&resH=1080&resW=1920&framerate=60",
            Assert.Single(server.Requests).Text);
    }
}
