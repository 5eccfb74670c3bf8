using Encore.Engine;

namespace Encore.Game;

public class CrossPromoItem : Component
{
    public static event Action? OnCloseCrossPromo;

    protected override void OnDisable() => OnCloseCrossPromo?.Invoke();
}
