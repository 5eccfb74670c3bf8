using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Somebody who walks through the hall in one of the fans' outfits.</summary>
public class FanBaseController : Component
{
    protected const string Walking = "Fan_Walk", Standing = "Fan_idle";

    /// <summary>Seconds between the last step and whatever comes next.</summary>
    private const float Breather = 0.5f;

    /// <summary>World units a second.</summary>
    public float Speed = 0.5f;
    public required DressCharacter dressCharacter;
    public required IReadOnlyList<DressVisualData> visualDatas;

    /// <summary>The share of the way, over the share of its time.</summary>
    public AnimationCurve curveMovement = AnimationCurve.Between(0, 1, 1, Easing.Linear);

    private Routine? movingCorutine;
    private DressVisualData? outfit;
    private Vector3? destination;

    protected Animator anim => field ??= dressCharacter.Get<Animator>()!;

    protected virtual float Pace => Speed;

    protected override void OnCreate() => ResetDefaultVisual();

    /// <summary>Where it stands or is on the way to.</summary>
    private Vector3 Goal => destination ?? Object.WorldPosition;

    /// <summary>Puts one of its outfits on that nobody wears near the place to which it goes.</summary>
    public void ResetDefaultVisual() =>
        SetVisualData(CrowdLooks.Pick(visualDatas, Goal, Scenes.FindAll<FanBaseController>().Select(static fan => (fan.outfit, fan.Goal))));

    public void SetVisualData(DressVisualData visual) => dressCharacter.LoadVisualData(outfit = visual);

    public void MoveTo(Vector3 target, Action? onComplate) => Walk(target, null, onComplate);

    public void StopMove() => movingCorutine?.Stop();

    public void PlayAnimation(string name)
    {
        ResetPose();
        anim.Play(name);
    }

    /// <summary>Stands at once, facing the player.</summary>
    public void ResetPose()
    {
        TurnAway(false);
        anim.Play(Standing);
        anim.Step(0);
    }

    protected void TurnAway(bool away) => dressCharacter.Get<CharacterFigure>()!.View = away ? FigureView.B : FigureView.F;

    /// <param name="target">Where to.</param>
    /// <param name="arrived">Runs with the last step.</param>
    /// <param name="rested">Runs a moment later.</param>
    protected void Walk(Vector3 target, Action? arrived, Action? rested)
    {
        StopMove();
        destination = target;
        movingCorutine = StartRoutine(Steps(target, arrived, rested));
    }

    private IEnumerator<Wait> Steps(Vector3 target, Action? arrived, Action? rested)
    {
        var start = Object.WorldPosition;
        var way = target - start;
        // Fronts are drawn looking left, backs looking right.
        var isAway = way.Y > Math.Abs(way.X) / 2;
        TurnAway(isAway);
        dressCharacter.Object.Scale = new(way.X > 0 != isAway ? -1 : 1, 1);
        var duration = way.AsVector2().Length() / Pace;
        for (var t = 0f; t < duration; t += Time.Delta)
        {
            Object.WorldPosition = start + way * Math.Clamp(curveMovement.At(t / duration), 0, 1);
            yield return Wait.NextFrame;
        }
        Object.WorldPosition = target;
        TurnAway(false);
        arrived?.Invoke();
        yield return Wait.Seconds(Breather);
        movingCorutine = null;
        rested?.Invoke();
    }
}
