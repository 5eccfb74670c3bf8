using Encore.Engine;

namespace Encore.Game;

public readonly record struct LocalizationData(DeviceLanguage lang, string textValue);

public readonly record struct ReplaceString(string before, string after);

/// <summary>A text that carries its own translations and follows the machine's language: for where no table of texts can be asked.</summary>
public class LocalizationString : Component
{
    private const string GameName = "{GameName}";

    /// <summary>The first is for every language that has no text of its own.</summary>
    public List<LocalizationData> mydata = [];
    public List<ReplaceString> replaceStrings = [];

    /// <summary>Null: the label on the same object.</summary>
    public Label? myText;

    public string Text => TextIn(LanguageDetect.LanguageOf(Device.Locale));

    public string TextIn(DeviceLanguage language)
    {
        if (mydata.Count == 0) return "";
        var text = mydata.Skip(1).FirstOrDefault(data => data.lang == language).textValue is { Length: > 0 } own ? own : mydata[0].textValue;
        return replaceStrings.Where(static pair => pair.before.Length > 0)
            .Aggregate(WithGameName(text), static (all, pair) => all.Replace(pair.before, pair.after, StringComparison.Ordinal));
    }

    protected override void OnCreate() => (myText ??= Get<Label>())?.Text = Text;

    private static string WithGameName(string text)
    {
        if (!text.Contains(GameName, StringComparison.Ordinal)) return text;
        if (Assets.Find<BasicSetupData>(GameNameData.AssetPath) is { } setup) return text.Replace(GameName, setup.gameName, StringComparison.Ordinal);
        Log.Warning("GameNameData not found in Resources/BasicPackage. Please create one using the Kestrow/BasicPackage/Create Game Name Data menu");
        return text;
    }
}

/// <summary>Stands for the game's name; its path leads to the record of the start, which holds it.</summary>
public class GameNameData : DataAsset
{
    public const string AssetPath = "BasicPackage/GameNameData";
}
