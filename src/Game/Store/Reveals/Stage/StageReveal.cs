using Encore.Engine;

namespace Encore.Game;

/// <summary>A reveal that fills the window. Its own object is always there; what the player sees is the container.</summary>
public abstract class StageReveal : Component
{
    public SceneObject container = null!;

    /// <summary>On the container, so that each opening begins anew.</summary>
    public readonly Animator anim = new();

    /// <summary>Shows the container from its first moment, whatever it did before.</summary>
    protected void Open()
    {
        StopAllRoutines();
        CancelDelayed();
        container.Active = false;
        container.Active = true;
        Get<CanvasGroup>()!.Alpha = 1;
    }

    /// <summary>Others wait until a reveal is fully transparent.</summary>
    protected void Hide()
    {
        container.Active = false;
        // An object that is being removed has no components any more.
        Get<CanvasGroup>()?.Alpha = 0;
    }

    protected static void PlaySound(string name) => Zevra.AudioManager?.PlaySFXByName(name);

    /// <summary>Against what the next step asks for, if it asks for any.</summary>
    protected static string CopiesOf(RiroData idol) =>
        idol.CopiesForNextStep is > 0 and var asked ? Numbers.OutOf(idol.duplicates, asked) : Numbers.Plain(idol.duplicates);

    /// <summary>Against what the next level asks for, if there is one.</summary>
    protected static string TrainingOf(RiroData idol) =>
        idol.level < idol.GetMaxLevel() ? Numbers.OutOf(idol.trainingLevel, idol.GetTrainingPointsRequired())
            : $"<size=22>{Localization.Get("RiroPopup_MaxLevel")}</size>";

    /// <summary>How much of what is needed is there, at most all.</summary>
    protected static float Share(int has, int needs) => needs > 0 ? Math.Clamp(has / (float)needs, 0, 1) : 1;
}
