using Encore.Engine;

namespace Encore.Game;

/// <summary>One cell of the decoration menu.</summary>
public class DecorationItem : Component
{
    /// <summary>True while a wallpaper is dragged out of the menu.</summary>
    public static event Action<bool>? OnWallpaperDragging;

    /// <summary>A piece or a material was put out.</summary>
    public event Action<DecorationItemData>? onSpawnItem;

    public DecorationItemDisplay? itemDisplay;
    public DecorationItemData? data;

    public PlaceableDecorationItemController? PlaceableController { get; private set; }

    /// <summary>Drops what is being dragged, without using it.</summary>
    public void Cancel() => throw new NotImplementedException();

    internal static void RaiseWallpaperDragging(bool on) => OnWallpaperDragging?.Invoke(on);

    internal void RaiseSpawnItem(DecorationItemData item) => onSpawnItem?.Invoke(item);
}
