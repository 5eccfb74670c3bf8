namespace Encore.Game;

/// <summary>Named streams of random numbers that survive restarts and can be wound back.</summary>
public static partial class ZevraRandom
{
    private static readonly Dictionary<string, Block> blocks = [];

    public static Block? GetBlock(string key) => blocks.GetValueOrDefault(key);

    /// <summary>Replaces a stream that was entered under the same key before.</summary>
    public static void SetBlock(Block block) => blocks[block.Key] = block;
}
