using Encore.Engine;

namespace Encore.Game;

/// <summary>A sound of the catalogue: its name, its file and how it is played.</summary>
public class AudioPropertiesSO : DataAsset
{
    [Serialized] private int id;
    [Serialized] private string dataName = "";
    [Serialized] private float volume = 1;
    [Serialized] private AudioClip? audioClip;
    [Serialized] private float spatialBlend;
    [Serialized] private float pitch = 1;
    [Serialized] private float decrement = 0.1f;
    [Serialized] private float delay;
    [Serialized] private float startTime;
    [Serialized] private bool isLoop;
    [Serialized] private int priority = 128;
    [Serialized] private bool fadeExit;
    [Serialized] private float minDistance = 1;
    [Serialized] private float maxDistance = 500;
    [Serialized] private ACollectionGroup collectionGroup;

    private AudioClip? named;

    public int ID => id;
    public string DataName => dataName;
    public float Volume => volume;

    /// <summary>Bears the entry's name whatever its file is called: a playing sound is found again by it.</summary>
    public AudioClip? AudioClip
    {
        get => named ??= audioClip?.Named(dataName);
        set => (audioClip, named) = (value, null);
    }

    /// <summary>0 is equally loud everywhere, 1 fades with the distance.</summary>
    public float SpatialBlend => spatialBlend;

    public float Pitch => pitch;

    /// <summary>By how much the volume drops with each step when music fades out.</summary>
    public float Decrement => decrement;

    /// <summary>Seconds between these steps.</summary>
    public float Delay => delay;

    /// <summary>The second at which music and adaptive layers begin.</summary>
    public float StartTime => startTime;

    public bool IsLoop => isLoop;
    public int Priority => priority;
    public bool FadeExit => fadeExit;
    public float MinDistance => minDistance;
    public float MaxDistance => maxDistance;
    public ACollectionGroup CollectionGroup => collectionGroup;
}
