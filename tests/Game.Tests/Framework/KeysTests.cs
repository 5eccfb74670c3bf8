/*
 * Checks the registry that holds named keys by namespace, and the loaders that fetch assets for a
 * callback. In VarCheckerData the lists Namespace and Class run in parallel, as do Variable and
 * Value within a class, so an entry is found by its position in both. The tests merge a registry
 * with the built-in Instance, compare the key classes with it, write one out as source text, and
 * run the loaders as routines.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class KeysTests : GameRun
{
    [Fact]
    public void A_registry_of_keys_gets_what_it_lacks_and_keeps_its_own()
    {
        var registry = new VarCheckerData { Namespace = ["Mine", ""], Class = [new() { Variable = ["A"], Value = ["1"] }, new() { Variable = ["RateURL_Android"], Value = ["x"] }] };
        // The registry passed in is itself filled up, and the returned text is its JSON.
        var text = VarCheckerData.Instance.UpdateJSON(registry);
        Assert.Equal("1", registry.GetStativVar("Mine", "A"));
        Assert.Equal("x", registry.GetStativVar("", "RateURL_Android"));
        Assert.Equal("ZevraFramework", registry.GetStativVar("ZevraFramework", "ProjectName"));
        // The missing key is put before the one already there, in the order of the built-in
        // registry, while the own value x survives.
        Assert.Equal(["RateURL_IOS", "RateURL_Android"], registry.Class[registry.Namespace.IndexOf("")].Variable);
        // A key counts as the system's if the built-in registry has it. It can be named by its
        // text or by its position.
        Assert.Equal((true, false), (registry.IsSystemVar("", "RateURL_IOS"), registry.IsSystemVar("Mine", 0)));
        Assert.StartsWith("""{"Namespace":["Mine",""", text, StringComparison.Ordinal);
        Assert.Contains("""{"Variable":["RateURL_IOS","RateURL_Android"],"Value":["","x"]}""", text, StringComparison.Ordinal);
    }

    [Fact]
    public void Every_key_that_code_can_name_stands_in_the_registry()
    {
        // A nested key class takes its namespace from the type around it, and a top-level one
        // belongs to the empty namespace. A property whose value or name strays from the registry
        // fails here.
        foreach (var keys in new[] { typeof(KeysFile), typeof(ZevraFramework.KeysFile), typeof(Backend.KeysFile), typeof(AdjustKeys.KeysFile) })
            Assert.All(keys.GetProperties(), key => Assert.Equal(VarCheckerData.Instance.GetStativVar(keys.DeclaringType?.Name ?? "", key.Name), key.GetValue(null)));
    }

    [Fact]
    public void A_registry_can_be_written_as_source_text()
    {
        // The empty namespace is written as a bare class, and a namespace without variables leaves
        // no trace in the text.
        var registry = new VarCheckerData { Namespace = ["", "Empty", "Mine"], Class = [new() { Variable = ["A"], Value = ["1"] }, new(), new() { Variable = ["B"], Value = ["2"] }] };
        Assert.Equal(
        [
            VarCheckerData.comment, "public static class KeysFile", "{", "\tpublic static string A = \"1\";", "}", "",
            "namespace Mine", "{", "\tpublic static class KeysFile", "\t{", "\t\tpublic static string B = \"2\";", "\t}", "}", "",
        ], registry.GenerateVarsFile());
    }

    [Fact]
    public void Loaders_call_back_with_what_they_find_and_with_nothing_after_an_error()
    {
        var runner = new EventsList();
        AddToScene(runner);
        List<bool> found = [];
        runner.StartRoutine(ZevraAddressables.LoadAddressableAudioClip(new AssetReference<AudioClip>("audio/SFX_Tap"), (_, handle) => found.Add(handle.Succeeded)));
        runner.StartRoutine(ZevraAddressables.LoadAddressablesByLabelAsync<InformationData>("Information", all => found.Add(all is [_, ..])));
        // An unknown label still calls back, but with null, so that whoever waits for the loader
        // is not left hanging.
        runner.StartRoutine(ZevraAddressables.LoadAddressablesByLabelAsync<InformationData>("Nowhere", all => found.Add(all is not null)));
        Host.Run(0.1f);
        Assert.Equal([true, true, false], found);
        Assert.Equal("Error loading Addressable with label: Nowhere", Host.Errors.First());
    }
}
