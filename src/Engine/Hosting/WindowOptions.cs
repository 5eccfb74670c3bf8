using System.Globalization;

namespace Encore.Engine;

/// <summary>What the program can be told on its command line.</summary>
internal sealed record WindowOptions
{
    public const string Help = """
        --size 1280x720   open the window with this size
        --software        draw without the graphics card
        --developer       log everything, and open the way to the developers' tools
        """;

    public (int Width, int Height)? Size { get; init; }

    public bool Software { get; init; }

    public bool Developer { get; init; }

    /// <summary>Null if the arguments make no sense.</summary>
    public static WindowOptions? Read(ReadOnlySpan<string> arguments)
    {
        var options = new WindowOptions();
        while (!arguments.IsEmpty)
        {
            switch (arguments)
            {
                case ["--software", ..]:
                    options = options with { Software = true };
                    arguments = arguments[1..];
                    break;
                case ["--developer", ..]:
                    options = options with { Developer = true };
                    arguments = arguments[1..];
                    break;
                case ["--size", var size, ..] when ReadSize(size) is { } read:
                    options = options with { Size = read };
                    arguments = arguments[2..];
                    break;
                // A Mac adds a number of its own when a downloaded program is opened for the first time.
                case [var number, ..] when number.StartsWith("-psn_", StringComparison.Ordinal):
                    arguments = arguments[1..];
                    break;
                default:
                    return null;
            }
        }
        return options;
    }

    private static (int, int)? ReadSize(string text) =>
        text.Split('x') is [var width, var height]
        && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out var w)
        && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out var h)
        && w is > 0 and <= 16384 && h is > 0 and <= 16384
            ? (w, h)
            : null;
}
