using Encore.Engine;

namespace Encore.Game;

/// <summary>Clips that are played alike. Older content comes in these; the catalogue has taken their place.</summary>
public abstract class BaseAudioCollection : DataAsset
{
    public ACollectionGroup audioGroup = ACollectionGroup.MUSIC;
    public float volume = 1;
    public float spatialBlend = 1;
    public int priority = 128;
    public List<AudioClip> audioClips = [];

    public AudioClip? this[int i] => i >= 0 && i < audioClips.Count ? audioClips[i] : null;

    /// <summary>Another one at random each time.</summary>
    public AudioClip? audioClip => this[Chance.Range(0, audioClips.Count)];

    public AudioClip? clipByName(string value) => string.IsNullOrEmpty(value) ? null : audioClips.Find(c => c.Name == value);
}

public class AudioCollection : BaseAudioCollection;

public class MusicCollection : BaseAudioCollection
{
    public StringAudioClipDictionary musicCollection = [];

    public AudioClip? GetMusicByName(string musicName) => musicCollection.GetValueOrDefault(musicName);
}
