using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows and hides an object, for buttons, movements and conversations.</summary>
public class EnableDisableSceneObject : Component
{
    public SceneObject? objectToChange;
    public string openSFX = "";
    public string closeSFX = "";

    public void EnableGO()
    {
        objectToChange?.Active = true;
    }

    public void DisableGO()
    {
        objectToChange?.Active = false;
    }

    public void EnterSound() => Play(openSFX);

    public void ExitSound() => Play(closeSFX);

    private static void Play(string sound)
    {
        if (sound.Length > 0) Zevra.AudioManager?.PlaySoundOneShotByName(sound);
    }
}

/// <summary>Actions of a scene that others start by their number.</summary>
public class SceneEventSummoner : Component
{
    public List<Action?> events = [];

    public void RaiseEventWithIndex(int idx) => events.ElementAtOrDefault(idx)?.Invoke();
}
