using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>
/// Takes the drops that a quick pointer passes between two frames. Those hear nothing of it by themselves, and a sweep would miss
/// every other one.
/// </summary>
public sealed class DropSweeper : Component
{
    private readonly ColliderHit[] crossed = new ColliderHit[32];
    private Vector2 last;

    protected override void OnEnable() => last = Input.PointerPosition;

    protected override void OnUpdate()
    {
        var touches = Input.Touches;
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Phase == TouchPhase.Moved) Sweep(touches[i].Position - touches[i].Delta, touches[i].Position);
        // The pointer is also the first finger, which leaps when it is put down elsewhere.
        if (touches.Count == 0 && last != Input.PointerPosition) Sweep(last, Input.PointerPosition);
        last = Input.PointerPosition;
    }

    private void Sweep(Vector2 fromPixel, Vector2 toPixel)
    {
        if (Camera.Main is not { } view || PointerEvents.Current is null || CommercialScreen.IsOnAir) return;
        var (from, to) = (view.ScreenToWorld(fromPixel).AsVector2(), view.ScreenToWorld(toPixel).AsVector2());
        var count = Colliders.CastAll(from, Vector2.Normalize(to - from), Vector2.Distance(from, to), 0, crossed, Layers.Mask(WorldLayers.UI));
        foreach (var hit in crossed.AsSpan(0, count))
            if (!hit.Collider.Contains(from) && !hit.Collider.Contains(to)) hit.Collider.Object.GetInParents<RewardTapper>()?.Tap();
    }
}
