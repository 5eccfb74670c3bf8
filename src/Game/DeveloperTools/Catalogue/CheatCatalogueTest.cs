using System.Text.Json;
using System.Text.Json.Nodes;
using Encore.Engine;

namespace Encore.Game;

public sealed class ExportedCheatMethodsData
{
    public CheatMethodInfo[] methods = [];
}

public sealed class ImportedCheatMethodsData
{
    public CheatMethodInvokeInfo[] methods = [];
}

/// <summary>Tries the catalogue out: writes its descriptions to the log, and makes two calls the way a stored cheat does.</summary>
public sealed class CheatCatalogueTest : Component
{
    public required Label result;

    /// <summary>While there is one, the descriptions are not logged.</summary>
    public ExportedCheatMethodsData? exported;

    public CheatMethodInfo[] Export()
    {
        var methods = CheatMethodInvoker.GetAllCheatMethods();
        if (exported is null) LogIndented(new ExportedCheatMethodsData { methods = methods });
        result.Text = $"The log has the descriptions of {methods.Length} cheats.";
        return methods;
    }

    public void InvokeTwice()
    {
        var sample = CheatMethodInvoker.GetAllCheatMethods().First(static method => method.MethodName == nameof(TestCheatsDefinition.DoSomethingWithParametersA));
        var calls = new ImportedCheatMethodsData { methods = [CheatMethodInvoker.GetInvokeInfo(sample, 1, "first"), CheatMethodInvoker.GetInvokeInfo(sample, 2, "second")] };
        LogIndented(calls);
        foreach (var call in calls.methods) CheatMethodInvoker.Invoke(call);
        result.Text = $"{sample.MethodName} was called twice; see the log.";
    }

    /// <summary>A column with its two buttons and the line that answers them.</summary>
    public static SceneObject Declare()
    {
        var line = Kit.Paragraph("", TextStyles.Body.Centered()).Part(out Label result);
        var test = new CheatCatalogueTest { result = result };
        return Kit.Column(16,
            Kit.Cream("Export the cheats", () => test.Export()).At(Place.Center(560, 112)),
            Kit.Cream("Invoke two calls", test.InvokeTwice).At(Place.Center(560, 112)),
            line).At(Place.TopStrip(0, 0)).With(test);
    }

    private static void LogIndented(object record) =>
        Log.Info(JsonNode.Parse(PlainRecord.Write(record))!.ToJsonString(new JsonSerializerOptions { WriteIndented = true }));
}
