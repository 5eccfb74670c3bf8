namespace Encore.Engine;

/// <summary>Everything below the object sorts as one thing among its neighbours, and only among itself inside.</summary>
public sealed class SortingGroup : Component
{
    private string? sortingLayer;
    private int sortingOrder;

    /// <summary>Null: the layer around it. Below a canvas, a group that names a layer leaves the canvas's order.</summary>
    public string? SortingLayer
    {
        get => sortingLayer;
        set => DrawList.Change(ref sortingLayer, value);
    }

    public int SortingOrder
    {
        get => sortingOrder;
        set => DrawList.Change(ref sortingOrder, value);
    }
}
