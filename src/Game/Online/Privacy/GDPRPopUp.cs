using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells the player what happens to the data, and remembers the answer.</summary>
public class GDPRPopUp : Component
{
    public const string AnswerKey = "HasShownGDPR";

    /// <summary>The panel; it fits wide and tall windows by itself.</summary>
    public SceneObject? panel;

    public void SetGDPRStatus(bool value)
    {
        panel?.Active = value;
    }

    public bool IsGDPROn() => panel is { Active: true };

    public void AcceptAndKill()
    {
        Preferences.SetInt(AnswerKey, 1);
        SaveManager.SetPersistentVariable(SaveVariables.HasShownGDPR, 1);
        SetGDPRStatus(false);
    }
}
