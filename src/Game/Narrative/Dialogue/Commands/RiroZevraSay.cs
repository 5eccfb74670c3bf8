using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol says a line. "{0}" in it is the name of the player's avatar.</summary>
public class RiroZevraSay : ZevraSay
{
    private const string AvatarMark = "{0}";

    /// <summary>The idol's id in the catalogue.</summary>
    public FlowchartValue<int>? riroIdVar;

    /// <summary>Shows the idol's picture and name.</summary>
    public bool ChangeSprite;

    protected override void ConfigureSayDialog()
    {
        Log.Info("Configuration Say");
        sayDialog!.Object.Active = true;
        if (ChangeSprite)
        {
            sayDialog.SetCharacter(character);
            if (riroIdVar is null) sayDialog.SetCharacterImage(portrait);
            else if (ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(riroIdVar.Value) is { } idol) Show(idol);
            else Log.Warning("CANT GET CHARACTER IMG FROM INVENTORY");
        }
        if (!Pace()) Log.Info("NO CONFIGURATOR");
    }

    protected override void DoDialogSay(string subbedText) =>
        base.DoDialogSay(subbedText.Contains(AvatarMark) ? subbedText.Replace(AvatarMark, AvatarName, StringComparison.Ordinal) : subbedText);

    /// <summary>Players type what they like; it must stay a name. Who has none yet is greeted all the same.</summary>
    private static string AvatarName =>
        ZTGameManager.UserIdolsManager.playerAvatar?.avatarData?.myName is { Length: > 0 } name ? TextTags.Escape(name) : Localization.Get("Talk_Player");

    private void Show(RiroInventoryItemData idol)
    {
        sayDialog!.Speaker?.Show(idol);
        sayDialog.Writer.Audio?.Pitch = Speakers.PitchOf(idol.personality);
        sayDialog.Speaker?.SetMood(mood);
        sayDialog.SetCharacterImage(idol.bodyImage);
        sayDialog.SetCharacterName(Localization.Get(idol.name), Color.White);
    }
}
