using Game.Charts;
using Game.Charts.TapDriven;
using Game.Config;
using Game.Gameplay.TapDriven;
using Game.Profile;

namespace Game.Tests.Charts;

public class TapDrivenChartTests
{
    /// <summary>96 ticks a quarter at 120 beats a minute: 192 ticks are a second.</summary>
    private static List<NoteData> Chart(NoteFileBuilder file, Difficulty difficulty)
    {
        GlobalService.Instance.CurrentSongPlay = null;
        List<NoteData> chart = [];
        new MidiNoteGenerator(new Random(1)).GenerateNotes(file.Build(), difficulty, null, notes => chart = notes, error => error.ShouldBeNull());
        return chart;
    }

    [Fact]
    public void A_difficulty_has_the_notes_of_its_pitches_and_sounds_that_meet_become_one_tile()
    {
        var file = new NoteFileBuilder(96).Track().Tempo(0, 500_000)
            .Note(72, 0, 40).Note(76, 0, 40).Note(96, 0, 40).Note(50, 192, 40).Note(73, 384, 190).Note(74, 768, 40).Note(75, 780, 40);

        var easy = Chart(file, Difficulty.Easy);

        easy.Select(note => (note.timeAppear, note.type)).ShouldBe(
            [(0, NoteDataType.Dual_Single), (1, NoteDataType.Single), (2, NoteDataType.Multi), (4, NoteDataType.Single)]);
        easy.Zip(easy.Skip(1)).ShouldAllBe(pair => (pair.First.laneIndex + pair.Second.laneIndex) % 2 == 1);
        Chart(file, Difficulty.Advanced).Count.ShouldBe(1);
    }

    [Fact]
    public void A_shipped_song_of_the_older_kind_loads()
    {
        using var stage = new TestStage();
        ShippedConfiguration.Install();
        var song = ConfigManager.Instance.configSongData!.records.First(song => song.urlNoteData.Contains("minuet-in-g"));
        song.difficult = Difficulty.Easy;
        GlobalService.Instance.CurrentSongPlay = song;
        var loader = stage.Scene.Add("Loading").Add<LevelLoader>();
        var errors = new List<string>();
        loader.OnDownloadSongError += errors.Add;

        loader.DownLoadAndCacheSongData(song);
        stage.Until(() => loader.CheckSongpased() || errors.Count > 0).ShouldBeTrue();

        errors.ShouldBeEmpty();
        ChordaraGameplayData.Instance.notesData!.Count.ShouldBeGreaterThan(20);
        GlobalService.Instance.CurrentSongPlay = null;
    }

    [Fact]
    public void A_song_that_arrives_after_the_player_has_left_does_not_take_the_place_of_the_next()
    {
        using var stage = new TestStage();
        var file = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid():N}.mid");
        File.WriteAllBytes(file, new NoteFileBuilder(96).Track().Tempo(0, 500_000).Note(96, 0, 40).Note(97, 384, 190).Build());
        var loader = stage.Scene.Add("Loading").Add<LevelLoader>();

        loader.DownLoadAndCacheSongData(new ConfigSongDataItem { id = 990, urlNoteData = "file://" + file, urlAudioFile = "file://" + file });
        loader.Node.Destroy();
        List<NoteData> next = [];
        ChordaraGameplayData.Instance.notesData = next;
        stage.Seconds(1);

        ChordaraGameplayData.Instance.notesData.ShouldBeSameAs(next);
        File.Delete(file);
    }
}
