/*
 * Starts the whole game as a new player with the developer's switch on, pushes a macro through the
 * backend's inbox and lets it play until the first idol is in the save. Each stage waits for a log
 * entry before the next begins.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Does without a window what .ci/run does in one. If this fails after a screen has changed, move the taps of the macro.</summary>
public sealed class FirstIdolMacroTests
{
    [Fact]
    public void A_pushed_macro_leads_a_new_player_to_the_first_idol()
    {
        using var host = new HeadlessHost(EncoreGame.Definition) { ScreenSize = new(1280, 720), Developer = true };
        host.Start();
        host.Run(5, 0.05f);
        host.Click(new Vector2(846, 180));
        host.Run(3, 0.05f);
        host.Press(Key.D2);
        host.Press(Key.D1);
        host.Click(new Vector2(920, 132));
        Assert.True(host.RunUntil(() => Logged(DeveloperStart.Ready)));

        var macro = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "first-idol.macro"));
        var cheats = $$"""
            {"Methods": [{"classGUID": "EF1E027B-DC41-47D2-9BFA-88DC03D79D99", "methodGUID": "6DFD97FE-C2CF-4DFB-9D6D-D72707B4BE42",
                "parameters": [{"type": "System.String", "value": {{GeneralJson.Write(macro)}}}]}]}
            """;
        // The macro is a JSON string inside the cheats, which are themselves a string inside the
        // message, so it is escaped twice.
        Storage.User.WriteText("backend/inbox/macro.json", $$$"""{"topic": "TestCheats", "data": {"cheats": {{{GeneralJson.Write(cheats)}}}}}""");
        Assert.True(host.RunUntil(() => Logged("Toast: Replay is playing")));
        // Stops after 60 game seconds, so a stuck replay fails below instead of hanging.
        for (var second = 0; second < 60 && ReadReplayInputs.Instance.IsReading; second++) host.Run(1, 0.05f);

        Assert.True(Logged("Toast: Replay has ended / stopped"));
        // A bad line also ends a replay, so the toast above is no proof of success.
        Assert.False(Logged("Toast: Macro line"));
        Assert.Contains("\"idols\":[{\"id\":", SaveManager.GetPersistentVariable(SaveVariables.Idols, ""));
        host.AssertNoErrors();

        bool Logged(string text) => host.Entries.Exists(entry => entry.Text.StartsWith(text));
    }
}
