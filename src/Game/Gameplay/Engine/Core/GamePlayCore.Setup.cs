using Game.Charts;
using Game.Config;
using Game.Content;
using Game.Profile;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Sound;

namespace Game.Gameplay.Engine;

// From the scene's parts and a song to lanes that wait for the first tap.
public sealed partial class GamePlayCore
{
    private const float LaneMargin = 0.5f, TileHeight = 4.8f;

    // What the song came with, for the player who leaves the tutorial before it.
    private Clip? clip;
    private float speed, scaleBegin = 1;
    private ConfigSongDataItem? tutSongData;

    private int indexTile = -1;

    protected override void Created()
    {
        _ = Instance;
        CheckShieldGameplay();
        tutorialFlow = ConfigManager.Instance.configsFrb?.TutorialFlow;
        ReadHitBoxTest();
        TileBase.CurrentCamera = cam;
        CurrentScale = 1;
        isAutoplay = GameConsts.isPlayAuto;
        if (backCollider != null)
        {
            backCollider.Priority = int.MinValue;
            backCollider.Node.GetOrAdd<LaneFloor>().engine = this;
        }
    }

    protected override void Enabled()
    {
        AlignTiles();
        PointerHub.Aiming += AimAt;
    }

    /// <summary>Fits the lanes to the camera's view.</summary>
    public void AlignTiles()
    {
        if (cam == null) return;
        var middle = cam.Node.Position;
        var halfWidth = cam.HalfHeight * cam.Pixels.Width / cam.Pixels.Height;
        if (autoCalculateAnchors)
        {
            LogV2.Log($"Screen {cam.Pixels.Width} x {cam.Pixels.Height}");
            if (left != null) left.Position = middle with { X = middle.X - halfWidth + LaneMargin };
            if (right != null) right.Position = middle with { X = middle.X + halfWidth - LaneMargin };
            if (bottom != null) bottom.Position = middle with { Y = middle.Y - cam.HalfHeight };
            if (top != null) top.Position = middle with { Y = middle.Y + cam.HalfHeight };
        }
        if (left == null || right == null || bottom == null) return;

        tileSizeX = (right.Position.X - left.Position.X) / MAX_LANE;
        tileSizeY = TileHeight;
        for (var i = 0; i < tiles.Count; i++)
        {
            var place = tiles[i].Node.Position;
            tiles[i].Node.Position = place with { X = GetLaneX(i) - 2 * halfWidth, Y = bottom.Position.Y + tileSizeY * i };
            tiles[i].SetSize(TileSizeXForScale, tileSizeY);
        }
    }

    /// <summary>The middle of a lane.</summary>
    public float GetLaneX(int lane) => (left?.Position.X ?? 0) + tileSizeX * (lane + 0.5f);

    /// <summary>Puts a song on the lanes. The tutorial's parts are for players who still have it before them.</summary>
    /// <param name="speed">The scroll speed of an old song record.</param>
    /// <param name="scaleBegin">How many times as fast as recorded the song is played.</param>
    public void Setup(string trackDuration, string trackScale, float speed, float scaleBegin, bool isChangePitch, List<NoteData> notes, Clip? clip,
        Clip? clipTut = null, List<NoteData>? notesTut = null, ConfigSongDataItem? tutSongData = null)
    {
        // The field of the song before may have been the one until now.
        _ = Instance;
        LogV2.Log($"Setup: {trackDuration} {trackScale} {speed} {scaleBegin}");
        MultiplierSystem.BoostedMultiplier = 0;
        didFirstStartProcessed = false;
        (strTrackDuration, strTrackScale) = (trackDuration, trackScale);
        (noteDatas, noteDatasTutorial) = (notes, notesTut);
        (this.clip, this.speed, this.scaleBegin, realSongChangePitch) = (clip, speed, scaleBegin, isChangePitch);
        this.tutSongData = tutSongData;
        IsUsedSongHaveStartEndTime = Song is { } song && song.IsHaveStartEndTime();
        checkOverlapped = GlobalService.Instance.checkOverlappedNotes;
        if (backCollider != null) backCollider.IsOn = !GMTool.useTouchAssistant;
        run = SongRun.Current.Song == Song ? SongRun.Current : SongRun.Begin(Song, GlobalService.Instance.playmode);
        Counter.totalTiles = notes.Count;
        gamePlaySceneController = SceneTree.Find<IGameScene>();
        ShowSlider();
        useMusicalization = ChartedSong is { noteTimeUnit: > 0.1f };
        removeTileSameLane = ABTestManager.Instance.ABTestVDK.removeTile;
        moodMap = GlobalService.Instance.moodMapListNew;
        moodCounter = 0;

        if (IsInPhasedTutorial && PlayerDataService.Instance.Tutorial2Step == 0 && tutSongData != null)
        {
            (TUT_strTrackDuration, TUT_strTrackScale) = (tutSongData.str_SongClip, tutSongData.str_SongSpeed);
            PutIn(clipTut, tutSongData.beginDistanceBySecond, tutSongData.gameSpeedBegin, tutSongData.isChangePitch);
        }
        else
        {
            PutIn(clip, speed, scaleBegin, isChangePitch);
        }

        currentLoop = 0;
        if (tutorialObj != null) tutorialObj.IsOn = PlayerDataService.Instance.forceTutorial;
        indexTile = -1;
        OnGameSetUp();
        GMGameplay.Setup(this);
        meStartDidLogged = false;
        CalculateHitBox();
        tileProvider?.Prepare(notes, MaxActiveTiles);
        CreateSession();
        run.Reach(RunMoment.Ready);
    }

    private void PutIn(Clip? clip, float speed, float scale, bool changesPitch)
    {
        if (source != null) source.Clip = clip;
        ForgetTracks();
        SetBeginSpeed(speed);
        CurrentScale = scale;
        isChangePitch = changesPitch;
    }

    private void CheckShieldGameplay()
    {
        if (shield == null || GlobalService.Instance.playmode is not (GAME_PLAY_MODE.NORMAL or GAME_PLAY_MODE.DAILY_QUEST)) return;
        abtestShield = true;
        shield.Node.IsOn = true;
        shield.Setup();
        newShieldGameplay = shield.IsNewGameplay;
    }

    private void CreateSession()
    {
        if (source?.Clip == null) return;
        var (start, end) = (source.Time, IsUsedSongHaveStartEndTime && Song!.endTime > 0 ? Song.endTime : source.Clip.Length);
        session = new Session("", Song?.urlNoteData ?? "", Song?.songName ?? "", source, start, end);
        GlobalService.Instance.CurrentSessionSongPlay = session;
    }
}
