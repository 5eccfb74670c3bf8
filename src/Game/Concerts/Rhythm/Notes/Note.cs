using Encore.Engine;

namespace Encore.Game;

/// <summary>A note on its way to the hit zone; one with a tail wants to be held until the tail arrives.</summary>
public partial class Note : Component
{
    private const float RestingAlpha = 0.5f, FadePause = 0.03f, FadeStep = 0.19999999f;

    public NoteFinger finger;

    /// <summary>0 for a tap; the tail of a held note lies twice as many units behind its head.</summary>
    public int holdFactor;

    /// <summary>Only a held note has them.</summary>
    public Renderer? holdSpriteRenderer, endNoteSpriteRenderer;

    /// <summary>Stays in the hit zone while the note is held.</summary>
    internal SceneObject? head;

    private Collider? hitCollider;
    private bool isHeld;
    private Color color, endNoteColor;

    public NoteFinger Finger => finger;
    public int HoldFactor => holdFactor;

    protected override void OnStart()
    {
        hitCollider = Get<Collider>();
        if (holdFactor == 0) return;
        color = holdSpriteRenderer!.Tint;
        endNoteColor = endNoteSpriteRenderer!.Tint;
        SetBodyAlpha(RestingAlpha);
    }

    public void Hit()
    {
        if (holdFactor == 0)
        {
            Object.Active = false;
            return;
        }
        hitCollider?.Enabled = false;
        isHeld = true;
        SetBodyAlpha(1);
    }

    public void Miss()
    {
        if (holdFactor == 0)
        {
            Object.Active = false;
            return;
        }
        hitCollider?.Enabled = false;
        isHeld = false;
        StartRoutine(Fade());
    }

    protected override void OnUpdate()
    {
        if (isHeld && head is not null) head.Position = new(Passed, 0, 0);
    }

    /// <summary>How much of the tail is behind the hit zone.</summary>
    private float Passed => Math.Clamp(-Object.WorldPosition.X, 0, 2 * holdFactor);

    private IEnumerator<Wait> Fade()
    {
        for (var lerp = 0f; lerp < 1; lerp += FadeStep)
        {
            SetBodyAlpha((1 - lerp) * RestingAlpha);
            endNoteSpriteRenderer!.Tint = endNoteColor.WithAlpha(1 - lerp);
            yield return Wait.RealSeconds(FadePause);
        }
        Object.Active = false;
    }

    private void SetBodyAlpha(float alpha) => holdSpriteRenderer!.Tint = color = color.WithAlpha(alpha);
}
