using Encore.Engine;

namespace Encore.Game;

/// <summary>Everything that conversations are made of.</summary>
internal static class DialogueResources
{
    private static DialogueLanguage? language;

    /// <summary>What the words of the scripts mean.</summary>
    public static DialogueLanguage Language => language ??= new DialogueLanguage
    {
        Say = typeof(ZevraSay),
        Menu = typeof(ZevraMenu),
        HasText = Localization.KeyExist,
    }.Reads<Character>(NarrativeAssets.GetCharacter);

    public static void Declare()
    {
        Assets.Declare(NarrativeAssets.FlowchartsPath, static () => new FlowchartAssetRecord());
        Assets.Declare(NarrativeAssets.CharactersPath, static () => new CharactersAssetRecord());
        Assets.Declare(NarrativeAssets.DialogsPath, static () => new SayDialogAssetRecord());
        Assets.Declare(NarrativeAssets.MenusPath, static () => new ZevraMenuAssetRecord());
    }
}
