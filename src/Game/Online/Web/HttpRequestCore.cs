using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The game's one HTTP client. Every request ends in exactly one call of its callback, on the main thread and in a later frame,
/// also after a change of scene. Addresses come from <see cref="LocalServer.AddressOf"/>.
/// </summary>
public sealed class HttpRequestCore : LastingSingleton<HttpRequestCore>
{
    /// <summary>Seconds for the whole request.</summary>
    public const float Timeout = 15;
    public const int LargestBody = 8 * 1024 * 1024;

    public void HTTPGET(string url, Action<FinishedRequest>? callback) => HTTPGET(url, null, callback);

    public void HTTPGET(string url, Dictionary<string, string>? parameters, Action<FinishedRequest>? callback) =>
        Send(HttpMethod.Get, url + ProcessParameters(parameters), null, callback);

    public void HTTPPOST(string url, WebForm form, Action<FinishedRequest>? callback) => Send(HttpMethod.Post, url, form.ToContent(), callback);

    public void HTTPPOST(string url, List<MultipartSection> sections, Action<FinishedRequest>? callback) =>
        Send(HttpMethod.Post, url, MultipartSection.ToContent(sections), callback);

    public void HTTPPATCH(string url, WebForm form, Action<FinishedRequest>? callback) => Send(HttpMethod.Patch, url, form.ToContent(), callback);

    public void HTTPPATCH(string url, List<MultipartSection> sections, Action<FinishedRequest>? callback) =>
        Send(HttpMethod.Patch, url, MultipartSection.ToContent(sections), callback);

    /// <summary>A bearer token travels only where <see cref="IsPrivate"/> holds, and follows no redirect.</summary>
    public void PostJson(string url, string json, string? bearerToken, Action<FinishedRequest>? callback) =>
        Send(HttpMethod.Post, url, new StringContent(json, Encoding.UTF8, "application/json"), callback, bearerToken);

    /// <summary>"?a=1&amp;b=x%20y", or nothing. No value can add a pair or change the path.</summary>
    public static string ProcessParameters(Dictionary<string, string>? parameters) => parameters is not { Count: > 0 } ? ""
        : "?" + string.Join('&', parameters.Select(static pair => Uri.EscapeDataString(pair.Key) + "=" + Uri.EscapeDataString(pair.Value)));

    public static bool IsWebAddress(string? url) => Parse(url) is not null;

    /// <summary>Nobody on the way can read or change what travels there: https, this machine or the game itself.</summary>
    public static bool IsPrivate(string? url) => Parse(url) is { } address && (address.Scheme == "https" || address.IsLoopback || LocalServer.Serves(address));

    private static Uri? Parse(string? url) => Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? address : null;

    private void Send(HttpMethod method, string url, HttpContent? body, Action<FinishedRequest>? callback, string? token = null)
    {
        if (callback is null) return;
        if (Parse(url) is not { } address) Refuse($"\"{url.Split('?')[0]}\" is no http or https address.", callback);
        else if (token is not null && !IsPrivate(url)) Refuse($"A token is not sent to {address.Host} without https.", callback);
        else
        {
            var request = new HttpRequestMessage(method, address) { Content = body };
            if (token is not null) request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
            var local = LocalServer.Serves(address) ? LocalServer.Instance : null;
            Work.Run(this, ending => Exchange(request, local, ending), work => callback(work.Error is { } error ? Failure(error) : work.Result), Timeout);
        }
    }

    private void Refuse(string reason, Action<FinishedRequest> callback)
    {
        Log.Error(reason);
        Work.Run(this, () => FinishedRequest.Failed(reason), work => callback(work.Result));
    }

    private static FinishedRequest Failure(Exception error) =>
        FinishedRequest.Failed(error.Message, error is InvalidDataException ? RequestResult.DataProcessingError : RequestResult.ConnectionError);

    /// <summary>Requests are rare, so each has a connection of its own and leaves nothing open.</summary>
    private static async Task<FinishedRequest> Exchange(HttpRequestMessage request, LocalServer? local, CancellationToken ending)
    {
        using var sent = request;
        using var client = new HttpClient(local ?? Sockets(request), disposeHandler: local is null) { MaxResponseContentBufferSize = LargestBody };
        using var reply = await client.SendAsync(request, ending);
        var bytes = await reply.Content.ReadAsByteArrayAsync(ending);
        var status = (int)reply.StatusCode;
        return reply.IsSuccessStatusCode
            ? new FinishedRequest(RequestResult.Success, "", status, bytes)
            : new FinishedRequest(RequestResult.ProtocolError, "HTTP " + Numbers.Plain(status), status, bytes);
    }

    private static HttpMessageHandler Sockets(HttpRequestMessage request) => new SocketsHttpHandler
    {
        AllowAutoRedirect = request.Headers.Authorization is null,
        AutomaticDecompression = DecompressionMethods.GZip,
        UseProxy = !request.RequestUri!.IsLoopback,
        UseCookies = false,
    };
}
