using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using WebRequest = Stage.Web.WebRequest;

namespace Stage.Tests.Web;

public sealed class WebRequestTests : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly string address;
    private string asked = "";

    public WebRequestTests()
    {
        listener.Start();
        address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
    }

    public void Dispose() => listener.Dispose();

    [Fact]
    public async Task A_post_carries_its_body_and_headers()
    {
        var server = Answer("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok");
        var request = WebRequest.Post(address + "a", "body"u8.ToArray())
            .WithHeader("X-Id", "7").WithHeader("Content-Type", "application/json").Send();
        await request.Finished;
        await server;

        request.Error.ShouldBeNull();
        request.Text.ShouldBe("ok");
        request.Size.ShouldBe(2);
        asked.ShouldStartWith("POST /a ");
        asked.ShouldContain("X-Id: 7\r\n");
        asked.ShouldContain("Content-Type: application/json\r\n");
        asked.ShouldEndWith("\r\n\r\nbody");
    }

    [Fact]
    public async Task Forms_and_files_are_sent_as_a_page_sends_them()
    {
        var server = Answer("HTTP/1.1 204 No Content\r\n\r\n", until: "a=1&b=%C3%A9+%26");
        await WebRequest.PostForm(address, [new("a", "1"), new("b", "é &")]).Send().Finished;
        await server;
        asked.ShouldContain("Content-Type: application/x-www-form-urlencoded\r\n");

        asked = "";
        server = Answer("HTTP/1.1 204 No Content\r\n\r\n", until: "--\r\n");
        await WebRequest.PostFile(address, "score", "a.mid", "notes"u8.ToArray(), [new("id", "7")]).Send().Finished;
        await server;
        asked.ShouldContain("name=score; filename=a.mid");
        asked.ShouldContain("\r\n\r\nnotes\r\n--");
        asked.ShouldContain("name=id\r\n\r\n7\r\n--");
    }

    [Fact]
    public async Task A_refusal_is_an_error_with_a_body()
    {
        _ = Answer("HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\ngone");
        var request = WebRequest.Get(address).Send();
        await request.Finished;

        request.Error.ShouldBe("HTTP/1.1 404 Not Found");
        request.IsNetworkError.ShouldBeFalse();
        request.Text.ShouldBe("gone");
    }

    [Theory]
    [InlineData("")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhal")]
    public async Task A_server_that_falls_silent_ends_in_an_error(string answer)
    {
        _ = Answer(answer, close: false);
        var started = Stopwatch.StartNew();
        var request = WebRequest.Get(address).WithPatience(0.3);
        await request.Send().Finished;

        request.Error.ShouldBe("Request timed out");
        request.IsNetworkError.ShouldBeTrue();
        request.Bytes.ShouldBeNull();
        started.Elapsed.TotalSeconds.ShouldBeInRange(0.25, 5);
    }

    [Fact]
    public async Task Nobody_there_and_nonsense_answer_too()
    {
        listener.Stop();
        foreach (var url in (string[])[address, "nonsense", "ftp://host/x", "file:///not/here"])
        {
            var request = WebRequest.Get(url).Send();
            await request.Finished;
            request.Error.ShouldNotBeNullOrEmpty();
        }
    }

    [Fact]
    public async Task Local_files_are_read_by_their_plain_name()
    {
        var path = Path.Combine(Path.GetTempPath(), "50%25 #1 song.txt");
        File.WriteAllText(path, "notes");
        var request = WebRequest.Get("file://" + path).Send();
        await request.Finished;
        File.Delete(path);

        request.Text.ShouldBe("notes");
        request.BytesReceived.ShouldBe(5);
    }

    private async Task Answer(string answer, bool close = true, string until = "body")
    {
        var peer = await listener.AcceptTcpClientAsync();
        var buffer = new byte[4096];
        do
            asked += Encoding.UTF8.GetString(buffer, 0, await peer.GetStream().ReadAsync(buffer));
        while (asked.StartsWith("POST") && !asked.EndsWith(until));

        await peer.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer));
        if (close)
            peer.Dispose();
    }
}
