using Encore.Engine;

namespace Encore.Game;

/// <summary>Bodies that can be dressed.</summary>
internal static class DressedFigure
{
    /// <summary>The player's avatar, wherever it is shown. It wears what is saved once somebody calls <see cref="DressCharacter.LoadPersonalization()"/>.</summary>
    public static SceneObject Avatar(string name = "Avatar") => CharacterFigure.Declare(
        name, CharacterTable.Current.Avatar.Look, new DressCharacter { PersonalizationGUID = SaveVariables.AvatarDress, personalization = true });

    /// <summary>An idol, until somebody dresses it the first one.</summary>
    public static SceneObject Idol(string name = "Idol") => CharacterFigure.Declare(name, CharacterTable.Current.Idols[0].Look, new DressCharacter());

    /// <summary>Saves what the avatar wears in a mirror, and its name, and changes its clothes in the room.</summary>
    public static void SaveAvatar(DressCharacter inMirror, string name)
    {
        var roster = ZTGameManager.UserIdolsManager;
        if (name.Trim() is { Length: > 0 } typed && roster.PlayerAvatarData is { } avatar && avatar.myName != typed)
        {
            Log.Info("Should Change name " + typed);
            avatar.ChangeName(typed);
        }
        inMirror.SavePersonalization();
        roster.PlayerAvatar.OrNone()?.DressCharacter?.LoadPersonalization();
    }
}
