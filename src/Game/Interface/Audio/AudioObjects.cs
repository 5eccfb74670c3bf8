using Encore.Engine;

namespace Encore.Game;

/// <summary>The objects that make the game audible, ready for a scene.</summary>
public static class AudioObjects
{
    /// <summary>The facade with its manager, players and mixer.</summary>
    public static SceneObject MakeManager(out ToolAudioManager facade) => new("AudioManager")
    {
        Components =
        {
            new AudioManager { _mixer = new AudioMixer(nameof(ACollectionGroup.SFX), nameof(ACollectionGroup.MUSIC)) }.As(out var manager),
            new ToolAudioManager { _aManager = manager }.As(out facade),
        },
    };
}
