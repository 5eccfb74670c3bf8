using System.Collections.Concurrent;
using System.Net;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Stands in for one web server. It is made on the main thread, where it reads the tables and takes the <see cref="Storage"/> that it
/// needs; it answers on a worker, one request at a time, and touches neither scene nor <see cref="Assets"/> there.
/// </summary>
public interface ILocalService
{
    LocalReply Answer(LocalRequest request);
}

/// <summary>Answers inside the game for every web server whose address is empty, with the paths and formats of the real one.</summary>
public sealed class LocalServer : HttpMessageHandler
{
    /// <summary>A name that never resolves, should a request for it ever reach the network.</summary>
    private const string Host = "local.invalid";

    private static readonly Dictionary<string, Func<ILocalService>> Declared = [];
    private static LocalServer? instance;

    private readonly ConcurrentDictionary<string, ILocalService> services = new();

    internal static LocalServer Instance => instance ??= new LocalServer();

    /// <summary>Says who stands in for a server: <c>LocalServer.Declare("rewards", () => new RewardServer())</c>.</summary>
    public static void Declare(string server, Func<ILocalService> make) => Declared.Add(server, make);

    /// <summary>What a server's paths are appended to: the address of the settings, or while that is empty, its stand-in's.</summary>
    public static string AddressOf(string server, string setting)
    {
        if (setting.Trim() is { Length: > 0 } address) return address.TrimEnd('/');
        Instance.services.GetOrAdd(server, static name => Declared[name]());
        return StandInAddress(server);
    }

    /// <summary>For stand-ins whose answers hold addresses of their own.</summary>
    internal static string StandInAddress(string server) => $"http://{Host}/{server}";

    internal static bool Serves(Uri address) => address.Host == Host;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var body = request.Content is null ? [] : await request.Content.ReadAsByteArrayAsync(cancellationToken);
        var reply = Answer(request.Method.Method, request.RequestUri!.PathAndQuery, request.Headers.Authorization?.ToString(), body);
        return new HttpResponseMessage((HttpStatusCode)reply.Status)
        {
            Content = new ByteArrayContent(reply.Body) { Headers = { { "Content-Type", reply.ContentType } } },
        };
    }

    /// <param name="method">"GET", "POST" or "PATCH".</param>
    /// <param name="target">Path and query; the path begins with the server's name.</param>
    /// <param name="authorization">The header of that name.</param>
    /// <param name="body">What was sent.</param>
    internal LocalReply Answer(string method, string target, string? authorization, byte[] body)
    {
        var end = target.IndexOfAny(['/', '?'], 1) is >= 0 and var index ? index : target.Length;
        if (!services.TryGetValue(target[1..end], out var service)) return LocalReply.NotFound;
        try
        {
            lock (service) return service.Answer(new LocalRequest(method, target[end..], authorization, body));
        }
        catch (IOException error)
        {
            Log.Warning($"The stand-in for \"{target[1..end]}\" cannot use its files: {error.Message}");
            return LocalReply.Text("", 500);
        }
    }
}
