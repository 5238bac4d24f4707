using Game.Services;

namespace Game.Tests.Services;

public sealed class RemoteConfigTests : IDisposable
{
    private readonly KitStage kit = new();

    public void Dispose() => kit.Dispose();

    [Fact]
    public void Values_come_fresh_else_from_the_last_run_else_from_the_build()
    {
        Start(new() { ["list"] = "a\nb", ["rate"] = "1.5", ["count"] = "abc" }).ShouldBe(RemoteConfigSource.Internet);
        kit.Restart();

        Start(null).ShouldBe(RemoteConfigSource.LocalCache);
        ZelGDK.RemoteConfig.Get("list", "").ShouldBe("a\nb");
        ZelGDK.RemoteConfig.Get("rate", 0f).ShouldBe(1.5f);
        ZelGDK.RemoteConfig.Get("count", 5).ShouldBe(5);
        kit.Restart();

        ZelGDK.Config!.remoteConfig.embedRemoteConfig!.version = 2;
        Start(null).ShouldBe(RemoteConfigSource.Embed);
        ZelGDK.RemoteConfig.Get<string?>("list", null).ShouldBeNull();
        GDKFileUtils.Exist("RemoteConfig.kv").ShouldBeFalse();
    }

    [Fact]
    public void Whoever_asks_is_answered_also_without_a_service()
    {
        ZelGDK.Config!.FirebaseRemoteConfig = null;
        var heard = new List<RemoteConfigSource>();
        ZelGDK.RemoteConfig.SetFetchCompleteCallback(heard.Add);
        kit.Start();
        ZelGDK.RemoteConfig.SetFetchCompleteCallback(heard.Add);

        heard.ShouldBe([RemoteConfigSource.Embed, RemoteConfigSource.Embed]);
    }

    private RemoteConfigSource Start(Dictionary<string, string>? answer)
    {
        ZelGDK.Config!.FirebaseRemoteConfig = null;
        Adapter2.Register("Test", "1", new Answer(answer));
        kit.Start();
        return ZelGDK.RemoteConfig.Source;
    }

    private sealed class Answer(Dictionary<string, string>? values) : RemoteConfigAdapter
    {
        public override void Init(Action<bool> onComplete) => onComplete(true);

        public override void FetchConfig(bool isFirstTime, Action<bool, Dictionary<string, string>?> onComplete) => onComplete(values != null, values);
    }
}
