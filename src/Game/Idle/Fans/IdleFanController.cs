using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A fan of the stage's pool: walks to a place, shows how it feels there, and walks off again.</summary>
public class IdleFanController : FanBaseController
{
    /// <summary>Nobody should wait long in the lesson.</summary>
    private const float LessonSpeed = 0.75f;

    public string[] happyAnimations = ["Fan_Vibing", "Fan_Exited", "Fan_Cheering"];

    private float extraSpeed;

    public enum FanState
    {
        /// <summary>Excited.</summary>
        Exited = 0,
        Happy = 1,
        Normal = 2,
        Angry = 3,
        Taired = 4,
        Walk = 5,
    }

    public FanState myState { get; private set; }

    /// <summary>The place to which it was sent last.</summary>
    public FanSlotController? myslot { get; private set; }

    protected override float Pace => Speed + extraSpeed + (ZTTutorialController.Finished ? 0 : LessonSpeed);

    public void SetSpeed(float amount) => extraSpeed = amount;

    /// <summary>Walks to a place and tells it when it is there.</summary>
    /// <param name="slot">The place.</param>
    /// <param name="callbackEnd">Runs with the last step of this walk, and of no later one.</param>
    public void SetSlot(FanSlotController slot, Action? callbackEnd)
    {
        myslot = slot;
        Go(slot.Object.WorldPosition with { Z = Object.WorldPosition.Z }, useAnim: true, callbackEnd, slot.OnFanArrived);
    }

    public void MoveTo(Vector3 position, Action? callbackEnd, bool useAnim) => Go(position, useAnim, null, callbackEnd);

    /// <summary>Walks off and is free for the next who needs a fan.</summary>
    public void ExitConcert(Vector3 endPos, Action? onEndExit) => Go(endPos, useAnim: true, null, () =>
    {
        onEndExit?.Invoke();
        Object.Active = false;
    });

    public void ChangeState(FanState state)
    {
        if (state == myState) return;
        myState = state;
        if (state == FanState.Walk) return;
        TurnAway(false);
        anim.Play(state switch
        {
            FanState.Exited => "Fan_Exited",
            FanState.Happy => Chance.Pick(happyAnimations),
            FanState.Angry => "Fan_Angry",
            FanState.Taired => "Fan_Tired",
            _ => Standing,
        });
    }

    private void Go(Vector3 target, bool useAnim, Action? arrived, Action? rested)
    {
        myState = FanState.Walk;
        if (useAnim) PlayAnimation(Walking);
        Walk(target, () =>
        {
            if (useAnim) ChangeState(FanState.Normal);
            arrived?.Invoke();
        }, rested);
    }
}
