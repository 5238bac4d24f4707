using Game.Profile;
using Stage.Pointers;

namespace Game.Gameplay.Engine;

// Start, pause, resume, revive and end.
public sealed partial class GamePlayCore
{
    /// <summary>The round may last this much less than its recording, counted from the first hit.</summary>
    private const float EndsEarlier = 2;

    /// <summary>Starts a round, unless one is running or there is nothing to play.</summary>
    public bool StartGame()
    {
        if (isPlaying || run.State == RunState.Ended || noteDatas is not { Count: > 0 }) return false;
        if (source?.Clip == null)
        {
            LogV2.LogWarning("can't found audio clip");
            return false;
        }

        LogV2.Log("StartGame");
        prevCompLaneMain = prevCompLaneSupport = None;
        firstHit = false;
        curListNote = IsInPhasedTutorial && PlayerDataService.Instance.Tutorial2Step < 2 && noteDatasTutorial is { Count: > 0 }
            ? noteDatasTutorial : noteDatas;
        LayScroll();
        PrepareAudio();
        indexCurrentNote = firstOrderNode;
        endLoopTime = 0;
        // A song that begins with its first note waits for it.
        SetClock(Math.Min(0, curListNote[firstOrderNode].timeAppearScaleApplied / CurrentScale - ShortestLead));
        accumulatedDeltaTimeCurrentLoop = elapsedTime;
        if (syncLine != null && perfectLine != null) syncLine.Position = syncLine.Position with { Y = perfectLine.Position.Y };
        AnchorCamera();

        isEndLastTile = false;
        run.Start("started");
        OnGameStart(currentLoop);
        ProcessFirstStart();
        shield?.DeActiveBtnExit(true);
        gamePlaySceneController?.HideBoosters();
        playAudioPoint = -delaySync / CurrentScale;
        isTutorialDone = PlayerDataService.Instance.isTutorialDone;
        return true;
    }

    public void Pause()
    {
        if (isPlaying)
        {
            PlaceCamera(playTime);
            run.Enter(RunState.AwaitingTile, "paused");
        }
        Silence();
    }

    public void ForcePause()
    {
        Pause();
        run.Enter(RunState.Ended, "forced");
    }

    /// <param name="tile">The tile whose press goes on with the song.</param>
    public void Resume(TileBase? tile)
    {
        LogV2.Log("Resume");
        if (!run.HasStarted || isEnded) return;
        run.Enter(RunState.Playing, tile == null ? "resumed" : "resumed on a tile");
        HideResumeNote();
        OnAudioResume();
        if (source?.Clip == null) return;

        // The sound has yet to begin: the clock will start it.
        var isYetToStart = tile == null && playAudioPoint < float.MaxValue;
        var isPutOnTile = tile != null && (needSyncAudio || source.Time <= 0);
        if (isYetToStart) needSyncAudio = false;
        else SyncAudioTime(tile);
        if (!isPutOnTile && !IsCameraInPlace) AnchorCamera();
        SetClock(playTime);
        if (isYetToStart) return;
        playAudioPoint = float.MaxValue;
        CorrectPitch();
        PlayAudio();
    }

    /// <summary>Goes on after the player was away.</summary>
    public void UnPauseInterup() => Resume(null);

    /// <summary>Revives a lost run. It goes on with the next press on a tile.</summary>
    public void Continue()
    {
        if (run.State != RunState.Lost)
        {
            OnContinueGame();
            return;
        }
        // What had crossed the line before the loss will cross it again.
        foreach (var tile in activeTiles)
            if (!tile.isHit) tile.reachedSync = false;
        run.Revive();
        OnContinueGame();
    }

    public void Stop()
    {
        source?.Stop();
        if (!isEnded) run.Enter(RunState.AwaitingStart, "stopped");
        isHeard = false;
        CleanUpTiles();
        OnAudioPause();
        OnEndGame();
    }

    public void QuitGame() => MessageBus.Annouce(MessageBusType.EndGame, "user_quit");

    public void EndTrialTheme()
    {
        if (Song is { } song) PlayerDataService.Instance.GetPlayerData().LastSongPlayNewID = (song.id, song.troveID);
        OnEndTrialTheme();
    }

    /// <summary>Leaves the first lesson for the song itself.</summary>
    public void SkipTutorial()
    {
        PlayerDataService.Instance.tempTutorial2Step = 2;
        run.Enter(RunState.AwaitingStart, "lesson skipped");
        CleanUpTiles();
        PutIn(clip, speed, scaleBegin, realSongChangePitch);
        firstOrderNode = 0;
        StartGame();
    }

    protected override void Disabled()
    {
        PointerHub.Aiming -= AimAt;
        Stop();
    }

    private void NextLoop()
    {
        run.IsPlayedOut = true;
        QuitGame();
        session?.Stop("user_complete_song");
    }

    private void ProcessFirstStart()
    {
        if (didFirstStartProcessed) return;
        didFirstStartProcessed = true;
        if (IsInPhasedTutorial && PlayerDataService.Instance.Tutorial2Step == 0 && !isTutorialDone) lockTap = true;
        OnGameFirstStart();
        if (GMGameplay.SkipTutorialReviveCheck) PlayerDataService.Instance.isTutorialDone = true;
    }

    /// <summary>A press or a shield plays a tile: it may begin the round, or go on with a song that waits.</summary>
    private void OnTileHit(TileBase tile)
    {
        if (!firstHit)
        {
            firstHit = true;
            // Whoever lost before their first hit watches a round that began for the others with its first tile.
            var began = isInSpectatorMode ? curListNote![firstOrderNode].timeAppearScaleApplied / CurrentScale : accumulatedDeltaTimeCurrentLoop;
            endLoopTime = began - EndsEarlier;
            OnFirstTileHit(tile);
            if (IsInPhasedTutorial && PlayerDataService.Instance.Tutorial2Step == 0)
            {
                PlayerDataService.Instance.tempTutorial2Step++;
                Resume(tile);
            }
        }
        if (isPlaying || isEnded) return;

        if (gamePlaySceneController is { isInSafetyNet: true } scene)
        {
            run.Reach(RunMoment.Forgiven);
            scene.isInSafetyNet = false;
        }
        // A red tile may be broken out of turn: the song does not leap to it.
        Resume(IsRed(tile) ? null : tile);
        if (justFinishContinue) StartOnetimeShield();
    }

    private void StartOnetimeShield()
    {
        if (!abtestShield || shield == null) return;
        justFinishContinue = false;
        shield.SetupShieldOneTime();
        newShieldGameplay = shield.IsNewGameplay;
        shield.ActivateShield();
    }

    private void Silence()
    {
        source?.Pause();
        isHeard = false;
        needSyncAudio = true;
        OnAudioPause();
    }
}
