using System.Numerics;
using Game.Charts;
using Game.Config;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Sound;

namespace Game.Gameplay.TapDriven;

/// <summary>The song that is driven by its taps: its chart, how far the player has come, and the theme that answers touches.</summary>
public sealed class ChordaraGameplayData : Singleton<ChordaraGameplayData>
{
    private const int Crowned = 6;

    /// <summary>Width by height of the screen for which scroll speeds are given.</summary>
    private const float UsualShape = 0.5625f;

    public static float SPEED;

    public List<NoteData>? notesData;
    public Clip? backgroundTrack;
    public float timeInGamePlay;
    public ActionPhaseBGMainGameController? currentThemes;

    /// <summary>How many tiles were played at each star and crown.</summary>
    public int[] pointToNextStar = new int[Crowned + 1];

    private int star;
    private float speed, cameraSpeed;

    /// <summary>A new game has its boxes to be placed.</summary>
    public event Action ActiveBonusBoxEvent = static () => { };

    /// <summary>Tiles played.</summary>
    public int InGamePointPress { get; set; }

    /// <summary>The section that runs.</summary>
    public int InGameTrack { get; set; }

    public int Star
    {
        get => star;
        set => star = Math.Min(value, Crowned);
    }

    /// <summary>How many times as fast as recorded the song is played.</summary>
    public float Speed
    {
        get => speed;
        set
        {
            speed = value;
            LogV2.Log($"Set speed: {value}");
        }
    }

    public float CameraSpeed
    {
        get => cameraSpeed;
        set
        {
            cameraSpeed = value;
            LogV2.Log($"Change CamSpeed: {value}");
            OnChangeCameraSpeed(value);
        }
    }

    /// <summary>Which of the song's charts is played.</summary>
    public static Difficulty difficult => Song?.difficult ?? Difficulty.Advanced;

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    private float SectionSpeed => Song?.SongTrackSpeed is { Count: > 0 } speeds ? speeds[InGameTrack % speeds.Count] : 1;

    public static bool IsChallengeMode() => GlobalService.Instance.IsChallengeMode();

    public static ConfigSongDataItem? InitSongPlay(int id) => ConfigManager.Instance.configSongData?.GetSongDataItemById(id);

    /// <summary>The lane that goes with a lane.</summary>
    public static int GetIndexOfCouple(int index) => index switch { 0 => 2, 1 => 3, 2 => 0, _ => 1 };

    public void ResetNewGame()
    {
        LogV2.Log("ResetNewGame");
        timeInGamePlay = InGamePointPress = InGameTrack = star = 0;
        if (!IsChallengeMode()) PlaceStars();
        if (GlobalService.Instance.playmode is not (GAME_PLAY_MODE.ONLINE or GAME_PLAY_MODE.TRIALTHEMES))
        {
            ActiveBonusBoxEvent();
            GlobalService.Instance.boxEventInGame = 0;
        }
        Speed = Song?.gameSpeedBegin ?? 1;
        SetCameraSpeed();
    }

    /// <summary>The lanes run as fast on a narrow screen as on a wide one, measured by its width.</summary>
    public void SetCameraSpeed()
    {
        var shape = (float)Screen.Width / Screen.Height / UsualShape;
        var distance = Song?.beginDistanceBySecond ?? 0;
        CameraSpeed = distance * speed * SectionSpeed / shape;
        LogV2.Log($"BeginDistanceBySeconds: {distance} CameraSpeed:{cameraSpeed} Speed: {speed} speedTrack: {SectionSpeed} screenSpeed: {1 / shape}");
    }

    public float GetSpeedSoundTrack() => SectionSpeed * speed;

    /// <summary>Two notes of one moment are two tiles.</summary>
    public int GetTotalNote()
    {
        var count = 0;
        foreach (var note in notesData ?? []) count += note.type is NoteDataType.Dual_Single or NoteDataType.Dual_Multi ? 2 : 1;
        return count;
    }

    /// <returns>-1 when there is none left.</returns>
    public int GetNumTileTillNextStar() => star is < 0 or >= Crowned ? -1 : pointToNextStar[star + 1] - InGamePointPress;

    public void NoteTouch(bool touchOn, bool endRoundMidi) => currentThemes?.NoteTouched(touchOn, endRoundMidi);

    public void NoteTouch(Vector3 position, int tileIndex, bool isLongNote) => currentThemes?.NoteTouched(position, tileIndex, isLongNote);

    public void NoteTouch(Node node, int tileIndex, bool isLongNote) => currentThemes?.NoteTouched(node, tileIndex, isLongNote);

    public void NoteEnded(int tileIndex) => currentThemes?.NoteEnded(tileIndex);

    public void OnChangeCameraSpeed(float speed) => currentThemes?.OnChangeCameraSpeed(speed);

    /// <summary>The ends of three sections give the stars; played on, the same ends give the crowns.</summary>
    private void PlaceStars()
    {
        Span<int> ends = stackalloc int[3];
        var found = 0;
        for (var i = 0; i < notesData?.Count && found < ends.Length; i++)
            if (notesData[i].noteEvent >= 2 && notesData[i].noteEvent % 2 == 0) ends[found++] = i;
        pointToNextStar = [0, ends[0], ends[1], ends[2], ends[0] + ends[2], 2 * ends[2], 3 * ends[2]];
    }
}
