using System.Text;

namespace Encore.Game;

public enum RequestResult
{
    Success,

    /// <summary>No whole answer came: no way to the server, or it took too long or sent too much.</summary>
    ConnectionError,

    /// <summary>The server answered with a status that is no success; the body is there all the same.</summary>
    ProtocolError,

    /// <summary>The body is not packed the way its server says.</summary>
    DataProcessingError,
}

/// <summary>What came of a request. Whoever asked decides what it means.</summary>
/// <param name="Result">How it went.</param>
/// <param name="Error">Why it failed, for the log; empty on success.</param>
/// <param name="StatusCode">The HTTP status; 0 without an answer.</param>
/// <param name="Bytes">The body.</param>
public sealed record FinishedRequest(RequestResult Result, string Error, int StatusCode, byte[] Bytes)
{
    public bool IsDone => true;

    public bool Succeeded => Result == RequestResult.Success;

    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    internal static FinishedRequest Failed(string error, RequestResult result = RequestResult.ConnectionError) => new(result, error, 0, []);
}
