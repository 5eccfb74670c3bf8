using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A request to play a sound.</summary>
/// <param name="Track">Name of the mixer's track.</param>
/// <param name="Clip">Without one nothing plays.</param>
/// <param name="Position">Where in the world it sounds.</param>
/// <param name="Volume">From 0 to 1.</param>
/// <param name="SpatialBlend">0 is equally loud everywhere, 1 fades with the distance.</param>
/// <param name="MinDistance">Up to here a positional sound is at full volume.</param>
/// <param name="MaxDistance">From here on it gets no softer.</param>
/// <param name="Priority">Carried along; a busy player never gives way.</param>
/// <param name="Loop">Plays until it is stopped.</param>
/// <param name="ClearClip">Frees the player when the sound ends. Otherwise it stays reserved for the clip.</param>
/// <param name="FinishedCallback">Runs when the sound has ended.</param>
public sealed record AudioItemConfig(
    string Track,
    AudioClip? Clip,
    Vector3 Position,
    float Volume = 1,
    float SpatialBlend = 0,
    float MinDistance = 1,
    float MaxDistance = 500,
    int Priority = 128,
    bool Loop = false,
    bool ClearClip = false,
    Action? FinishedCallback = null);
