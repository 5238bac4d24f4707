using Game.Charts;
using Game.Profile;

namespace Game.Gameplay.Engine;

// A frame of the song, in the order in which things happen.
public sealed partial class GamePlayCore
{
    private const float SecondsToReport = 15;

    public List<(float time, int mood)>? moodMap;
    public int moodCounter;

    private bool meStartDidLogged;

    protected override void Update()
    {
        if (!isPlaying || isEnded) return;
        AdvanceClock();
        CountPlay();
        if (accumulatedDeltaTimeCurrentLoop >= Math.Max(currentAudioLength + endLoopTime, leastLength))
        {
            Stop();
            NextLoop();
            return;
        }

        if (playAudioPoint <= playTime) PlayAudioFirstNote();
        AnnounceMood();
        session?.CalculateThresholdHit();
        if (speedTempo != null && speedByTempoIdx < speedTempo.Count && playTime >= speedTempo[speedByTempoIdx].time / CurrentScale)
            speedBegin = speedTempo[speedByTempoIdx++].speed;
        currentCameraSpeed = (float)scroll.SpeedAt(playTime);
        if (!isTutorialDone && IsTutorial2_Step1())
        {
            lockTap = false;
            Pause();
            currentCameraSpeed = 0;
        }

        PlaceCamera(playTime);
        if (!UpdateTiles()) return;
        foreach (var tile in temp) ReuseTile(tile);
        if (abtestShield) shield?.CountDownShield(deltaTime);
        SpawnTiles();
        if (activeTiles.Count == 0) EndLastTile();
    }

    private void CountPlay()
    {
        Counter.time_played += deltaTime;
        if (meStartDidLogged || Counter.time_played < SecondsToReport) return;
        meStartDidLogged = true;
        run.Reach(RunMoment.PlayedAWhile);
    }

    private void AnnounceMood()
    {
        if (moodMap == null || moodCounter >= moodMap.Count || playTime < moodMap[moodCounter].time / CurrentScale) return;
        MessageBus.Annouce(MessageBusType.MoodChange, moodMap[moodCounter++].mood);
    }

    /// <summary>The first note of the lesson has come: the song waits until it is tapped.</summary>
    private bool IsTutorial2_Step1() =>
        noteDatasTutorial is { Count: > 0 } && IsInPhasedTutorial && PlayerDataService.Instance.Tutorial2Step == 0
        && noteDatasTutorial[0].timeAppearScaleApplied <= playTime * CurrentScale;

    /// <summary>The next note of the lesson, while it shows how to tap in time.</summary>
    public bool IsTutorial2_Step2(out NoteData? note)
    {
        note = null;
        if (!IsInPhasedTutorial || PlayerDataService.Instance.Tutorial2Step != 1) return false;
        note = noteDatasTutorial?.Find(next => next.timeAppearScaleApplied > playTime * CurrentScale);
        return note != null;
    }

    /// <returns>Whether the run goes on.</returns>
    private bool UpdateTiles()
    {
        // A frame that lost the run has kept its tiles: they may be seen again, or be back in the pool.
        temp.Clear();
        // By index: hits move the line, and tiles above it may leave the list.
        for (var i = 0; i < activeTiles.Count; i++)
        {
            var tile = activeTiles[i];
            tile.UpdatePosition(deltaTime, currentCameraSpeed);
            if (tile.reachedSyncThisFrame && isAutoplay) TileReachSyncPos(tile);

            var edge = bottom?.Position.Y ?? float.MinValue;
            if (!tile.isHit && !tile.isShieldHit && tile.IsTouchableAreaOutOfScreen(edge) && !MissTile(tile)) return false;
            if (tile.IsTotallyOutOfScreen(edge)) temp.Add(tile);
        }
        return true;
    }

    /// <summary>The tile plays itself. A long frame may have carried it past the line: it is judged where it was due.</summary>
    private void TileReachSyncPos(TileBase tile)
    {
        var due = tile.noteData!.timeAppearScaleApplied / CurrentScale;
        if (due < playTime) PlaceCamera(due);
        tile.Hit(LinePoint);
        PlaceCamera(playTime);
    }

    private void EndLastTile()
    {
        if (isEndLastTile) return;
        isEndLastTile = true;
        // The lesson's own song only leads to the one that counts.
        if (!IsInPhasedTutorial) run.KeepResult();
        OnGameEndRound(currentLoop);
    }
}
