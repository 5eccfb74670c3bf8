using System.Net;
using System.Text;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A request as an <see cref="ILocalService"/> gets it.</summary>
public sealed class LocalRequest
{
    private const string Bearer = "Bearer ";

    internal LocalRequest(string method, string target, string? authorization, byte[] body)
    {
        var parts = target.Split('?', 2);
        Method = method;
        Path = parts[0];
        Query = Pairs(parts.Length > 1 ? parts[1] : "");
        BearerToken = authorization?.StartsWith(Bearer, StringComparison.Ordinal) == true ? authorization[Bearer.Length..] : "";
        Body = body;
    }

    public string Method { get; }

    /// <summary>What follows the server's address, such as "/game/redeem/a%20b": still escaped, so that no "/" inside a segment counts.</summary>
    public string Path { get; }

    public IReadOnlyDictionary<string, string> Query { get; }

    /// <summary>The fields of a form that was posted.</summary>
    public IReadOnlyDictionary<string, string> Form => field ??= Pairs(Text);

    public string BearerToken { get; }
    public byte[] Body { get; }
    public string Text => Encoding.UTF8.GetString(Body);

    /// <summary>A value of the query or the form; "" if neither has it.</summary>
    public string this[string name] => Query.GetValueOrDefault(name) ?? Form.GetValueOrDefault(name, "");

    private static Dictionary<string, string> Pairs(string text)
    {
        var pairs = new Dictionary<string, string>();
        foreach (var pair in text.Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = pair.Split('=', 2);
            pairs[WebUtility.UrlDecode(parts[0])] = parts.Length > 1 ? WebUtility.UrlDecode(parts[1]) : "";
        }
        return pairs;
    }
}

/// <summary>What an <see cref="ILocalService"/> answers.</summary>
public sealed record LocalReply(byte[] Body, string ContentType, int Status = 200)
{
    public static LocalReply NotFound => Text("", 404);

    public static LocalReply Text(string text, int status = 200) => new(Encoding.UTF8.GetBytes(text), "text/plain; charset=utf-8", status);

    public static LocalReply Json<T>(T value, int status = 200) => new(Encoding.UTF8.GetBytes(GeneralJson.Write(value)), "application/json", status);
}
