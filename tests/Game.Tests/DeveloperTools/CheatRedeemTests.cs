using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class CheatRedeemTests : GameRun
{
    private static string AddsFive => $$"""[{"idVariable": "{{SaveVariables.Coins}}", "value": "5", "operation": 2}]""";

    private readonly int coins;

    public CheatRedeemTests()
    {
        foreach (var framework in ZevraObjects.Declare()) Scenes.Current.Add(framework);
        Host.Step();
        coins = SaveManager.GetPersistentVariable(SaveVariables.Coins, 0);
    }

    private int Gain => SaveManager.GetPersistentVariable(SaveVariables.Coins, 0) - coins;

    protected override void Declare() => CheatSystemUtility.Declare<SampleCheats>();

    private static string Call(string method, string type, string value) =>
        $$"""{"classGUID": "sAMPLES", "methodGUID": "{{method}}", "parameters": [{"type": "System.{{type}}", "value": "{{value}}"}]}""";

    [Fact]
    public void The_catalogue_keeps_its_order_and_describes_what_can_be_typed()
    {
        var all = CheatMethodInvoker.GetAllCheatMethods();

        Assert.Equal([("ZTCheats", 24), ("ZevraframeworkCheats", 9), ("TestCheatsDefinition", 3), ("ReplaySystemCheats", 5), ("SampleCheats", 3)],
            all.GroupBy(static method => method.ClassName).Select(static cheats => (cheats.Key, cheats.Count())));
        Assert.Equal(all.Length, all.DistinctBy(static method => method.MethodGUID.ToUpperInvariant()).Count());
        Assert.Equal(["TakeAll", "TakeWhole", "Fail"], all[^3..].Select(static method => method.MethodName));
        Assert.True(new CheatMethodInfo("samples", "WHOLE", false).Parameters is [{ InternalType: "System.Int32", Type: "Int32", Name: "whole", DefaultValue: "7" }]);
        Assert.Equal("There's no Cheat Method in the class SampleCheats with the GUID x", Assert.Throws<ArgumentException>(() => new CheatMethodInfo("samples", "x", false)).Message);
    }

    [Fact]
    public void Values_of_every_type_survive_the_way_as_text()
    {
        var call = new CheatMethodInvokeInfo(SampleCheats.Id, "all", "a \"b\"", true, -1.5f, 5, 0.1, new DateTime(2024, 2, 29, 13, 5, 7).AddTicks(3));

        CheatsManager.RedeemJSONCheats(GeneralJson.Write(new CheatDefinition.cheat { Methods = [call] }), null);

        Assert.True(Host.HasLogged("Took a \"b\"|True|-1.5|5|0.1|2024-02-29 13:05:07.0000003"));
        Assert.False(Preferences.Has(CheatsManager.RecordKey));
    }

    [Theory]
    [InlineData("whole", "Int32", "12x", "Took 0.")]
    [InlineData("whole", "Int32", "%%12%%", "Took 0.")]
    [InlineData("unlisted", "Int64", "4", "Took the long 0.")]
    [InlineData("unknown", "Int32", "4", "No cheat has the GUIDs")]
    public void An_unreadable_argument_is_zero_and_an_unknown_call_is_passed_over(string method, string type, string value, string logged)
    {
        for (var i = 0; i < 3; i++) CheatsManager.RedeemJSONCheats($$"""{"Methods": [{{Call(method, type, value)}}], "Variables": {{AddsFive}}}""", "coins");

        Assert.True(Host.HasLogged(logged));
        Assert.Equal((15, """{"coins":3}"""), (Gain, Preferences.GetText(CheatsManager.RecordKey)));
    }

    [Theory]
    [InlineData("", "The cheat gift cannot be read at line 1, position 1")]
    [InlineData("{\"Variables\": ADDS,\n  oops", "The cheat gift cannot be read at line 2, position 3")]
    [InlineData("{\"Variables\": ADDS, \"Methods\": 4}", "The cheat gift cannot be read at line 1")]
    [InlineData("{\"Variables\": ADDS, \"a\": \"%%1%% %%2%%\"}", "Missing parameters: %%1%%,%%2%% in the cheat gift")]
    public void A_cheat_that_is_not_whole_changes_and_counts_nothing(string text, string told)
    {
        CheatsManager.RedeemJSONCheats(text.Replace("ADDS", AddsFive, StringComparison.Ordinal), "gift");

        Assert.StartsWith(told, Toast.Showing);
        Assert.Equal((0, 0), (Gain, CheatsManager.GetCheatUses("gift")));
    }

    [Theory]
    [InlineData("all", "Int32")]
    [InlineData("whole", "String")]
    public void A_call_with_other_arguments_ends_the_cheat_there(string method, string type)
    {
        CheatsManager.RedeemJSONCheats(
            $$"""{"Variables": {{AddsFive}}, "Methods": [{{Call("whole", "Int32", "1")}}, {{Call(method, type, "2")}}, {{Call("whole", "Int32", "3")}}]}""", "gift");

        Assert.StartsWith("The cheat gift stopped at call 2 of \"Methods\"", Toast.Showing);
        Assert.Equal((5, true, false, 0), (Gain, Host.HasLogged("Took 1."), Host.HasLogged("Took 3."), CheatsManager.GetCheatUses("gift")));
    }

    [Fact]
    public void The_catalogues_own_test_exports_and_calls()
    {
        Scenes.Current.Add(CheatCatalogueTest.Declare().Part(out CheatCatalogueTest test));

        test.Export();
        test.InvokeTwice();

        Assert.True(Host.HasLogged("\"methodName\": \"AddCoins\"") && Host.HasLogged("\"internalType\": \"System.Int32\"") && Host.HasLogged("\"value\": \"second\""));
        Assert.Equal(["AAA with parameters int: 1, string: first", "AAA with parameters int: 2, string: second"], Host.Errors);
    }
}
