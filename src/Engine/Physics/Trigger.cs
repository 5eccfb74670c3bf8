namespace Encore.Engine;

/// <summary>
/// Tells when other colliders enter or leave the first collider of its object. It looks at every fixed step, so it rests
/// while time stands still.
/// </summary>
public sealed class Trigger : Component
{
    private const int Most = 64;

    private readonly Collider[] touching = new Collider[Most];
    private List<Collider> inside = [], before = [];

    /// <summary>Which layers count; see <see cref="Layers.Mask"/>.</summary>
    public int Mask { get; set; } = Colliders.AllLayers;

    public event Action<Collider>? Entered;

    /// <summary>Also for colliders that were switched off inside, but not for removed ones.</summary>
    public event Action<Collider>? Exited;

    protected internal override void OnDisable() => inside.Clear();

    protected internal override void OnFixedUpdate()
    {
        var count = Get<Collider>() is { IsActiveAndEnabled: true } area ? Colliders.AllTouching(area, touching, Mask) : 0;
        (inside, before) = (before, inside);
        inside.Clear();
        for (var i = 0; i < count; i++) inside.Add(touching[i]);

        // Handlers may switch colliders, or this trigger, off: what they change shows at the next step.
        foreach (var collider in before)
            if (!collider.IsRemoved && Array.IndexOf(touching, collider, 0, count) < 0) Exited?.Invoke(collider);
        for (var i = 0; i < count; i++)
            if (!before.Contains(touching[i])) Entered?.Invoke(touching[i]);
        before.Clear();
        Array.Clear(touching);
    }
}
