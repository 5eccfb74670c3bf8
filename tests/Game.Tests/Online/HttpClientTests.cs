using System.Text.Json;

namespace Encore.Game.Tests;

public sealed class HttpClientTests : GameRun
{
    private readonly LoopbackServer server = new();
    private readonly List<FinishedRequest> answers = [];

    private static HttpRequestCore Client => HttpRequestCore.Instance;

    public HttpClientTests() => LocalServer.Declare("echo", () => new Echo());

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stand_in_answers_alike_inside_the_game_and_over_a_socket(bool overSocket)
    {
        using var real = new LoopbackServer();
        var address = LocalServer.AddressOf("echo", overSocket ? real.AddressOf("echo") + "/" : "");
        Client.HTTPGET(address + "/a", new() { ["v"] = "x y&w=/ñ+" }, answers.Add);
        Client.HTTPPOST(address + "/b", new WebForm { { "v", "x y&w=/ñ+" } }, answers.Add);
        Client.HTTPPATCH(address + "/c", new WebForm { { "v", "1" } }, answers.Add);
        Client.HTTPGET(address + "/d", null);
        Assert.Empty(answers);

        Engine.Scenes.Load("stage");
        Host.Run(1);
        Assert.Equal(["GET /a x y&w=/ñ+", "POST /b x y&w=/ñ+", "PATCH /c 1"], answers.Select(answer => answer.Text));
        Assert.Equal(overSocket ? 3 : 0, real.Requests.Count);
    }

    [Fact]
    public void Queries_and_multipart_bodies_have_the_form_that_servers_expect()
    {
        server.Plays = _ => LoopbackServer.Reply("");
        Client.HTTPGET(server.Address + "/p", new() { ["a"] = "1", ["b"] = "x y" }, answers.Add);
        Host.Step();
        Client.HTTPPOST(server.Address, [new MultipartSection("shot", [65], "a.png", "image/png")], answers.Add);
        Host.Step();

        Assert.Equal("/p?a=1&b=x%20y", server.Requests.First().Target);
        Assert.Contains("name=shot; filename=a.png", server.Requests.Last().Text);
    }

    [Theory]
    [InlineData("refuses", RequestResult.ProtocolError, "no")]
    [InlineData("floods", RequestResult.ConnectionError, "")]
    [InlineData("babbles", RequestResult.ConnectionError, "")]
    [InlineData("lies about packing", RequestResult.DataProcessingError, "")]
    [InlineData("is dead", RequestResult.ConnectionError, "")]
    [InlineData("is silent", RequestResult.ConnectionError, "")]
    public void A_bad_server_ends_in_one_failure(string habit, RequestResult result, string body)
    {
        server.Plays = _ => habit switch
        {
            "refuses" => LoopbackServer.Reply("no", 503),
            "floods" => LoopbackServer.Reply(new byte[HttpRequestCore.LargestBody + 1]),
            "babbles" => "hello\r\n\r\n"u8.ToArray(),
            "lies about packing" => LoopbackServer.Reply("not packed at all", header: "Content-Encoding: gzip"),
            _ => LoopbackServer.Silence,
        };
        Host.WaitsForWork = habit != "is silent";
        Client.HTTPGET(habit == "is dead" ? LoopbackServer.Dead : server.Address, answers.Add);
        Host.Run(HttpRequestCore.Timeout + 1, frame: 0.1f);

        var answer = Assert.Single(answers);
        Assert.Equal((result, body), (answer.Result, answer.Text));
        Assert.NotEmpty(answer.Error);
    }

    [Theory]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("", null)]
    [InlineData("http://accounts.example/graphql", "secret")]
    public void What_must_not_be_asked_is_one_error_and_a_failure(string address, string? token)
    {
        Client.PostJson(address, "{}", token, answers.Add);
        Assert.Empty(answers);
        Host.Step();
        Assert.Equal(RequestResult.ConnectionError, Assert.Single(answers).Result);
        Assert.DoesNotContain("secret", Assert.Single(Host.Errors));
    }

    [Fact]
    public void A_token_follows_no_redirect()
    {
        server.Plays = request => request.Target == "/there" ? LoopbackServer.Reply("here") : LoopbackServer.Reply("", 307, "Location: /there");
        Client.PostJson(server.Address, "{}", "secret", answers.Add);
        Host.Step();
        Assert.Equal("Bearer secret", Assert.Single(server.Requests).Headers["Authorization"]);
        Client.HTTPGET(server.Address, answers.Add);
        Host.Step();
        Assert.Equal([(false, ""), (true, "here")], answers.Select(answer => (answer.Succeeded, answer.Text)));
    }

    [Fact]
    public void A_reward_reply_without_bundles_has_no_list()
    {
        var bare = RewardResponseParser.ParseData("""{"success":1,"message":null}""")!;
        Assert.Equal((1, "", null), (bare.success, bare.message, bare.bundles));
        Assert.Equal(5, RewardResponseParser.ParseData("""{"bundles":[null,{"quantity":5}]}""")!.bundles!.Single().quantity);
        Assert.Null(RewardResponseParser.ParseData(""));
        Assert.ThrowsAny<JsonException>(() => RewardResponseParser.ParseData("<html>"));
    }

    private sealed class Echo : ILocalService
    {
        public LocalReply Answer(LocalRequest request) => LocalReply.Text($"{request.Method} {request.Path} {request["v"]}");
    }
}
