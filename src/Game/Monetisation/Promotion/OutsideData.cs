using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Reads what servers send, where whatever is wrong means that there is nothing to show.</summary>
internal static class OutsideData
{
    private const int LongestSide = 4096;

    /// <summary>Room for a hundred titles. Lists are kept among the preferences, which are written as a whole with each save.</summary>
    private const int LongestReply = 128 * 1024;

    public static T? Read<T>(string text) where T : class
    {
        if (text.Length > LongestReply)
        {
            Log.Warning($"A reply is too long for a {typeof(T).Name}.");
            return null;
        }
        try
        {
            return GeneralJson.Read<T>(text);
        }
        catch (JsonException error)
        {
            Log.Warning($"A reply is no {typeof(T).Name}: {error.Message}");
            return null;
        }
    }

    /// <summary>Decodes a picture, which may take half a second: a worker's task.</summary>
    public static Pixels? Picture(byte[]? bytes) => bytes is { Length: > 0 } ? Pixels.Decode(bytes, LongestSide) : null;
}
