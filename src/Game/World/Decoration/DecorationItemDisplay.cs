using Encore.Engine;

namespace Encore.Game;

/// <summary>The icon of one piece, floor or wallpaper, wherever it is shown in a menu.</summary>
public class DecorationItemDisplay : Component
{
    public void LoadItemIcon(DecorationItemData? item, bool visibleInsideMask = false, bool ignoreMask = false) =>
        throw new NotImplementedException();

    public void ChangeColor(Color color) => throw new NotImplementedException();

    public void SetScale(float x, float y) => throw new NotImplementedException();
}
