namespace Encore.Engine;

/// <summary>
/// Everything below the object sorts as one thing among its neighbours, and only among itself inside. A group that names a layer
/// leaves the order of the canvas around it.
/// </summary>
public sealed class SortingGroup : Sorted;
