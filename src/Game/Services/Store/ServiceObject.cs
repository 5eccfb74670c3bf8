namespace Encore.Game;

/// <summary>Something a store does for a price. Services do nothing yet but cost.</summary>
public class ServiceObject : GenericObject;
