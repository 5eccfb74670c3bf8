using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A dressed fan who walks from point to point.</summary>
public class BaseMovableCharacter : Component
{
    public enum FanState { Exited = 0, Happy = 1, Normal = 2, Angry = 3, Taired = 4, Walk = 5 }

    private const string WalkClip = "Fan_Walk", DefaultPose = "CharacterDefaultPos";

    /// <summary>Seconds between the last step and the end of a walk.</summary>
    private const float Rest = 0.5f;

    public float Speed = 0.5f, extraSpeed;
    public required DressCharacter dressCharacter;
    public AnimationCurve curveMovement = AnimationCurve.Between(0, 1, 1, Easing.Linear);
    public string overrideWalkAnim = "";
    public Animator? anim;
    public List<string> happyAnimations = ["Fan_Vibing", "Fan_Exited", "Fan_Cheering"];
    public FanState myState;

    private Routine? movingCorutine;

    public event Action? onEndMove;

    public void MoveTo(Vector3 position, Action? callback, bool useAnim)
    {
        StopMove();
        movingCorutine = StartRoutine(Walk(position, callback, useAnim));
    }

    public void MoveExit(Vector3 position, Action onEndExit) => MoveTo(position, () =>
    {
        onEndExit();
        Object.Active = false;
    }, useAnim: true);

    public void StopMove() => movingCorutine?.Stop();

    public void ChangeState(FanState state)
    {
        if (myState == state) return;
        myState = state;
        Play(state switch
        {
            FanState.Exited => "Fan_Exited",
            FanState.Happy => Chance.Pick(happyAnimations),
            FanState.Normal => "Fan_idle",
            FanState.Angry => "Fan_Angry",
            FanState.Taired => "Fan_Tired",
            _ => overrideWalkAnim.Length > 0 ? overrideWalkAnim : WalkClip,
        });
    }

    public void ResetPose()
    {
        if (anim is not { IsActiveAndEnabled: true } || !anim.Has(DefaultPose)) return;
        anim.Play(DefaultPose);
        anim.Step(0);
    }

    /// <summary>Without an outfit nobody is seen.</summary>
    public void SetVisualData(DressVisualData? outfit)
    {
        dressCharacter.Object.Active = outfit is not null;
        if (outfit is not null) dressCharacter.LoadVisualData(outfit);
    }

    public void SetSpeed(float speed) => extraSpeed = speed;

    protected override void OnCreate()
    {
        anim ??= dressCharacter.Get<Animator>();
        anim?.KeepsState = true;
    }

    private void Play(string clip)
    {
        if (anim is { Object.ActiveInHierarchy: true }) anim.Play(clip);
    }

    private IEnumerator<Wait> Walk(Vector3 target, Action? callback, bool useAnim)
    {
        myState = FanState.Walk;
        if (useAnim)
        {
            ResetPose();
            Play(WalkClip);
        }
        var start = Object.WorldPosition;
        dressCharacter.Object.Scale = new Vector2(start.X < target.X ? -1 : 1, 1);

        var duration = Vector2.Distance(start.AsVector2(), target.AsVector2()) / Math.Max(Speed + extraSpeed, 0.01f);
        for (var time = 0f; time < duration; time += Time.Delta)
        {
            StandAt(Vector3.Lerp(start, target, Math.Clamp(curveMovement.At(time / duration), 0, 1)));
            yield return Wait.NextFrame;
        }
        StandAt(target);
        if (useAnim) ChangeState(FanState.Normal);
        onEndMove?.Invoke();
        yield return Wait.Seconds(Rest);
        callback?.Invoke();
    }

    /// <summary>What stands lower on the grounds draws on top.</summary>
    internal void StandAt(Vector3 place)
    {
        Object.WorldPosition = place;
        Get<SortingGroup>()?.SortingOrder = (int)(-place.Y * 10);
    }
}
