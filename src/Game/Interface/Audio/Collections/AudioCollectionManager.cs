/*
 * Looks up collections by type or by text key, and single pieces of music by text key. The
 * dictionaries can be supplied only while the component is being created, and start empty
 * otherwise. An unknown key gives null.
 */
using Encore.Engine;

namespace Encore.Game;

public enum ACollectionType
{
    Miaus,
    SFX,
}

public class StringAudioSerializableDictionary : SerializableDictionary<ACollectionType, AudioCollection>;

public class StringAudioCollectionDictionary : SerializableDictionary<string, AudioCollection>;

public class StringAudioClipDictionary : SerializableDictionary<string, AudioClip>;

public class AudioCollectionManager : Component
{
    public StringAudioSerializableDictionary _audioCollection { get; init; } = [];
    /// <summary>
    /// Separate from the dictionary by type: a collection entered in one is not found through the
    /// other.
    /// </summary>
    public StringAudioCollectionDictionary audioCollectionsDictionary { get; init; } = [];

    public AudioCollection? GetCollectionByName(ACollectionType type) => _audioCollection.GetValueOrDefault(type);

    public AudioCollection? GetAudioFromCollection(string collectionKey) => audioCollectionsDictionary.GetValueOrDefault(collectionKey);
}

public class MusicCollectionManager : Component
{
    public StringAudioClipDictionary _musicCollection { get; init; } = [];

    public AudioClip? GetMusicByName(string musicName) => _musicCollection.GetValueOrDefault(musicName);
}
