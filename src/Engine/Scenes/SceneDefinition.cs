namespace Encore.Engine;

/// <summary>How a scene is made when it is loaded.</summary>
/// <param name="Name">Looked up without regard to letter case.</param>
/// <param name="Index">The number it can also be loaded by; the scene with number 0 starts the program.</param>
/// <param name="Declare">Answers the scene's root objects.</param>
/// <param name="Prepare">Optional work for a background thread before the scene appears, such as decoding pictures.</param>
public sealed record SceneDefinition(
    string Name, int Index, Func<IEnumerable<SceneObject>> Declare, Func<Task>? Prepare = null);
