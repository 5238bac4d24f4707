using System.Numerics;
using Game.Charts;
using Game.Config;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Sound;
using Stage.Storage;

namespace Game.Tests.Gameplay;

/// <summary>A real play field that is played frame by frame, with fingers that press at any moment between the frames.</summary>
internal sealed class PlayRig : IDisposable
{
    private readonly List<(double At, Action Do)> planned = [];

    /// <param name="shields">Faults that cost nothing.</param>
    public PlayRig(double step = 1 / 60d, int shields = 0)
    {
        Preferences.DeleteAll();
        Configuration.Reset();
        // The lanes alone: no feature of an earlier test listens.
        ProfileChanges.ForgetListeners();
        SongRun.Prepare();
        Stage = new TestStage { Step = step };
        Loop.Input.Add(DoPlanned);
        ConfigManager.Instance.configs = new GameConfigModel();
        ConfigManager.Instance.configsFrb = new GameConfigFirebase { maxContinuePerGame = shields };
        PlayerDataService.Instance.isTutorialDone = true;
        GlobalService.Instance.playmode = GAME_PLAY_MODE.NORMAL;
        GlobalService.Instance.isGamePlay = true;
        SongRun.Current.Take(Song, new ChartContext());
        Counter.Clear();
        MessageBus.Instance.Initialize();
        MessageBus.Instance.Subscribe(MessageBusType.EndGame, message => Ends.Add((Clock, (string)message.data!)));

        Templates.Discover(typeof(PlayField).Assembly);
        var node = Templates.Create(PlayField.Name);
        Engine = node.Get<GamePlayCore>()!;
        BeforeWaking?.Invoke(Engine);
        Stage.Scene.Add(node);
        Engine.tileProvider!.SetTilePrefabs(DefaultTileSet.Create().tiles);
        Engine.Dice = new Random(5);
        NoteHitPrecisionLogic.OnTileHit_PointerDown += Graded;
        GamePlayLoseLogic.OnGameLose += Lost;
    }

    /// <summary>Lets a test change the field before it wakes.</summary>
    public static Action<GamePlayCore>? BeforeWaking { get; set; }

    public TestStage Stage { get; }

    public GamePlayCore Engine { get; }

    public ConfigSongDataItem Song { get; init; } = new() { id = 1, songName = "test", str_SongClip = "0;0;0", str_SongSpeed = "1;1;1", speedByHarvex = 10 };

    public List<HitPrecision> Grades { get; } = new(1000);

    public List<(double At, string Reason)> Ends { get; } = [];

    public List<double> Losses { get; } = [];

    /// <summary>Real seconds since the song was started.</summary>
    public double Clock => Time.RealNow - StartedAt;

    public double StartedAt { get; private set; }

    /// <summary>Where the song's sound is, in chart seconds.</summary>
    public double Heard => Engine.source!.Clock.Now;

    public static List<NoteData> Notes(int count, double from = 2, double every = 0.5, NoteDataType type = NoteDataType.Single) =>
        [.. Enumerable.Range(0, count).Select(i => Note(from + i * every, type, i))];

    public static NoteData Note(double at, NoteDataType type = NoteDataType.Single, int order = 1, double duration = 0) => new()
    {
        timeAppear = (float)at,
        timeAppearScaleApplied = (float)at,
        duration = (float)duration,
        durationScaleApplied = (float)duration,
        indexTrack = 1,
        noteOrder = order,
        type = type,
        noteEvent = order == 0 ? 1 : -1,
    };

    public static void MakeBig(NoteData note, double duration, int taps = 3) =>
        (note.type, note.duration, note.durationScaleApplied, note.numberOfTap) = (NoteDataType.Big_Tile, (float)duration, (float)duration, taps);

    public void Start(List<NoteData> notes, double clipLength = 34, float scale = 1)
    {
        var clip = new Clip("song", 1, 8000, (int)(clipLength * 8000));
        GlobalService.Instance.CurrentSongPlay = Song;
        // Songs are the same by their id: the chart of the test before would stand for this song's.
        var tickPerTile = MidiGeneratorNew.tickPerTile;
        SongRun.Begin(Song, GAME_PLAY_MODE.NORMAL).Take(Song, SongRun.Current.Chart);
        MidiGeneratorNew.tickPerTile = tickPerTile;
        Engine.Setup(Song.str_SongClip, Song.str_SongSpeed, Song.beginDistanceBySecond, scale, false, notes, clip);
        StarCrownManager.Instance.OnGameSetUp(notes, Song, (float)clipLength);
        Engine.StartGame().ShouldBeTrue();
        StartedAt = Time.RealNow;
    }

    /// <summary>Plays up to this time after the start.</summary>
    public void PlayTo(double time)
    {
        while (Clock < time - 1e-9) Stage.Frames();
    }

    public void PlayFor(double seconds) => PlayTo(Clock + seconds);

    /// <summary>A finger does something at its own moment, wherever the frames fall.</summary>
    public void At(double time, Action act)
    {
        planned.Add((StartedAt + time, act));
        planned.Sort(static (a, b) => a.At.CompareTo(b.At));
    }

    /// <summary>Presses a point of the screen, given in units from its middle.</summary>
    public void PressAt(double time, float x, float y, int finger = 0) =>
        At(time, () => PointerHub.Press(finger, OnScreen(x, y), Stamp(StartedAt + time)));

    public void ReleaseAt(double time, float x, float y, int finger = 0) =>
        At(time, () => PointerHub.Release(finger, OnScreen(x, y), Stamp(StartedAt + time)));

    public void TapAt(double time, float x, float y, int finger = 0)
    {
        PressAt(time, x, y, finger);
        ReleaseAt(time + 0.02, x, y, finger);
    }

    /// <summary>Taps a note's tile on the line, or as near to it as the tile is by then.</summary>
    public void TapNoteAt(double time, NoteData note, int finger = 0)
    {
        At(time, () => PointerHub.Press(finger, OnScreen(LaneX(TileOf(note)!.lane), LineY + Math.Max(0, AboveLine(note) - 2)), Stamp(StartedAt + time)));
        At(time + 0.02, () => PointerHub.Release(finger, OnScreen(0, LineY), Stamp(StartedAt + time + 0.02)));
    }

    public TileBase? TileOf(NoteData note) => Engine.activeTiles.Find(tile => tile.noteData == note);

    /// <summary>How far the middle of a note's tile is above the line.</summary>
    public float AboveLine(NoteData note) =>
        TileOf(note)!.Node.Position.Y + Engine.tileSizeY / 2 - Engine.perfectLine!.Position.Y;

    public float LineY => Engine.perfectLine!.LocalPosition.Y;

    public float LaneX(int lane) => Engine.GetLaneX(lane) - Engine.cam!.Node.Position.X;

    public void Dispose()
    {
        BeforeWaking = null;
        NoteHitPrecisionLogic.OnTileHit_PointerDown -= Graded;
        GamePlayLoseLogic.OnGameLose -= Lost;
        Stage.Dispose();
        Configuration.Reset();
    }

    private static Vector2 OnScreen(float x, float y) => new(540 + 100 * x, 960 + 100 * y);

    private static long Stamp(double time) => (long)(time * 1e9);

    private void Graded(TileBase tile, Vector2 position, HitPrecision grade) => Grades.Add(grade);

    private void Lost() => Losses.Add(Clock);

    private void DoPlanned()
    {
        while (planned.Count > 0 && planned[0].At <= Time.RealNow)
        {
            var act = planned[0].Do;
            planned.RemoveAt(0);
            act();
        }
    }
}
