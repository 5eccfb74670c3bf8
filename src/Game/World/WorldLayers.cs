using Encore.Engine;

namespace Encore.Game;

/// <summary>The layers of the academy's world: what the pointer and the rooms look for, and what is drawn over what.</summary>
public static class WorldLayers
{
    public const string Floor = "Floor", Walls = "Walls", Furniture = "Furniture", Characters = "Characters", Trash = "Trash", UI = "UI";

    /// <summary>What the player takes for a piece of furniture; <see cref="Furniture"/> is only the floor under it.</summary>
    public const string Bodies = "Bodies";

    internal static void Declare()
    {
        var next = 1;
        foreach (var name in (ReadOnlySpan<string>)[Floor, Walls, Furniture, Characters, Trash, UI, Bodies]) Layers.Name(next++, name);
        SortingLayers.Define(
            SortingLayers.Default, "Walls", "Carpets", "Furniture", "Mid", "Fore", "WorldVFX", SortingLayers.WorldUI, SortingLayers.UI, "OverUI");
    }
}
