using Encore.Engine;

namespace Encore.Game;

// The player chooses a level from 0 to 1 for each track, which is stored under the track's name.
public partial class ToolAudioManager
{
    private const float LowerBy = 6, LoweringTime = 0.3f;

    /// <summary>Sets a track's volume in decibels, at once or over some seconds.</summary>
    public void SetVolumeLevelForTrack(ACollectionGroup group, float volume, float fadeTime = 0) =>
        _aManager?.SetTrackVolume(group.ToString(), volume, fadeTime);

    /// <summary>Sets a track to a share of its full loudness: half of it is -6 decibels.</summary>
    public void SetNormalizedVolumeLevelForTrack(ACollectionGroup group, float volume, float fadeTime = 0) =>
        SetVolumeLevelForTrack(group, 20 * MathF.Log10(volume > 0 ? volume : 0.0001f), fadeTime);

    /// <summary>The level that the player has chosen; 0 while there is none.</summary>
    public float GetVolumeLevelForTrack(ACollectionGroup group) => Preferences.GetFloat(group.ToString());

    /// <summary>The track's present volume in decibels.</summary>
    public float GetVolumeForTrack(ACollectionGroup group) => _aManager?.GetTrackVolume(group.ToString()) ?? float.MinValue;

    /// <summary>The music steps back behind something special, or comes forward again.</summary>
    public void LowerMusic(bool isLow) =>
        SetVolumeLevelForTrack(ACollectionGroup.MUSIC, ChosenVolume(ACollectionGroup.MUSIC) - (isLow ? LowerBy : 0), LoweringTime);

    private void RestoreVolume(ACollectionGroup group) => SetVolumeLevelForTrack(group, ChosenVolume(group));

    // The settings' slider shows levels on the same straight scale of decibels.
    private static float ChosenVolume(ACollectionGroup group) =>
        (Math.Clamp(Preferences.GetFloat(group.ToString(), 1), 0, 1) - 1) * -AudioGroup.Silence;
}
