/*
 * Registers the assets that conversations need and supplies the language in which their scripts
 * are read. Declare sets up the records, speakers and templates, hooks script variables to the
 * save, then loads the scripts and declares a flowchart for each one. The flowcharts and the list
 * of saved variables work from the same loaded scripts.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Everything that conversations are made of.</summary>
internal static class DialogueResources
{
    /// <summary>
    /// Built at the first use of Language and then shared, so flowcharts are all built with the
    /// same word readers.
    /// </summary>
    private static DialogueLanguage? language;

    /// <summary>What the words of the scripts mean.</summary>
    public static DialogueLanguage Language => language ??= new DialogueLanguage
    {
        Say = typeof(ZevraSay),
        Menu = typeof(ZevraMenu),
        HasText = Localization.KeyExist,
    }
    .Reads<Character>(NarrativeAssets.GetCharacter)
    .Reads<NActivityData>(static word => NActivityDatabase.Instance?.GetActivityByName(word))
    .Reads(StringVariablesDictionary.Read<StringVariablesDictionary>)
    .Reads(IntVariablesDictionary.Read<IntVariablesDictionary>)
    .Reads(FloatVariablesDictionary.Read<FloatVariablesDictionary>);

    /// <summary>Each file of the dialogues' folder is a conversation, and so is each folder in it.</summary>
    public static IEnumerable<DialogueScript> LoadScripts()
    {
        var folder = Path.Combine(Assets.Folder, "dialogues");
        // Only the top level is searched. Ordinal order by path keeps the result independent of
        // the file system and of the player's culture.
        return Directory.EnumerateFiles(folder, "*.txt").Concat(Directory.EnumerateDirectories(folder)).Order(StringComparer.Ordinal).Select(DialogueScript.Load);
    }

    public static void Declare()
    {
        Assets.Declare(NarrativeAssets.FlowchartsPath, static () => new FlowchartAssetRecord());
        Assets.Declare(NarrativeAssets.CharactersPath, static () => new CharactersAssetRecord());
        Assets.Declare(NarrativeAssets.DialogsPath, static () => new SayDialogAssetRecord());
        Assets.Declare(NarrativeAssets.MenusPath, static () => new ZevraMenuAssetRecord());
        Speakers.Declare();
        DialogueTemplates.Declare();
        FlowchartVariable.Saves = new SavedVariables();
        SceneOperations.Allow<RequestEndCaller>();
        SceneOperations.Allow<EnableDisableSceneObject>();
        SceneOperations.Allow<SceneEventSummoner>();
        // LoadScripts is lazy, so without the array each pass over it would read the scripts from
        // disk again.
        var scripts = LoadScripts().ToArray();
        foreach (var script in scripts)
            Assets.Declare($"{FlowchartAssetRecord.Folder}/{script.Name}", () => new SceneObject(script.Name) { Components = { new ZevraFlowchart { Script = script } } });
        // Scripts may share a variable; Distinct keeps equal entries from being listed more than
        // once.
        SaveVariables.AddContent(() => scripts.SelectMany(static s => s.SavedVariables).Distinct().Select(static v => (Describe(v.Key, v.Type), VarOwner.System)));
    }

    /// <summary>
    /// The key "Story:Met" gives collection "Story" and name "Met". A key without a colon serves as
    /// both, and of "A:B:C" only "A" and "C" are used.
    /// </summary>
    private static VariableRev Describe(string key, string type)
    {
        var (collection, name) = (key.Split(':')[0], key.Split(':')[^1]);
        // The start value is text that must suit its kind; an unlisted type becomes a String that
        // starts empty.
        var (kind, start) = type switch
        {
            "int" => (PersistentTypeData.TypeData.Int, "0"),
            "float" => (PersistentTypeData.TypeData.Float, "0"),
            "bool" => (PersistentTypeData.TypeData.Bool, "False"),
            "date" => (PersistentTypeData.TypeData.DateTime, ValueText.Write(DateTime.MinValue)),
            _ => (PersistentTypeData.TypeData.String, ""),
        };
        // The id is looked up from collection and name, so changing either in a script asks for
        // another id.
        return new VariableRev(name, start, kind, collection, "", Guid.Parse(SaveVariables.IdOf(collection, name)));
    }

    /// <summary>Lets scripts keep values in the save, as "Collection:Name".</summary>
    private sealed class SavedVariables : IVariableStore
    {
        public bool Has(string key) => SaveManager.GetPersistentVariableBase(key) is not null;

        public T? Read<T>(string key) => SaveManager.GetPersistentVariable<T>(key);

        public void Write<T>(string key, T value) => SaveManager.SetPersistentVariable(key, value);
    }
}
