using System.Security.Cryptography;
using System.Text;
using Encore.Engine;
using static Encore.Game.PersistentTypeData;

namespace Encore.Game;

/// <summary>
/// The one table of all saved variables. Each field is a variable's id; the catalogue is made from them. Subsystems add
/// theirs in a file of their own: <c>public static readonly string Coins = Int("Currency", "Coins", 100);</c>
/// </summary>
/// <remarks>An id is made from collection and name, so renaming either starts a new variable. A few have ids of their own.</remarks>
public static partial class SaveVariables
{
    // Without an initialiser on purpose: the other files' fields may come first and fill it.
    private static List<(VariableRev Variable, VarOwner Owner)>? declared;

    public static string Int(string collection, string name, int defaultValue = 0, VarOwner owner = VarOwner.System, string? id = null) =>
        Declare(collection, name, TypeData.Int, ValueText.Write(defaultValue), owner, id);

    public static string Float(string collection, string name, float defaultValue = 0, VarOwner owner = VarOwner.System) =>
        Declare(collection, name, TypeData.Float, ValueText.Write(defaultValue), owner);

    public static string Double(string collection, string name, double defaultValue = 0, VarOwner owner = VarOwner.System) =>
        Declare(collection, name, TypeData.Double, ValueText.Write(defaultValue), owner);

    public static string Text(string collection, string name, string defaultValue = "", VarOwner owner = VarOwner.System, string? id = null) =>
        Declare(collection, name, TypeData.String, defaultValue, owner, id);

    public static string Bool(string collection, string name, bool defaultValue = false, VarOwner owner = VarOwner.System) =>
        Declare(collection, name, TypeData.Bool, ValueText.Write(defaultValue), owner);

    /// <summary>Starts as the earliest date, which reads back; an empty text would not.</summary>
    public static string Date(string collection, string name, VarOwner owner = VarOwner.System, string? id = null) =>
        Declare(collection, name, TypeData.DateTime, ValueText.Write(DateTime.MinValue), owner, id);

    /// <summary>The id that a variable of that name has.</summary>
    public static string IdOf(string collection, string name) =>
        new Guid(MD5.HashData(Encoding.UTF8.GetBytes(collection + ":" + name))).ToString();

    private static string Declare(string collection, string name, TypeData type, string defaultValue, VarOwner owner, string? id = null)
    {
        id ??= IdOf(collection, name);
        (declared ??= []).Add((new VariableRev(name, defaultValue, type, collection, "", Guid.Parse(id)), owner));
        return id;
    }

    /// <summary>Makes the catalogue, with the variables of the table and those that content brings along.</summary>
    public static SaveController MakeCatalogue()
    {
        var catalogue = new SaveController();
        // Comes first, where the variable editor passes it over.
        catalogue.Collections.Collections.Add(new Collection { nameCollection = SaveManager.idToDelete });
        foreach (var (variable, owner) in declared ?? []) catalogue.Add(variable, owner);
        foreach (var source in ContentVariables)
            foreach (var (variable, owner) in source()) catalogue.Add(variable, owner);
        return catalogue;
    }

    /// <summary>Variables that exist once for each item, room or lesson of the content tables.</summary>
    private static readonly List<Func<IEnumerable<(VariableRev Variable, VarOwner Owner)>>> ContentVariables = [];

    public static void AddContent(Func<IEnumerable<(VariableRev Variable, VarOwner Owner)>> source) => ContentVariables.Add(source);

    public static void Declare() => Assets.Declare("SaveManager/CollectionsNew", MakeCatalogue);
}
