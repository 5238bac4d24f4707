using Game.Core;
using Game.DevTools;
using Game.Tests.Gameplay;
using Stage.Drawing;
using Stage.Sound;
using Stage.Storage;

namespace Game.Tests.DevTools;

public sealed class SampleTests : IDisposable
{
    private readonly SceneRig rig = new();

    public void Dispose() => rig.Dispose();

    [Fact]
    public void A_file_that_was_let_go_or_never_opened_does_not_count_as_open()
    {
        var player = ZelNativeAudio.Instance;
        var music = FileUtilities.SaveFile(Resources.Bytes("samples/Firstsnow.mp3")!, "music.mp3")!;
        player.LoadMusicPlayer(music).ShouldBeTrue();
        player.GetClipLength().ShouldBeInRange(13, 15);
        player.LoadMusicPlayer(music + ".gone").ShouldBeFalse();
        (player.IsLoadedSP(), player.GetClipLength(), player.IsPlay()).ShouldBe((false, 1, false));

        player.LoadMusicPlayer(music).ShouldBeTrue();
        player.IsLoadedSP().ShouldBeTrue();
        player.ReleaseOldData();
        player.LoadMusicPlayer(music).ShouldBeTrue();
        player.IsLoadedSP().ShouldBeTrue("it was opened anew");
    }

    [Fact]
    public void When_all_sources_are_busy_the_oldest_sound_makes_room()
    {
        var sounds = ZelSoundControl.Instance.Node.Add<MultipleAudioSource>(static it => it.maxSFXStream = 2);
        Clip[] clips = [.. Enumerable.Range(0, 3).Select(static i => new Clip("clip" + i, 1, 48000, 480000))];
        foreach (var clip in clips) sounds.PlayClip(clip);
        sounds.Node.Components.OfType<AudioSource>().Select(static it => it.Clip?.Name).Where(static name => name != null).ShouldBe(["clip2", "clip1"]);
    }

    [Fact]
    public void Documents_of_services_are_read_and_written_as_they_expect()
    {
        Read_SKAdNetwork_Data.GetSKAdNetworkFromString("x PLIST_NETWORK_IDS = {\"a\":[[\"one\",\"two\"]],\"b\":[{\"id\":\"two\",\"n\":3}]};\n more").ShouldBe(["one", "two"]);
        var reader = new Read_SKAdNetwork_Data();
        reader.Read("""{"values":[[" one "],["two"]]}""");
        (reader.raw_Data, reader.listSkADNetwork.Count).ShouldBe(("one\t\ntwo\t\n", 2));
        JsonMapper.Write(new SlackMessage("a \"b\"")).ShouldBe("""{"text":"a \"b\"","attachments":[]}""");
        SlackAttachment.GetHex(new Tint(1, 0.5f, 0, 0)).ShouldBe("#FF7F00");
    }

    [Fact]
    public void Entries_of_the_category_log_show_by_the_bits_of_their_categories()
    {
        var store = new LoggerData();
        foreach (var name in (string[])["Network", "Sound", "Network"]) store.Log(new LogMessage(0, name, "", Stage.LogLevel.Warning, ""));
        store.CurrentCategoryMask = 2;
        (store.GetMaskedLogMessages().Count, store.LogCounter[2]).ShouldBe((1, 1));
        store.CurrentCategoryMask = 0;
        store.GetMaskedLogMessages().ShouldBeEmpty();
        store.CurrentCategoryMask = -1;
        store.GetMaskedLogMessages().Count.ShouldBe(3);
        store.GetCategoryColor("nobody").ShouldBe(Tint.Black);

        var loaded = new LoggerData();
        loaded.Load(store.Save()).ShouldBeTrue();
        loaded.GetLogMessages().ShouldBe(store.GetLogMessages());
        loaded.GetCategoryColor("Sound").ShouldBe(store.GetCategoryColor("Sound"));
        (loaded.Load("{"), loaded.Load("{}"), loaded.LogCounter[2]).ShouldBe((false, false, 3));
    }

    [Fact]
    public void Lines_of_the_class_log_come_to_the_category_log()
    {
        var store = new Lines();
        GMLogger.logProviders.Add(store);
        GMLogger.enabled[(int)LogType.Info] = false;
        GMLogger.GetLogger(typeof(int)).Warn("{0} left", 3);
        GMLogger.GetLogger(typeof(int)).Info("too quiet");
        GMLogger.enabled[(int)LogType.Info] = true;
        GMLogger.logProviders.Remove(store);
        store.Texts.ShouldBe(["Warn 3 left"]);
    }

    [Theory]
    [InlineData("speed", 0, "1.50")]
    [InlineData("speed", 1, "1.5")]
    [InlineData("title", 1, "")]
    [InlineData("open", 2, "True")]
    [InlineData("nowhere", 0, "")]
    [InlineData("nowhere", 2, "False")]
    public void Published_values_are_read_as_what_they_are_asked_for(string key, int type, string value) =>
        ZelSDKExample.Read(new System.Text.Json.Nodes.JsonObject { ["speed"] = "1.50", ["title"] = "x", ["open"] = true }, key, type).ShouldBe(value);

    [Fact]
    public void Room_messages_go_from_text_to_bytes_and_back()
    {
        var message = Zelmorin.server.protobuf.KQ.Dataclass.DataSongInfor.Descriptor;
        RoomMessagePanel.ToBytes(message, """{"speedBegin":1.5}""").ShouldBe("45 00 00 C0 3F");
        RoomMessagePanel.ToText(message, "45 00\n00 C0 3f").ShouldContain("\"speedBegin\": 1.5");
    }

    [Fact]
    public void Shipped_music_is_played_from_a_copy()
    {
        ZelSoundControl.Instance.LoadNativeMusicFromPath("samples/Firstsnow.mp3").ShouldBeTrue();
        FileUtilities.IsFileExist("Zel_Native_Firstsnow.mp3").ShouldBeTrue();
        ZelSoundControl.Instance.LoadNativeMusicFromPath("elsewhere/none.mp3").ShouldBeFalse();
        ZelSoundControl.Instance.audioStatus.ShouldBe(ZelSoundStatus.UNKNOWN);
    }

    private sealed class Lines : ILogProvider
    {
        public List<string> Texts { get; } = [];

        public void Log(LogType type, object? sender, string? group, string message, string meta, string callStack) => Texts.Add($"{type} {message}");
    }
}
