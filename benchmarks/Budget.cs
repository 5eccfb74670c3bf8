namespace Encore.Benchmarks;

/// <summary>A promise about the game's speed or its economy, and how to find out whether it is kept.</summary>
/// <param name="Measure">Null where this machine cannot tell, for want of a screen.</param>
/// <param name="AtLeast">The limit is the least that will do, not the most.</param>
internal sealed record Budget(string Name, string Unit, double Limit, Func<double?> Measure, bool AtLeast = false);
