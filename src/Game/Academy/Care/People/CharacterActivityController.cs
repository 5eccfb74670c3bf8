using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A live character of the academy: its facing, its movement and what it wears.</summary>
public partial class CharacterActivityController : NActivityController
{
    /// <summary>The body as seen from the front and from behind. Both are drawn looking left; mirrored they look right.</summary>
    public SceneObject? frontSet, backSet;
    public Animator? anim;
    public DressCharacter? characterDress;
    public RiroOrientation currentOrientation;
    public RiroInteractionController? riroInteraction;

    private Vector2 originalScale;

    /// <summary>Off once the player has turned the character by hand, until it is carried somewhere else.</summary>
    public bool ShouldAuotInteract { get; private set; } = true;

    protected bool IsSeenFromBehind => currentOrientation is RiroOrientation.BackLeft or RiroOrientation.BackRight;

    protected override void OnCreate()
    {
        Find();
        base.OnCreate();
    }

    /// <summary>Somebody new stands here, and looks left or right.</summary>
    public virtual void Init()
    {
        Find();
        SetOrientation(Chance.Range(0, 2) == 1 ? RiroOrientation.FrontRight : RiroOrientation.FrontLeft);
    }

    public void SetOrientation(RiroOrientation orientation)
    {
        if (frontSet is null || backSet is null)
        {
            Log.Error($"The {(frontSet is null ? "Front Set" : "Back Set")} of {Data?.dataName} is not assigned. Assign it to avoid future bugs.");
            return;
        }
        currentOrientation = orientation;
        var isMirrored = orientation is RiroOrientation.BackLeft or RiroOrientation.FrontRight;
        // Whoever is tapped may still sway, and would turn back at the end.
        characterDress?.Object.StopTween(TweenKind.Scale);
        characterDress?.Object.Scale = isMirrored ? originalScale * new Vector2(-1, 1) : originalScale;
        frontSet.Active = !IsSeenFromBehind;
        backSet.Active = IsSeenFromBehind;
    }

    public void CycleCharacterOrientation()
    {
        ShouldAuotInteract = false;
        SetOrientation(currentOrientation == RiroOrientation.FrontRight ? RiroOrientation.FrontLeft : currentOrientation + 10);
    }

    public void FaceToRiro(Vector3 other) => SetOrientation(Facing.Towards(Object.WorldPosition, other));

    public void ResetAutoInteract() => ShouldAuotInteract = true;

    public void SetAnimation(string name) => anim?.Play(name);

    private void Find()
    {
        riroInteraction ??= Object.GetInChildren<RiroInteractionController>(includeInactive: true);
        if (characterDress is not null || Object.GetInChildren<DressCharacter>(includeInactive: true) is not { } body) return;
        characterDress = body;
        anim ??= body.Get<Animator>();
        frontSet ??= body.Object.Find("Front");
        backSet ??= body.Object.Find("Back");
        originalScale = body.Object.Scale;
    }
}
