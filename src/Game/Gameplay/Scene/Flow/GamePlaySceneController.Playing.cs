using Game.Analytics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Frame;

namespace Game.Gameplay.Scene;

// What the scene does while the song plays.
public partial class GamePlaySceneController
{
    private const int CrownOfTheLastLoop = 6;

    /// <summary>Seconds of the first game, for the events that say how long it was played; below 0 it is not measured.</summary>
    private float songPlayTime = -1;
    private readonly Queue<int> timeEventQueue = new();

    protected override void Update()
    {
        if (songPlayTime < 0 || timeEventQueue.Count == 0) return;
        songPlayTime += Time.Delta;
        if (songPlayTime >= timeEventQueue.Peek()) AnalyticsHelper.Instance.LogNormalAnalytic($"FN_Song_{timeEventQueue.Dequeue()}s");
    }

    private void OnGameStarted(int loopCount)
    {
        if (ignoreFirstCb) ignoreFirstCb = false;
        else if (loopCount <= 0) EventSongStart();
    }

    private void EventSongStart()
    {
        var next = GlobalService.Instance;
        if (next.IsNewUser())
        {
            if (!IsTutorialDone)
            {
                songPlayTime = 0;
                timeEventQueue.Clear();
                foreach (var mark in (ReadOnlySpan<int>)[15, 30, 45, 60, 90]) timeEventQueue.Enqueue(mark);
            }
            else if (next.isInChartList || next.playmode != GAME_PLAY_MODE.TRIALTHEMES)
            {
                AnalyticsHelper.Instance.LogNormalAnalytic("FN Song Start All", "From", next.isInChartList ? "ChartList" : "Single");
            }
        }
        if (ConfigABThemeSelection.RunSelectionThemeTiles || ConfigABThemeSelection.RunSelectionTheme)
            AnalyticsHelper.Instance.LogNormalAnalytic("theme_start", "name",
                (_previousTileSet?._tileSet?.name ?? ConfigABThemeSelection.themePlayedName).ToLowerInvariant());
    }

    private void onStarChanged(int star, bool manual)
    {
        if (GlobalService.Instance.playmode is not (GAME_PLAY_MODE.NORMAL or GAME_PLAY_MODE.TRIALTHEMES) || songItem is not { } song) return;
        if (!song.IsBlueprint) ChangeBGAB(star);
        if (!IsShowCheckpoint || !manual) return;

        var player = PlayerDataService.Instance;
        var reached = TileStartCheckPoint.ClampCheckpointToEndLoop(star);
        var key = song.GetCorrectSongId();
        if (reached <= 2 || (player.GetPlayerData().GetSongCheckpoint(key)?.star ?? 0) >= reached) return;
        var score = player.GetTotalScoreAtStar(reached, notesData!, 1, coreGamePlay.speedBegin, coreGamePlay.tileSizeY);
        player.GetPlayerData().SaveSongCheckpoint(key, score, reached, false);
    }

    /// <summary>The background goes on with the stars, unless the song's own moods lead it.</summary>
    private void ChangeBGAB(int star)
    {
        if (ConfigABThemeSelection.RunSelectionTheme || star is 4 or 5 || sliceAnim == null || GlobalService.Instance.IsMoodChangeAvailable) return;
        var phase = star == CrownOfTheLastLoop ? 4 : star;
        if (abtestFeverMode && coreGamePlay.IsInFeverMode()) sliceAnim.phaseBkup = phase;
        else sliceAnim.RunPhase(phase);
    }

    private void OnFeverModeActivate(Message message)
    {
        if (!ignoreFeverMess && message.data is Tint colour) sliceAnim?.RunBgFeverMode(colour != Tint.White);
    }
}
