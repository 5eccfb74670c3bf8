using System.Numerics;
using static Encore.Game.ZiraReduvazo.ZTTutorialController;

namespace Encore.Game;

// The hands that lead through a player's first concert.
public abstract partial class ConcertGame
{
    private const string Alert = "VFX_Alert";
    private const float AlertScale = 2 * ShowScenery.Scale;

    /// <summary>Nothing stands here, nor on the other side of the stage.</summary>
    protected static readonly Vector3 Anywhere = new(10, 4, 0);

    private readonly HashSet<string> reported = [];
    private bool isHeatTutorial;

    private static ZTTutorialController Teacher => ZTGameManager.ZTTutorialController;

    public virtual void StartTutorial()
    {
        if (!IsTutorial || isHeatTutorial || IsOver) return;
        isHeatTutorial = true;
        Teacher.UpdateCamera();
        ShowHand(Anywhere, HandsType.Select, secundary: true);
        ZTGameManager.ParticlesManager.PlayParticleNotPlaying(Alert, Anywhere, AlertScale);
        ZTGameManager.ParticlesManager.PlayParticleNotPlaying(Alert, Mirrored(Anywhere), AlertScale);
    }

    public void ShowHand(Vector3 Position, HandsType type, bool secundary)
    {
        if (IsOver) return;
        Teacher.SetHand(type, Position, background: true);
        if (secundary) Teacher.SetHandSecundary(Mirrored(Position), background: true);
        Teacher.ResizeBackground(100, 200);
    }

    /// <summary>The first time counts as the player's first tap.</summary>
    public void HideHand()
    {
        PutHandsAway();
        ReportOnce("T_FirstTapConcert");
    }

    private void PutHandsAway()
    {
        isHeatTutorial = false;
        Teacher.TurnOffHand();
        ZTGameManager.ParticlesManager.StopParticle(Alert);
    }

    protected void ReportOnce(string name)
    {
        if (reported.Add(name)) ZTAnalytics.Send(name);
    }

    private static Vector3 Mirrored(Vector3 place) => new(-place.X, place.Y, 0);
}
