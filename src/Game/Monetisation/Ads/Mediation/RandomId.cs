using Encore.Engine;

namespace Encore.Game;

/// <summary>A name for one run or one request that says nothing about the player: groups of 4, 4, 12 and 8 digits.</summary>
internal static class RandomId
{
    public static string Draw() => $"{Block()}-{Block()}-{Block()}{Block()}{Block()}-{Block()}{Block()}";

    // Not from Chance: what the game draws next must not depend on it.
    private static int Block() => Random.Shared.Next(1000, 10000);
}
