using Encore.Engine;

namespace Encore.Game;

/// <summary>The layers of the academy's world: what the pointer and the rooms look for, and what is drawn over what.</summary>
public static class WorldLayers
{
    public const string Floor = "Floor", Walls = "Walls", Furniture = "Furniture", Characters = "Characters", Trash = "Trash", UI = "UI";

    internal static void Declare()
    {
        var next = 1;
        foreach (var name in (ReadOnlySpan<string>)[Floor, Walls, Furniture, Characters, Trash, UI]) Layers.Name(next++, name);
        SortingLayers.Define(
            SortingLayers.Default, "Walls", "Carpets", "Furniture", "Mid", "Fore", "WorldVFX", SortingLayers.WorldUI, SortingLayers.UI, "OverUI");
    }
}
