/*
 * Tests charting of the player's own audio files and the store that remembers them. Write puts a
 * file into a temporary folder and returns its file address, which goes to AudioNoteGenerator.
 * Answers come through callbacks, so the tests run the stage with Until before they look at
 * results. xUnit makes a new instance for each test, so the stage and folder are not shared, but
 * the store files are and must be deleted afterwards.
 */
using System.Text;
using Game.Charts;
using Game.Charts.OwnMusic;
using Game.Core;
using Stage.Sound;
using Stage.Storage;

namespace Game.Tests.Charts;

public sealed class OwnMusicTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly string folder = Directory.CreateTempSubdirectory("music-").FullName;

    public OwnMusicTests() => MessageBus.Instance.Initialize();

    public void Dispose()
    {
        stage.Dispose();
        Directory.Delete(folder, recursive: true);
        // These stores lie outside the temporary folder. Left behind, they would keep the next
        // test's first song from getting id 100000.
        foreach (var store in (string[])["localSongPack", "localSongPlayerData"]) FileUtilities.DeleteFile(store);
    }

    /// <summary>Two clicks a second, in three seconds of MP3 that can be put one after the other without a seam.</summary>
    internal static byte[] Clicks(int times)
    {
        using var file = typeof(OwnMusicTests).Assembly.GetManifestResourceStream("Game.Tests.Charts.Files.clicks-120.mp3")!;
        var loop = new byte[file.Length];
        file.ReadExactly(loop);
        return [.. Enumerable.Repeat(loop, times).SelectMany(bytes => bytes)];
    }

    private string Write(string name, byte[] bytes)
    {
        var path = Path.Combine(folder, name);
        // The name may include a subfolder, as in cache/100000_Clicks.mp3.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
        return "file://" + path;
    }

    /// <summary>
    /// Waits for the chart and returns it with the decoded sound. The origin, when given, is the
    /// path of the song that this file is a copy of.
    /// </summary>
    private (Clip clip, List<NoteData> notes, int bpm) Play(string path, string? origin = null)
    {
        (Clip, List<NoteData>, int)? answer = null;
        AudioNoteGenerator.GetNoteData(path, (clip, notes, bpm) => answer = (clip, notes, bpm), error => error.ShouldBeNull(), origin);
        stage.Until(() => answer != null, 30).ShouldBeTrue();
        return answer!.Value;
    }

    [Fact]
    public void An_imported_track_has_its_tiles_on_the_clicks_and_keeps_its_chart()
    {
        var song = Write("Clicks.mp3", Clicks(15));
        var (started, done) = (0, 0);
        // False means the chart is still to be made and done comes later. The second call returns
        // true and has run done by the time it returns, without reporting a start again.
        AudioNoteGenerator.GetNoteData(song, () => done++, error => error.ShouldBeNull(), () => started++).ShouldBeFalse();
        stage.Until(() => done == 1, 30).ShouldBeTrue();
        AudioNoteGenerator.GetNoteData(song, () => done++, error => error.ShouldBeNull(), () => started++).ShouldBeTrue();
        (started, done).ShouldBe((1, 2));

        var (clip, notes, bpm) = Play(song);
        bpm.ShouldBe(120);
        var heard = FindClicks(clip);
        // Fifteen loops of 3 s at two clicks a second hold about 90 clicks.
        heard.Count.ShouldBeGreaterThan(85);
        notes.ShouldAllBe(note => heard.Exists(click => Math.Abs(click - note.timeAppear) < 0.03));
        // Nearness alone would pass with very few tiles, so more than nine tenths of the clicks
        // must have one.
        notes.Count.ShouldBeGreaterThan(heard.Count * 9 / 10);

        // A copy of the file is charted as what it is a copy of: the drawn lanes stay.
        Play(Write("cache/100000_Clicks.mp3", Clicks(15)), song).notes.Select(note => note.laneIndex).ShouldBe(notes.Select(note => note.laneIndex));
    }

    private static List<double> FindClicks(Clip clip)
    {
        var samples = new float[clip.Frames * clip.Channels];
        clip.Read(0, samples);
        var clicks = new List<double>();
        for (var i = 0; i < samples.Length; i++)
        {
            if (Math.Abs(samples[i]) < 0.3f) continue;
            // The samples are interleaved, so the index is divided by the channels to get the
            // frame, then by the rate to get seconds.
            clicks.Add((double)i / clip.Channels / clip.Rate);
            // Skipping a quarter of a second keeps one click from being counted twice, and still
            // stops well before the next, half a second on.
            i += clip.Rate * clip.Channels / 4;
        }
        return clicks;
    }

    [Theory]
    [InlineData("short.mp3", 9)]
    [InlineData("text.mp3", 0)]
    [InlineData("missing.mp3", -1)]
    public void What_is_no_song_gives_one_error(string name, int loops)
    {
        // Nine loops are real music but last 27 s, too short for a song. Zero writes plain text,
        // and -1 writes no file.
        var song = loops < 0 ? "file://" + Path.Combine(folder, name) : Write(name, loops == 0 ? Encoding.UTF8.GetBytes("no music") : Clicks(loops));
        var errors = 0;
        AudioNoteGenerator.GetNoteData(song, () => throw new InvalidOperationException("charted"), _ => errors++, null);
        stage.Until(() => errors > 0).ShouldBeTrue();
        // The stage runs on after the first error so that a second one would have time to show.
        stage.Seconds(2);
        errors.ShouldBe(1);
    }

    /// <summary>As a WAV file, whose length is exact to the sample.</summary>
    [Theory]
    [InlineData(29.9, false)]
    [InlineData(30, true)]
    public void A_song_lasts_half_a_minute_at_least(double seconds, bool isSong)
    {
        const int rate = 8000;
        var sound = WaveFile.Make(rate, seconds, static i => i % (rate / 2) == 0 ? 0.75f : 0);

        var (done, errors) = (0, 0);
        AudioNoteGenerator.GetNoteData(Write($"{seconds}.wav", sound), () => done++, _ => errors++, null);
        // Waiting for either outcome lets a wrong one fail on the counts below and not on the time
        // limit.
        stage.Until(() => done + errors > 0, 30).ShouldBeTrue();
        (done, errors).ShouldBe(isSong ? (1, 0) : (0, 1));
    }

    [Fact]
    public void The_store_survives_a_restart_and_never_writes_over_what_it_cannot_read()
    {
        LocalSong.Init();
        LocalSong.AddLocalSong("file:///music/One.mp3")!.id.ShouldBe(100000);
        LocalSong.AddLocalSong("file:///music/Two.mp3")!.id.ShouldBe(100001);
        LocalSong.AddLocalSong("file:///music/One.mp3")!.id.ShouldBe(100000);
        LocalSong.SetFavorite(100001, true);

        // A second Init stands for a restart: what follows must come from disk, with the newest
        // song first.
        LocalSong.Init();
        LocalSong.LocalSongPackData!.songDataItems.Select(song => song.songName).ShouldBe(["Two", "One"]);
        LocalSong.IsFavorite(100001).ShouldBeTrue();
        LocalSong.LocalSongPackData.songDataItems[0].ConfigSongDataItem.Types_S.ShouldBe(Game.Config.SongTypes.AUTO_GENERATED);

        var path = FileUtilities.GetWritablePath("localSongPack");
        File.WriteAllText(path, "{ half a fi");
        LocalSong.Init();
        // The id starts again at 100000, as in an empty store, while the damaged text is kept
        // under another name.
        LocalSong.AddLocalSong("file:///music/Three.mp3")!.id.ShouldBe(100000);
        var aside = Directory.GetFiles(AppFolders.Data, "localSongPack.unreadable*").ShouldHaveSingleItem();
        File.ReadAllText(aside).ShouldBe("{ half a fi");
        // Dispose does not cover this file, and a leftover would break the single-item check on
        // the next run.
        File.Delete(aside);
    }
}
