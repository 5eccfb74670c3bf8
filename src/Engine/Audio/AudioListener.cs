namespace Encore.Engine;

/// <summary>The ear of the scene: positional sounds are heard from here.</summary>
public sealed class AudioListener : Component;
