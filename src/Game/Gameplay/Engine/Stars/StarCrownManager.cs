using System.Collections;
using System.Numerics;
using Game.Charts;
using Game.Config;
using Game.Profile;
using Stage.Routines;

namespace Game.Gameplay.Engine;

public delegate void StarChangeHandler(int star, bool manual);

/// <summary>Gives a song's stars: each for reaching a certain note. Beyond three they are crowns, which only checkpoints bring.</summary>
public sealed class StarCrownManager : SingletonMono<StarCrownManager>
{
    /// <summary>Of marks closer than this only the first counts.</summary>
    public const int MIN_NOTE_CHANGE_STAR = 5;

    private const int Sections = 3;

    /// <summary>The notes that begin and end the sections of the star bar.</summary>
    public int[] pointToNextStar = new int[7];

    public int currentStar;
    public int totalNote;

    /// <summary>The song's own sections were of no use, so its stars stand at fixed parts of it.</summary>
    public bool isAuto;

    private GamePlayCore? gamePlay;
    private int cacheIndextileRemove;
    private int indexTrack;
    private int tileBefore = -1;

    /// <summary>The stars have changed; by play, or set by the interface.</summary>
    public static event StarChangeHandler onStarChange = static (_, _) => { };

    /// <summary>A tile was played.</summary>
    public static event Action onTileRemoved = static () => { };

    /// <summary>A tile was taken off the lanes for the line.</summary>
    public static event Action onTileRemovedForSync = static () => { };

    public void OnGameSetUp(List<NoteData> notes, ConfigSongDataItem song, float duration)
    {
        currentStar = indexTrack = cacheIndextileRemove = 0;
        tileBefore = -1;
        SetUpStarPoint(notes, song, duration);
    }

    /// <summary>Sets the stars without any reward.</summary>
    public void UpdateStar(int star, bool manual)
    {
        indexTrack = star switch { <= 3 => star, < 6 => star + 1, _ => 9 };
        currentStar = Counter.star = star;
        onStarChange(star, manual);
        MessageBus.Annouce(MessageBusType.ActionPhaseBG, star);
    }

    protected override void Enabled()
    {
        gamePlay = GamePlayCore.Of(Node);
        gamePlay.OnTileHit_PointerDown += OnTileHit;
        gamePlay.OnShieldHit_Completed += OnTileHit;
        gamePlay.OnRedTile_OutScreen += OnTileHit;
        gamePlay.OnRemoveTileForSync += OnRemoveTileForSync;
        CheckpointStart.Started += OnStartFromCheckPoint;
    }

    protected override void Disabled()
    {
        gamePlay!.OnTileHit_PointerDown -= OnTileHit;
        gamePlay.OnShieldHit_Completed -= OnTileHit;
        gamePlay.OnRedTile_OutScreen -= OnTileHit;
        gamePlay.OnRemoveTileForSync -= OnRemoveTileForSync;
        CheckpointStart.Started -= OnStartFromCheckPoint;
    }

    private void SetUpStarPoint(List<NoteData> notes, ConfigSongDataItem song, float duration)
    {
        totalNote = notes.Count;
        var clip = song.SongTrackClip;
        isAuto = clip.Count < Sections || clip[0] == clip[1] || clip[1] == clip[2];
        if (isAuto) song.UpdateSongTrackClip(duration);

        var marks = new List<int>(Sections);
        for (var i = 0; i < notes.Count && marks.Count < Sections && !isAuto; i++)
            if (IsStarPoint(notes[i])) marks.Add(i);
        if (marks.Count < Sections || marks[0] < 1) marks = PlaceStars(notes);
        pointToNextStar = [0, marks[0], marks[1], marks[2], marks[2], 0, 0];
    }

    /// <summary>Stars at 30 %, at 60 % and on the last note.</summary>
    private static List<int> PlaceStars(List<NoteData> notes)
    {
        List<int> marks = [(int)(notes.Count * 0.3f), (int)(notes.Count * 0.6f), Math.Max(notes.Count - 1, 0)];
        for (var i = 0; i < notes.Count; i++)
        {
            var star = marks.IndexOf(i);
            notes[i].noteEvent = star < 0 ? -1 : 2 * (star + 1);
        }
        return marks;
    }

    private static bool IsStarPoint(NoteData note) => note.noteEvent > 0 && note.noteEvent % 2 == 0;

    private void OnTileHit(TileBase tile, Vector2 position)
    {
        onTileRemoved();
        // What another player's game shows earns nothing.
        if (currentStar >= Sections || gamePlay!.isInSpectatorMode) return;
        if (cacheIndextileRemove >= 1 && tile.globalIndex > cacheIndextileRemove)
        {
            // The star of a tile that was taken away goes to the next one.
            cacheIndextileRemove = 0;
            OnChangeTrack();
            return;
        }
        if (tile.noteData is not { } note || !IsStarPoint(note)) return;
        var least = PlayerDataService.Instance.isTutorialDone ? MIN_NOTE_CHANGE_STAR : MIN_NOTE_CHANGE_STAR - 1;
        if (tile.globalIndex - tileBefore > least) OnChangeTrack();
        tileBefore = tile.globalIndex;
    }

    private void OnRemoveTileForSync(TileBase tile)
    {
        onTileRemovedForSync();
        if (tile.noteData is { } note && IsStarPoint(note)) cacheIndextileRemove = tile.globalIndex;
    }

    private void OnChangeTrack()
    {
        indexTrack++;
        if (indexTrack <= 4) currentStar++;
        else if (indexTrack == 6) currentStar = 5;
        else if (indexTrack == 9) currentStar = 6;
        else return;
        AddStar();
    }

    private void AddStar()
    {
        gamePlay!.run.WinStar(currentStar);
        onStarChange(currentStar, true);
    }

    private void OnStartFromCheckPoint(int star, int score) => Run(ChangeStarWithStep(star));

    private IEnumerator ChangeStarWithStep(int star)
    {
        if (currentStar == star) yield break;
        indexTrack = star >= 6 ? 9 : star + 1;
        yield return null;
        for (var i = 1; i <= star; i++)
        {
            currentStar = i;
            AddStar();
            yield return Wait.Seconds(0.1);
        }
    }
}
