using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// How a fan throws it.
public partial class RewardTapper
{
    private const float JumpHeight = 2, JumpSeconds = 0.5f, LandsBelow = 0.5f;

    private static readonly Vector2 Stretched = new(0.9f, 1.2f), Squashed = new(1.1f, 0.8f);

    /// <summary>Shows only while it lies on the floor.</summary>
    public required SceneObject shadow;
    public required SortingGroup group;

    /// <summary>Its place in its layer while it lies.</summary>
    public required int order;

    /// <summary>Jumps from where it stands.</summary>
    /// <param name="worldPos">It lands a little below that.</param>
    /// <param name="extraDuration">Seconds on top of its life.</param>
    /// <param name="despawn">Otherwise it stays until it is taken.</param>
    public void SpawnDrop(Vector3 worldPos, float extraDuration, bool despawn)
    {
        Appear(extraDuration + ExtraLife, ages: despawn);
        area.Enabled = true;
        StartRoutine(Jump(worldPos with { Y = worldPos.Y - LandsBelow }));
    }

    private IEnumerator<Wait> Jump(Vector3 to)
    {
        var from = Object.WorldPosition;
        Object.Scale = Vector2.Zero;
        Object.ScaleTo(Stretched, JumpSeconds / 2);
        ShowLanded(false);
        Play(DropSFX);
        for (var t = 0f; t <= JumpSeconds; t += Time.Delta)
        {
            var way = t / JumpSeconds;
            Object.WorldPosition = Vector3.Lerp(from, to, way) + Vector3.UnitY * JumpHeight * MathF.Sin(MathF.PI * way);
            yield return Wait.NextFrame;
        }
        Object.WorldPosition = to;
        ShowLanded(true);
        Object.ScaleTo(Squashed, 0.15f);
        yield return Wait.Seconds(0.15f);
        Object.ScaleTo(1, 0.12f, Easing.OutBack);
        if (!ZTGameManager.IdleMode) yield break;
        yield return Wait.Seconds(0.35f);
        TapsCompleted();
    }

    /// <summary>One in the air passes in front of those that lie.</summary>
    private void ShowLanded(bool landed)
    {
        shadow.Active = landed;
        group.SortingOrder = landed ? order : order + 1;
    }
}
