using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An activity whose character is put together from many named pictures.</summary>
public partial class NActorActivityController : NActivityController
{
    /// <summary>How the actor comes and goes.</summary>
    public Animator? transitionAnimator;

    /// <summary>Body and face.</summary>
    public Animator? characterAnimator;

    /// <summary>The colour of the actor's name plate.</summary>
    public Color characterNarrativeColor = Color.Hex("#FF7F4E");

    /// <summary>Who the actor is; the visual configurations go by him.</summary>
    public ZevraCharacter? character;

    /// <summary>The scale that the actor came with.</summary>
    public Vector2 OriginalScale { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        OriginalScale = Object.Scale;
        transitionAnimator ??= Get<Animator>();
        characterAnimator?.KeepsState = true;
    }

    public virtual void TriggerAnimation(string triggerName) => characterAnimator?.SetTrigger(triggerName);

    /// <summary>Plays the actor's way in or out. One without such movements is simply there or not.</summary>
    public void DoFadeAnimation(string stateName, string eventName)
    {
        var animator = characterAnimator?.Has(stateName) ?? false ? characterAnimator : transitionAnimator;
        if (animator is not null) animator.Play(stateName);
        else Object.Active = stateName == ZevraActorSay.ActorEnter;
    }
}
