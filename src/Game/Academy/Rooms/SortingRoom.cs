using Encore.Engine;

namespace Encore.Game;

/// <summary>Puts a room's walls behind and before what stands in it.</summary>
public class SortingRoom : Component;
