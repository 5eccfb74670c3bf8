using Encore.Engine;

namespace Encore.Game;

/// <summary>The drag camera of story scenes.</summary>
public class CameraDrag : Component;
