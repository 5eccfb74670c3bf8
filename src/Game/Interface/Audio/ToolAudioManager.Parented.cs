using Encore.Engine;

namespace Encore.Game;

// Sounds that belong to an object of the scene: their player lies below it and is played again and again.
public partial class ToolAudioManager
{
    public void ResetAudioSourceWithAudioProperties(string audioName) => _aManager?.ResetAudioSourceWithAudioProperties(audioName);

    public void ChangeAudioObjectParentByName(string audioName, SceneObject transform) =>
        _aManager?.ChangeAudioObjectParentByName(audioName, transform);

    /// <summary>Plays a sound that was given to an object before.</summary>
    public void PlayNewParentedSound(string clipName) => _aManager?.PlayParentedSound(clipName);

    /// <summary>Gives an object a sound of its own, to be played with <see cref="PlayNewParentedSound"/>.</summary>
    public AudioSource? SetSFXAudioObjectInNewParent(string audioName, SceneObject transform)
    {
        PlaySoundOneShotByName(audioName, clearClip: false);
        var source = Move(audioName, transform);
        if (source is not null) _aManager!.ForgetEnd(source);
        return source;
    }

    public AudioSource? SetMusicAudioObjectInNewParent(string audioName, SceneObject transform, bool forceAdditive)
    {
        PlaySoundWithLoopByName(audioName, forceAdditive);
        return Move(audioName, transform);
    }

    private AudioSource? Move(string audioName, SceneObject transform)
    {
        var source = GetAudioSourceOfAudioPlayingByName(audioName);
        StopCurrentAudioPlaying(audioName, clearClip: false);
        ChangeAudioObjectParentByName(audioName, transform);
        return source;
    }
}
