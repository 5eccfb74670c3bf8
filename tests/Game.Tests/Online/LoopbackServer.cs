using System.Collections.Concurrent;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Encore.Game.Tests;

/// <summary>
/// A real web server on this machine for the length of a test. It answers as the game's own stand-ins do, or as <see cref="Plays"/> says.
/// </summary>
public sealed class LoopbackServer : IDisposable
{
    /// <summary>An address at which nobody listens.</summary>
    public const string Dead = "http://127.0.0.1:1";

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly LocalServer standIns = LocalServer.Instance;
    private readonly ConcurrentBag<TcpClient> clients = [];

    public LoopbackServer()
    {
        listener.Start();
        Task.Run(Listen);
    }

    public sealed record Request(string Method, string Target, IReadOnlyDictionary<string, string> Headers, byte[] Body)
    {
        public string Text => Encoding.UTF8.GetString(Body);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>All that was asked so far.</summary>
    public ConcurrentQueue<Request> Requests { get; } = new();

    /// <summary>Plays another server: the bytes to send, mostly a <see cref="Reply(string, int, string)"/>, or <see cref="Silence"/>. Null: the stand-ins answer.</summary>
    public Func<Request, byte[]?>? Plays { get; set; }

    /// <summary>Keeps the line open and says nothing. Switch the host's <c>WaitsForWork</c> off for it.</summary>
    public static byte[] Silence { get; } = new byte[1];

    /// <summary>The setting that leads to a declared stand-in over a real socket.</summary>
    public string AddressOf(string server) => Address + new Uri(LocalServer.AddressOf(server, "")).AbsolutePath;

    public static byte[] Reply(string body, int status = 200, string header = "X-Test: 1") => Reply(Encoding.UTF8.GetBytes(body), status, header);

    public static byte[] Reply(byte[] body, int status = 200, string header = "X-Test: 1") =>
        [.. Encoding.ASCII.GetBytes($"HTTP/1.1 {status} X\r\n{header}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"), .. body];

    public void Dispose()
    {
        listener.Dispose();
        foreach (var client in clients) client.Dispose();
    }

    private async Task Listen()
    {
        try
        {
            while (true)
            {
                var client = await listener.AcceptTcpClientAsync();
                clients.Add(client);
                _ = Serve(client);
            }
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    private async Task Serve(TcpClient client)
    {
        try
        {
            var request = await Read(client.GetStream());
            Requests.Enqueue(request);
            var reply = Plays?.Invoke(request) ?? StandIn(request);
            if (reply == Silence) return;
            await client.GetStream().WriteAsync(reply);
        }
        catch (IOException)
        {
            // The game has hung up.
        }
        client.Dispose();
    }

    /// <summary>What the game's own stand-in does and answers.</summary>
    public byte[] StandIn(Request request)
    {
        var reply = standIns.Answer(request.Method, request.Target, request.Headers.GetValueOrDefault("Authorization"), request.Body);
        return Reply(reply.Body, reply.Status, "Content-Type: " + reply.ContentType);
    }

    private static async Task<Request> Read(Stream stream)
    {
        // In this encoding a character is a byte, so the body comes out as it went in.
        var reader = new StreamReader(stream, Encoding.Latin1, detectEncodingFromByteOrderMarks: false);
        var first = (await reader.ReadLineAsync() ?? throw new EndOfStreamException()).Split(' ');
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        while ((await reader.ReadLineAsync())?.Split(": ", 2) is [var name, var value]) headers[name] = value;
        var body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"), CultureInfo.InvariantCulture)];
        if (body.Length > 0) await reader.ReadBlockAsync(body);
        return new Request(first[0], first[1], headers, Encoding.Latin1.GetBytes(body));
    }
}
