using Encore.Engine;

namespace Encore.Game;

/// <summary>A piece of trash, to be tapped away.</summary>
public class RoomTrash : Component;
