using System.Runtime.CompilerServices;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The academy and the concert hall have many things of one name. None may take the place of another unnoticed.</summary>
public sealed class NameClashTests : GameRun
{
    private static readonly Dictionary<string, Action> Clashes = new()
    {
        ["Popups/STORE_popup"] = () => Assets.Declare("Popups/STORE_popup", () => new SceneObject()),
        ["Coin"] = () => TextTags.DefinePicture("Coin", "art/ui/icons/heart"),
        [nameof(RequestEndCaller)] = SceneOperations.Allow<RequestEndCaller>,
        ["Hall:Coins"] = () =>
        {
            var coins = new VariableRev("Coins", "0", PersistentTypeData.TypeData.Int, "Hall", "", Guid.Parse(SaveVariables.IdOf("Hall", "Coins")));
            SaveVariables.AddContent(() => [(coins, VarOwner.System), (coins, VarOwner.System)]);
            SaveVariables.MakeCatalogue().Index();
        },
    };

    public static TheoryData<string> Keys => [.. Clashes.Keys];

    [Fact]
    public void The_game_declares_no_name_twice() => Host.AssertNoErrors();

    [Theory, MemberData(nameof(Keys))]
    public void A_second_declaration_is_an_error_that_names_its_key(string key)
    {
        Clashes[key]();

        Assert.Contains(Host.Errors, error => error.Contains($"\"{key}\" is declared twice"));
    }

    // Anywhere else ZTGameManager is the academy's, and so is the money that it spends.
    [Fact]
    public void All_of_the_idle_game_lies_in_its_own_namespace()
    {
        var strays = SourceFiles
            .Where(file => Path.GetRelativePath(GameSource(), file).StartsWith("Idle" + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            // The one table of saved variables has a piece in every area.
            .Where(file => !Path.GetFileName(file).StartsWith("SaveVariables.", StringComparison.Ordinal))
            .Where(file => !File.ReadLines(file).Contains("namespace Encore.Game.DadaZererazo;"));

        Assert.Empty(strays);
    }

    internal static IEnumerable<string> SourceFiles => Directory.EnumerateFiles(GameSource(), "*.cs", SearchOption.AllDirectories);

    private static string GameSource([CallerFilePath] string here = "") => Path.GetFullPath("../../../../src/Game", here);

    private sealed class RequestEndCaller : Component;
}
