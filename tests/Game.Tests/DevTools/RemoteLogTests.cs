using System.Net;
using System.Text;
using Game.Config;
using Game.Core;
using Game.DevTools;
using Game.Services;
using Game.Tests.Gameplay;
using Stage;
using Stage.Frame;

namespace Game.Tests.DevTools;

public sealed class RemoteLogTests : IDisposable
{
    private readonly SceneRig rig = new();
    private readonly LogHost server = new();

    public RemoteLogTests()
    {
        OwnServer.Start = () => Task.FromResult(server.Address);
        OwnServer.Reset();
    }

    public void Dispose()
    {
        OwnServer.Start = null;
        OwnServer.Reset();
        server.Dispose();
        rig.Dispose();
    }

    [Fact]
    public void The_log_of_a_device_on_the_list_has_arrived_when_the_game_ends()
    {
        ZelSDK.Start();
        var device = ZelSDK.GetService<IZelPassport>()!.ZEL_DEVICE_ID;
        ConfigManager.Instance.configsFrb!.remoteLogviewerWhiteList = [device];
        FirebaseDatabaseService.Start();
        Log.Warning("", "loud");
        Log.Error("", "it broke");
        Loop.Quit();

        server.Path.ShouldBe($"/files/remoteGmtool/{device}.json");
        using var plain = new MemoryStream();
        Lzma.Unpack(new MemoryStream(server.Body), plain);
        Encoding.UTF8.GetString(plain.ToArray()).ShouldSatisfyAllConditions(static text => text.ShouldContain("it broke"), static text => text.ShouldNotContain("loud"));
    }

    private sealed class LogHost : TestServer
    {
        public string Path { get; private set; } = "";

        public byte[] Body { get; private set; } = [];

        protected override async Task Serve(HttpListenerRequest request, HttpListenerResponse response)
        {
            using var body = new MemoryStream();
            await request.InputStream.CopyToAsync(body);
            (Path, Body) = (request.Url!.AbsolutePath, body.ToArray());
            response.StatusCode = (int)HttpStatusCode.NoContent;
            response.Close();
        }
    }
}
