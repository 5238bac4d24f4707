using Game.App;
using Game.Config;
using Game.Core;
using Game.Music;
using Game.Tests.Config;
using Stage.Storage;

namespace Game.Tests.Music;

/// <summary>Previews and downloads of songs, from files that stand in for a host.</summary>
public sealed class SongFilesTests : ConfigTest
{
    private readonly TestStage stage = new();
    private readonly string host = Directory.CreateTempSubdirectory("host-").FullName;
    private readonly List<object?> heard = [];

    public SongFilesTests()
    {
        MessageBus.Instance.Initialize();
        MessageBus.Instance.Subscribe(MessageBusType.DonePredownloadSong, message => heard.Add(((object[])message.data!)[1]));
    }

    public override void Dispose()
    {
        stage.Dispose();
        Directory.Delete(host, true);
        foreach (var file in Directory.GetFiles(AppFolders.Data)) File.Delete(file);
        base.Dispose();
    }

    [Fact]
    public void Only_the_last_card_tapped_is_heard()
    {
        SceneManager.Instance.CurrentScene = Scenes.ResultUI;
        var (first, second, missing) = (Song(1), Song(2), Song(3, exists: false));
        var played = new List<int>();
        var failed = new List<int?>();
        void Tap(ConfigSongDataItem song) => PlaySongPreviewManager.Instance.PlayPreview(song, (of, _) => played.Add(of.id), of => failed.Add(of?.id));

        Tap(missing);
        Tap(first);
        Tap(second);
        stage.Until(() => played.Count == 1 && failed.Count == 2, 20).ShouldBeTrue();
        played.ShouldBe([2]);
        PlaySongPreviewManager.Instance.IsSongPlaying(2, "").ShouldBeTrue("the failure of an older song is no business of this one");

        Tap(second);
        failed[^1].ShouldBe(2, "a second tap ends the preview");

        SceneManager.Instance.CurrentScene = Scenes.SplashScreen;
        Tap(first);
        stage.Until(() => failed.Count == 4).ShouldBeTrue();
        failed[^1].ShouldBeNull();
    }

    [Fact]
    public void A_song_is_fetched_whole_or_reported_once_as_failed()
    {
        var song = Song(5);
        PreDownloadSongManager.Instance.DownloadSong(song);
        PreDownloadSongManager.Instance.IsDownloading("5").ShouldBeTrue();
        PreDownloadSongManager.Instance.DownloadSong(song);
        stage.Until(() => heard.Count == 2).ShouldBeTrue();
        heard.ShouldBe([PreDownloadState.DOWNLOADING, PreDownloadState.DONE]);
        File.Exists(song.GetLocalAudioFilePath()).ShouldBeTrue();
        File.Exists(song.GetLocalNoteDataPath()).ShouldBeTrue();

        heard.Clear();
        PreDownloadSongManager.Instance.DownloadSong(Song(6, exists: false));
        stage.Step = 0.5;
        stage.Until(() => heard.Count == 2, 20).ShouldBeTrue();
        stage.Frames(30);
        heard.ShouldBe([PreDownloadState.DOWNLOADING, PreDownloadState.EMPTY]);
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("noise")]
    [InlineData("folder")]
    public void A_shipped_song_is_found_whatever_became_of_its_copy(string damage)
    {
        var song = new ConfigSongDataItem { id = 9, urlNoteData = "local_song/ode-to-joy.mid" };
        var copy = song.GetLocalNoteDataPath();
        if (damage == "folder") Directory.CreateDirectory(copy);
        else File.WriteAllBytes(copy, damage == "empty" ? [] : [1, 2, 3]);

        var (url, isLocal) = (song.urlNoteData, false);
        Game.Profile.GlobalService.Instance.CheckCachedData(song.GetNoteDataName(), 0, ref url, ref isLocal);
        isLocal.ShouldBeTrue();
        File.ReadAllBytes(url["file://".Length..]).ShouldBe(Resources.Bytes(song.urlNoteData));
        foreach (var folder in Directory.GetDirectories(AppFolders.Data, "*.unreadable-*")) Directory.Delete(folder);
    }

    [Fact]
    public void A_song_that_ships_needs_no_download()
    {
        PreDownloadSongManager.Instance.DownloadSong(new ConfigSongDataItem { id = 9, urlAudioFile = "local_song/ode-to-joy.ogg", urlNoteData = "local_song/ode-to-joy.mid" });
        stage.Frames(3);
        heard.ShouldBe([PreDownloadState.DONE]);
    }

    private ConfigSongDataItem Song(int id, bool exists = true)
    {
        var (audio, chart) = (Path.Combine(host, $"{id}.wav"), Path.Combine(host, $"{id}.mid"));
        if (exists)
        {
            File.WriteAllBytes(audio, WaveFile.Make(44100, 0.1));
            File.WriteAllBytes(chart, [1, 2, 3]);
        }
        return new ConfigSongDataItem { id = id, urlAudioFile = "file://" + audio, urlNoteData = "file://" + chart };
    }
}
