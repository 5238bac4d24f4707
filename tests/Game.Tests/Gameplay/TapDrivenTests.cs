using System.Reflection;
using Game.Charts;
using Game.Config;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Gameplay.TapDriven;
using Game.Profile;
using Stage.Nodes;
using Stage.World;

namespace Game.Tests.Gameplay;

public sealed class TapDrivenTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly RecordedPlayer player;
    private readonly Field field;

    public TapDrivenTests()
    {
        (var native, player) = RecordedPlayer.Make();
        SP.Reset(native);
        ConfigManager.Reset();
        ConfigManager.Instance.configs = new GameConfigModel();
        GlobalService.Instance.CurrentSongPlay = new ConfigSongDataItem
        {
            str_SongClip = "0;10;20", str_SongSpeed = "1;2;4", beginDistanceBySecond = 1000, addExtraDistance = 100,
        };
        var made = DispatchProxy.Create<INoteField, Field>();
        field = (Field)(object)made;
        field.Root = new Node("Line");
        stage.Scene.Add(field.Root);
        NoteBase.Field = made;
    }

    [Fact]
    public void TapsKeepTheMusicGoing()
    {
        player.Answers["GetDuration"] = 100f;
        var sound = new Node("Sound").Add<ChordaraSoundControlSyncOp3>();
        stage.Scene.Add(sound.Node);
        sound.Setup();
        player.Calls.Clear();

        // The chart's 14 s are the recording's 12: ten at normal speed, four at double.
        sound.PlaySound(new NoteData { noteOrder = 0 }, 14, 0.5f, 1);
        player.Calls.Where(static call => call[0] is 'S' or 'P').ShouldBe(["Seek 12", "Play"]);
        sound.ProcessUpdate(0.2f);
        sound.PlaySound(new NoteData { noteOrder = 1, speedBegin = 2 }, 14.4f, 1, 1.5f);
        (sound.timePass, sound.timeEnd).ShouldBe((0, 1 / 3f + 0.1f));
        player.Calls[^1].ShouldBe("SetPlayingSpeed 1.5", "the recording has no faster sections");
        player.Calls.Count(static call => call == "Play").ShouldBe(1, "the window was only made longer");

        sound.ProcessUpdate(0.48f);
        sound.isPlay.ShouldBeTrue("it ends softly");
        sound.ProcessUpdate(0.2f);
        sound.isPlay.ShouldBeFalse();
        player.Answers["GetPlayingPosition"] = 50f;
        sound.PlaySound(new NoteData { noteOrder = 0 }, 20, 1, 1);
        player.Calls[^1].ShouldBe("Play");
    }

    [Fact]
    public void AHeldNoteGrowsWithTheField()
    {
        var note = Note<NoteMultiSyncOp3>();
        note.Setup(new NoteData { timeAppear = 2, duration = 2.4f }, default, 0, 7, 1, false);
        (note.height, note.score, note.Node.LocalPosition.X, note.Node.LocalPosition.Y).ShouldBe((2400, 8, 245, 2100));
        note.Press(null, 2, null);
        note.cacheYHeight.ShouldBe(380);
        field.Move = 1000;
        note.OnKeepTouch();
        (note.cacheYHeight, note.isMoveComplete).ShouldBe((1380, false));
        note.OnKeepTouch();
        note.OnKeepTouch();
        (note.cacheYHeight, note.isMoveComplete, note.score).ShouldBe((2400, true, 4));
        field.Calls.Count(static call => call == "IncreaseAndShowScore").ShouldBe(2, "the tap counts, and the hold");
    }

    [Fact]
    public void ATapCountsOnce()
    {
        var note = Note<NoteSimpleSyncOp3>();
        note.Setup(new NoteData { timeAppear = 1 }, default, 0, 3, 0, false);
        note.Press(null, 3, null);
        note.Press(null, 3, null);
        field.Calls.Where(static call => !call.StartsWith("get_")).ShouldBe(
            ["IncreasePressSuccessSync", "IncreasePressSuccess", "PlaySound", "NoteTouch", "TappedNote",
                "IncreaseAndShowScore", "UpdateNewPointInProgressShowFriend", "NoteTouch"]);
    }

    [Fact]
    public void AThemeChangesWithTheStars()
    {
        MessageBus.Instance.Initialize();
        var node = new Node("Theme");
        var theme = node.Add<PianoActionPhaseThemes>();
        (theme.chim, theme.song, theme.botbien) = (new Node("Birds", node) { IsOn = false }, new Node("Waves", node) { IsOn = false }, new Node("Foam", node) { IsOn = false });
        stage.Scene.Add(node);
        MessageBus.Annouce(MessageBusType.ActionPhaseBG, 1);
        stage.Frames(2);
        (theme.chim.IsOn, theme.song.IsOn).ShouldBe((true, false));
        MessageBus.Annouce(MessageBusType.ActionPhaseBG, 3);
        stage.Frames(2);
        (theme.song.IsOn, theme.botbien.IsOn).ShouldBe((true, true));
    }

    public void Dispose()
    {
        SP.Reset();
        ConfigManager.Reset();
        stage.Dispose();
    }

    private T Note<T>() where T : NoteBase, new()
    {
        var node = new Node("Note");
        var note = node.Add<T>();
        note.spriteRenderer = new Node("Sprite", node).Add<SpriteRenderer>();
        stage.Scene.Add(node);
        return note;
    }

    /// <summary>A scene that only counts what the notes tell it.</summary>
    public class Field : DispatchProxy
    {
        public Node Root { get; set; } = null!;

        public float Move { get; set; }

        public List<string> Calls { get; } = [];

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            Calls.Add(method!.Name);
            return method.Name switch
            {
                "get_LineRoot" => Root,
                "get_TileWidth" => 245f,
                "get_Scale" or "get_SpeedSoundTrack" => 1f,
                "get_CacheDeltaMove" => Move,
                _ when method.ReturnType != typeof(void) && method.ReturnType.IsValueType => Activator.CreateInstance(method.ReturnType),
                _ => null,
            };
        }
    }
}
