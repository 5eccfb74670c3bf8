namespace Encore.Engine;

/// <summary>Everything below the object sorts as one thing among its neighbours, and only among itself inside.</summary>
public sealed class SortingGroup : Component
{
    public string? SortingLayer { get; set; }
    public int SortingOrder { get; set; }
}
