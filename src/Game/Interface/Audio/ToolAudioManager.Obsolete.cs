/*
 * Keeps superseded calls working: each logs an error naming its replacement, then does its work.
 * Calls that start a sound go through PlayOldMusic or PlayOldSound, which drop any collection
 * argument and give back no number. StopLoopedSound hands its id straight to _aManager.
 */
using Encore.Engine;

namespace Encore.Game;

// Sounds used to lie in collections. These calls say so in the log and play the sound by its name alone.
public partial class ToolAudioManager
{
    /// <summary>
    /// Constants, because an attribute accepts nothing else; the compiler's warning and the log
    /// thus give the same advice.
    /// </summary>
    private const string UseLoop = "Use PlaySoundWithLoopByName instead.";
    private const string UseOneShot = "Use PlaySoundOneShotByName instead.";
    private const string UseStop = "Use StopAdaptiveSound instead.";

    [Obsolete(UseLoop)]
    public void PlayMusic(string musicName) => PlayOldMusic("PlayMusic(string)", musicName);

    [Obsolete(UseLoop)]
    public void PlayLoopedSoundFromCollection(string collectionKey, string musicName) =>
        PlayOldMusic("PlayLoopedSoundFromCollection(string, string)", musicName);

    [Obsolete(UseLoop)]
    public void PlayLoopedSoundFromCollection(ACollectionType collectionName, string musicName) =>
        PlayOldMusic("PlayLoopedSoundFromCollection(ACollectionType, string)", musicName);

    [Obsolete(UseStop)]
    public void StopLoopedSound(ulong id, float delayed)
    {
        // Logged even if _aManager is null and nothing can be stopped.
        Complain("StopLoopedSound(ulong, float)", UseStop);
        _aManager?.StopSound(id, delayed);
    }

    [Obsolete(UseOneShot)]
    public void PlaySFXByName(ACollectionType collection, string clipName) => PlayOldSound("PlaySFXByName(ACollectionType, string)", clipName);

    [Obsolete(UseOneShot)]
    public void PlaySoundFromCollection(string collectionKey, string clipName) =>
        PlayOldSound("PlaySoundFromCollection(string, string)", clipName);

    [Obsolete(UseOneShot)]
    public void PlaySoundFromCollection(ACollectionType collection, string clipName) =>
        PlayOldSound("PlaySoundFromCollection(ACollectionType, string)", clipName);

    private void PlayOldMusic(string operation, string name)
    {
        Complain(operation, UseLoop);
        // Without forceAdditive the music replaces the present one.
        PlaySoundWithLoopByName(name);
    }

    private void PlayOldSound(string operation, string name)
    {
        Complain(operation, UseOneShot);
        // clearClip keeps its default of true, so no player stays reserved.
        PlaySoundOneShotByName(name);
    }

    /// <summary>
    /// Only logs, so the caller goes on to play or stop. Parameter types in the operation tell
    /// overloads apart; they are typed by hand and must follow a changed signature.
    /// </summary>
    private static void Complain(string operation, string advice) =>
        Log.Error($"'ToolAudioManager.{operation}' is obsolete: '{advice}'");
}
