/*
 * Takes LevelLoader2 through downloading, keeping, deciphering and charting songs against a small
 * server that is told what to answer. Load starts a song and runs frames until the loader reports
 * notes or an error, which the constructor's handlers collect in two lists. Both lists are cleared
 * at the start of Load, so they speak of the latest song. Files kept by one load are used by the
 * next, and several tests rely on that by loading the same song twice.
 */
using System.Text;
using Game.Charts;
using Game.Config;
using Game.Core;
using Stage.Storage;

namespace Game.Tests.Charts;

public sealed class LevelLoaderTests : IDisposable
{
    /// <summary>
    /// Counted up for each song, so that one test does not meet the kept files of another under the
    /// same id.
    /// </summary>
    private static int songs = 70_000;

    private readonly TestStage stage = new() { Step = 1 / 200d };
    private readonly SongServer server = new();
    private readonly LevelLoader2 loader;
    private readonly List<string> errors = [];
    private readonly List<(List<NoteData> notes, ConfigSongDataItem song)> parsed = [];

    public LevelLoaderTests()
    {
        loader = stage.Scene.Add("Loading").Add<LevelLoader2>();
        loader.OnDownloadSongError += errors.Add;
        loader.OnSongParsed += (notes, song, _) => parsed.Add((notes, song));
    }

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// The tempo is 500,000 microseconds a beat and a beat has 480 ticks, so the three notes stand
    /// at 0, 0.5 and 1 second.
    /// </summary>
    private static byte[] Notes() => new NoteFileBuilder().Track().Tempo(0, 500_000)
        .Text("""{"noteTimeUnit":250,"str_SongClip":"0;35;70","str_SongSpeed":"1;1;1"}""")
        .Track("main").Note(96, 0, 120).Note(97, 480, 120).Note(98, 960, 120).Build();

    private static byte[] Sound() => WaveFile.Make(8000, 0.1);

    private static ConfigSongDataItem Song(string notes, string sound) => new()
    {
        id = Interlocked.Increment(ref songs), songName = "Song", urlNoteData = notes, urlAudioFile = sound, str_SongClip = "0;35;70", str_SongSpeed = "1;1;1",
    };

    /// <summary>Loads the song and runs until it is there or has failed.</summary>
    private void Load(ConfigSongDataItem song)
    {
        errors.Clear();
        parsed.Clear();
        loader.DownLoadAndCacheSongData(song, 0);
        // The frames advance the game's clock, while the sleep gives the server real time to
        // answer. If nothing comes, the loop ends after 20,000 rounds and the lists stay empty.
        for (var i = 0; i < 20_000 && parsed.Count + errors.Count == 0; i++)
        {
            stage.Frames();
            Thread.Sleep(1);
        }
        // Some more frames, in which a second answer to the same load would show up.
        stage.Frames(50);
    }

    [Fact]
    public void A_song_that_starts_late_is_counted_from_there()
    {
        var song = Song(server.Give("late.mid", Notes()), server.Give("late.wav", Sound()));
        song.startTime = 0.5f;
        Load(song);
        // Half a second is taken off each time, and the first note, which would be at -0.5, is
        // held at 0.
        parsed.ShouldHaveSingleItem().notes.Select(static note => note.timeAppear).ShouldBe([0, 0, 0.5f], 0.01);
    }

    [Fact]
    public void A_song_comes_through_a_failing_server_once_and_is_played_again_without_it()
    {
        var sent = CryptoHelper.EnCryptMidiFile(Notes());
        // The server fails the first request for the notes and answers the second, so the loader
        // has to try again by itself.
        var song = Song(server.Give("encrypted_song.mid", null, sent), server.Give("song.wav", Sound()));

        Load(song);
        errors.ShouldBeEmpty();
        parsed.ShouldHaveSingleItem().notes.Count.ShouldBe(3);
        // Kept as it was sent, still enciphered; it is deciphered again on every load.
        FileUtilities.LoadFile(song.GetNoteDataName()).ShouldBe(sent);
        // The time unit of 250 milliseconds is half a beat, so 240 of its 480 ticks.
        loader.Context.TickPerTile.ShouldBe(240);
        loader.Context.CheckOverlappedNotes.ShouldBeTrue();

        loader.IsOnline = () => false;
        Load(song);
        parsed.Count.ShouldBe(1);
        // Two requests for the notes and one for the sound, all from the first load; the second
        // came from the kept files.
        server.Requests.ShouldBe(3);

        // Offline with one file missing, the loader has to report an error, as it can no longer
        // fetch the sound.
        FileUtilities.DeleteFile(song.GetAudioFileName());
        Load(song);
        errors.ShouldBe([Localization.Get("140")]);
    }

    [Fact]
    public void Files_that_make_no_sense_are_reported_and_not_kept()
    {
        var song = Song(server.Give("a.bin", new byte[64]), server.Give("a.wav", Sound()));
        Load(song);
        errors.ShouldHaveSingleItem().ShouldStartWith(Localization.Get("143") + "error while decrypt midi file, ");
        FileUtilities.IsFileExist(song.GetNoteDataName()).ShouldBeFalse();

        // An answer that is a web page instead of notes gets past the download and fails when it
        // is read.
        song = Song(server.Give("b.mid", Encoding.ASCII.GetBytes("<html>")), server.Give("b.wav", Sound()));
        Load(song);
        errors.ShouldBe([Localization.Get("143") + "Midi Failed to Load!"]);
        FileUtilities.IsFileExist(song.GetNoteDataName()).ShouldBeFalse();

        song = Song(server.Give("c.mid", Notes()), server.Give("c.wav", Sound()));
        // A broken sound is already in place before the load. It is reported once and dropped, so
        // the load after it fetches a new one and succeeds.
        FileUtilities.SaveFile([1, 2, 3], song.GetAudioFileName());
        Load(song);
        errors.ShouldBe([Localization.Get("145")]);
        Load(song);
        parsed.Count.ShouldBe(1);
    }

    [Fact]
    public void With_another_key_a_song_fails_and_comes_back_with_the_right_one()
    {
        var sent = CryptoHelper.EnCryptMidiFile(Notes());
        // The answer is given twice because the notes that could not be deciphered are not kept
        // and have to be fetched again.
        var song = Song(server.Give("locked.bin", sent, sent), server.Give("locked.wav", Sound()));
        Environment.SetEnvironmentVariable("GAME_TESTS_MIDIKEY", "another key");
        Load(song);
        // The variable belongs to the whole process, so it is removed before the checks, which
        // might fail and leave it set.
        Environment.SetEnvironmentVariable("GAME_TESTS_MIDIKEY", null);

        errors.ShouldHaveSingleItem().ShouldStartWith(Localization.Get("143") + "error while decrypt midi file, ");
        FileUtilities.IsFileExist(song.GetNoteDataName()).ShouldBeFalse();
        Load(song);
        parsed.Count.ShouldBe(1);
    }

    [Fact]
    public void An_older_song_scrolls_by_its_tempo_and_is_charted_alike_every_time()
    {
        var file = new NoteFileBuilder(96).Track().Tempo(0, 500_000).Track("Piano");
        // The lengths differ by a single tick. The shortest, 113, becomes the length of a tile,
        // and the four notes that have it become single tiles, while those of 114 do not.
        for (var i = 0; i < 12; i++) file.Note(96 + i % 4, i * 240, i % 3 == 0 ? 113 : 114);
        var song = Song(server.Give("old.mid", file.Build()), server.Give("old.wav", Sound()));
        song.beginDistanceBySecond = 100;

        List<(float, int, NoteDataType)>? first = null;
        for (var play = 0; play < 2; play++)
        {
            Load(song);
            parsed[^1].song.beginDistanceBySecond.ShouldBe(1890);
            parsed[^1].song.speedByTempo.ShouldBeNull();
            // The loader passes on a song with the computed distance of 1890 but leaves the one it
            // was given unchanged, or the second play would start from other values.
            song.beginDistanceBySecond.ShouldBe(100, "the catalogue keeps its own");
            loader.Context.TickPerTile.ShouldBe(113);
            var notes = parsed.ShouldHaveSingleItem().notes;
            notes.Select(static note => note.laneIndex).ShouldBe([3, 2, 1, 0, 3, 2, 1, 0, 3, 2, 1, 0]);
            notes.Count(static note => note.type == NoteDataType.Single).ShouldBe(4);
            // The first play sets the measure and the second has to match it in time, lane and
            // type, so no chance may enter the chart.
            first ??= notes.ConvertAll(static note => (note.timeAppear, note.laneIndex, note.type));
            notes.ConvertAll(static note => (note.timeAppear, note.laneIndex, note.type)).ShouldBe(first);
        }
    }

    /// <summary>Who hears the music late gets the tiles as late.</summary>
    [Fact]
    public void The_players_own_delay_moves_all_tiles_back()
    {
        // Without the delay the notes stand at 0, 0.5 and 1, and each moves back by 0.25. The
        // preference is cleared before the check, so a failure does not leave it to other tests.
        Preferences.SetFloat(new GameConfigModel().KEY_AUDIO_LATENCY, 0.25f);
        Load(Song(server.Give("late.mid", Notes()), server.Give("late.wav", Sound())));
        Preferences.DeleteAll();

        parsed.ShouldHaveSingleItem().notes.Select(static note => note.timeAppear).ShouldBe([0.25f, 0.75f, 1.25f], 0.001);
    }

    [Fact]
    public void A_full_disk_is_reported_at_once()
    {
        var song = Song(server.Give("full.mid", Notes()), server.Give("full.wav", Sound()));
        // Room on the disk is asked for through this function, so a full disk can be played
        // without filling one.
        loader.FreeMegabytes = () => 0;

        Load(song);

        errors.ShouldBe([Localization.Get("145")]);
        FileUtilities.IsFileExist(song.GetAudioFileName()).ShouldBeFalse();
    }

    [Fact]
    public void Of_two_loads_only_the_second_answers()
    {
        var first = Song(server.Give("1.mid", Notes()), server.Give("1.wav", Sound()));
        var second = Song(server.Give("2.mid", Notes()), server.Give("2.wav", Sound()));

        // Started but given no frame before the second load replaces it.
        loader.DownLoadAndCacheSongData(first, 0);
        Load(second);
        // Leaves time for a late answer to the first song, which must not be reported any more.
        for (var i = 0; i < 200; i++)
        {
            stage.Frames();
            Thread.Sleep(1);
        }

        parsed.ShouldHaveSingleItem().song.urlNoteData.ShouldBe(second.urlNoteData);
        errors.ShouldBeEmpty();
    }

    [Fact]
    public void A_song_of_the_content_service_falls_back_to_its_own_addresses()
    {
        var song = Song(server.Give("t.mid", Notes()), server.Give("t.wav", Sound()));
        (song.troveID, song.forceLinkS3) = ("content-id", 0);

        Load(song);

        errors.ShouldBeEmpty();
        parsed.Count.ShouldBe(1);
    }

    /// <summary>One song of each kind: with roles, older, enciphered, analysed, and the tutorial.</summary>
    [Theory]
    [InlineData("ode-to-joy")]
    [InlineData("minuet-in-g")]
    [InlineData(".bin")]
    [InlineData(".zelbp4")]
    [InlineData("tutorial")]
    public void Shipped_songs_play_without_a_network(string kind)
    {
        ShippedConfiguration.Install();
        var config = ConfigManager.Instance;
        // The tutorial has its own list and the id -1; the others are found by a part of their
        // notes' address, which is a name or an ending.
        var song = kind == "tutorial" ? config.configTutorialSongData!.GetSongDataItemById(-1)!
            : config.configSongData!.records.First(song => song.urlNoteData.Contains(kind));
        // With no connection allowed, notes and sound have to come from what is shipped with the
        // game.
        loader.IsOnline = () => false;

        Load(song);

        errors.ShouldBeEmpty();
        parsed.ShouldHaveSingleItem().notes.Count.ShouldBeGreaterThanOrEqualTo(20);
    }
}
