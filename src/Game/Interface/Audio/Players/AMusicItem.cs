using Encore.Engine;

namespace Encore.Game;

/// <summary>A player: an object with a source, which lies below the manager unless it was lent to another object.</summary>
public class AMusicItem
{
    public AMusicItem(string name, SceneObject parent, bool active = true)
    {
        Parent = parent;
        AudioSource = new AudioSource();
        Object = new SceneObject(name) { Active = active, Components = { AudioSource }, Parent = parent };
    }

    /// <summary>Taken: sounding, or reserved for its clip.</summary>
    public bool Playing { get; set; }

    public SceneObject Object { get; }
    public SceneObject Parent { get; }
    public AudioSource AudioSource { get; }

    /// <summary>What stops or fades the player later.</summary>
    public Routine? Corutine { get; set; }

    /// <summary>The change of volume that is under way. It belongs to the present sound and ends with it.</summary>
    public Routine? FadeCorutine { get; set; }

    /// <summary>The sound that it plays.</summary>
    public ulong ID { get; set; }

    /// <summary>Takes the player back to the manager.</summary>
    public void ResetTransform()
    {
        Object.Parent = Parent;
        Object.LocalReset();
    }

    internal void Configure(AudioItemConfig config, AudioGroup? group, ulong id)
    {
        ID = id;
        FadeCorutine?.Stop();
        AudioSource.Stop();
        Object.WorldPosition = config.Position;
        AudioSource.Output = group;
        AudioSource.Clip = config.Clip;
        AudioSource.Volume = config.Volume;
        AudioSource.Pitch = 1;
        AudioSource.Priority = config.Priority;
        AudioSource.SpatialBlend = config.SpatialBlend;
        AudioSource.MinDistance = config.MinDistance;
        AudioSource.MaxDistance = config.MaxDistance;
    }
}
