using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>For what walks about the hall: the lower on the screen, the further in front.</summary>
public class SpriteOrder : Component
{
    /// <summary>The layer of everything that stands on the floor.</summary>
    public const string Layer = "Mid";

    public SpriteRenderer? sprite;
    public SortingGroup? sortingGroup;
    public float offset;

    /// <summary>The order of something that stands at that height.</summary>
    public static int At(float y) => (int)MathF.Round(y * -100, MidpointRounding.ToEven);

    protected override void OnCreate() => Init();

    protected override void OnLateUpdate() => UpdateSorting();

    public void Init()
    {
        sprite ??= Get<SpriteRenderer>();
        sortingGroup ??= Get<SortingGroup>();
        UpdateSorting();
    }

    public void UpdateSorting()
    {
        var order = At(Object.WorldPosition.Y + offset);
        if (sprite is not null) sprite.SortingOrder = order;
        else sortingGroup?.SortingOrder = order;
    }
}
