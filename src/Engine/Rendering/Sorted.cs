namespace Encore.Engine;

/// <summary>What has a place of its own between back and front: by layer, then by order, then by where it stands in the tree.</summary>
public abstract class Sorted : Component
{
    private string? sortingLayer;
    private int sortingOrder;

    /// <summary>Null: the layer of the canvas or sorting group around it, else the usual one of its kind.</summary>
    public string? SortingLayer
    {
        get => sortingLayer;
        set => DrawList.Change(ref sortingLayer, value);
    }

    /// <summary>Higher is nearer to the viewer.</summary>
    public int SortingOrder
    {
        get => sortingOrder;
        set => DrawList.Change(ref sortingOrder, value);
    }
}
