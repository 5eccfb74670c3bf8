using Encore.Engine;

namespace Encore.Game;

/// <summary>A long meal: while it lasts, the idol is not to be carried about.</summary>
public class RiroFeedController : Component
{
    public string VFXFood = "VFX_Food";

    /// <summary>Seconds of the meal, and how many bites it has.</summary>
    public int totalTime = 10, tickTime = 10;

    private RiroInteractionController? riro;

    public void FeedRiro()
    {
        Log.Info("Should show time and anime");
        ZTAnalytics.Send("Riro_Fed");
        riro ??= Get<RiroInteractionController>();
        StartRoutine(Eat());
    }

    private IEnumerator<Wait> Eat()
    {
        riro?.ChangeInteraction(false);
        try
        {
            for (var bite = 0; bite < tickTime; bite++)
            {
                yield return Wait.Seconds(totalTime / tickTime);
                ZTGameManager.ParticlesManager.PlayParticleInPos(VFXFood, Object.WorldPosition);
            }
        }
        finally
        {
            // Also when the idols are hidden in the middle of the meal.
            riro?.ChangeInteraction(true);
        }
    }
}
