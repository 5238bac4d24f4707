using System.Text.Json;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Onboarding;
using Game.Profile;
using Game.Results;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using GameScenes = Game.Core.Scenes;

namespace Desktop;

/// <summary>Opens the first song and, where the program plays by itself, does what a player would do between the songs.</summary>
internal sealed class SongRuns : Component
{
    private const float BeforeStart = 1.6f, BeforeClose = 3.5f, BeforeAnswer = 1.5f, BeforeNext = 4, BetweenLooks = 0.2f;

    private double lookAt, actAt;
    private object? actedOn;

    public LaunchOptions Options { get; set; } = new();

    public bool WasPlayedToEnd { get; private set; }

    /// <summary>The song that was asked for is there.</summary>
    public bool HasSong { get; private set; } = true;

    /// <summary>By its id or the name of its chart; without either the first of the catalogue, and for a new player the song to learn with.</summary>
    public static ConfigSongDataItem? FindSong(string? wanted)
    {
        var config = ConfigManager.Instance;
        var songs = config.configSongData?.GetAllSongInRecord() ?? [];
        if (wanted == null)
            return (PlayerDataService.Instance.isTutorialDone ? null : config.configTutorialSongData?.GetSongDataItemById(-1)) ?? songs.FirstOrDefault();
        return songs.Concat(config.configTutorialSongData?.GetAllSongInRecord() ?? []).FirstOrDefault(song => song.IdToString == wanted
            || Path.GetFileNameWithoutExtension(song.urlNoteData).Equals(wanted, StringComparison.OrdinalIgnoreCase));
    }

    protected override void Started()
    {
        GameConsts.isPlayAuto = Options.Autoplay;
        if (Options.Shots is { } folder) Node.Add<Moments>(it => (it.Folder, it.LosesOnce) = (folder, Options is { Autoplay: true, Once: false }));
        SongRun.Ended += OnEnded;
        if (FindSong(Options.Song) is not { } first)
        {
            Console.Error.WriteLine($"There is no song \"{Options.Song}\".");
            HasSong = false;
            Loop.Quit();
            return;
        }
        GlobalService.Instance.SetSongToPlay(first, first.ActionPhase, GAME_PLAY_MODE.NORMAL, "launch", "");
        SceneManager.Instance.OpenScene(GameScenes.GamePlay);
    }

    protected override void Destroyed() => SongRun.Ended -= OnEnded;

    protected override void Update()
    {
        if (!Options.Autoplay && !Options.Once || Time.RealNow < lookAt) return;
        lookAt = Time.RealNow + BetweenLooks;
        if (!LeaveRun() && !(Options.Autoplay && PlayOn())) actedOn = null;
    }

    /// <summary>Answers what comes at the end of a run.</summary>
    private bool LeaveRun()
    {
        if (Seen<ContinuePopUpAB_Apr1>() is { } offer) return Do(offer, BeforeAnswer, Options.Once ? offer.FinishGame : offer.ContinueGameFree);
        return Seen<ResultSceneController>() is { } result && Do(result, BeforeNext, Options.Once ? Loop.Quit : result.OnNextClick);
    }

    /// <summary>Closes the lessons, and taps the tile that the song waits for.</summary>
    private bool PlayOn()
    {
        if (Seen<MusicalizationTut>() is { IsShown: true } tiles) return Do(tiles, BeforeClose, tiles.OnCloseClick);
        if (Seen<TutorialImprov>() is { IsShown: true } lesson) return Do(lesson, BeforeClose, lesson.OnCloseClick);
        if (Seen<PerfectAreaOnboardingPopup>() is { } line) return Do(line, BeforeAnswer, line.ButtonNoThanks_OnClick);
        if (Seen<TileStart>() is { } start) return Do(start, BeforeStart, () => Tap(start.lane));
        return WaitingTile() is { } tile && Do(tile, BeforeAnswer, () => Tap(tile.lane));
    }

    private static T? Seen<T>() where T : Component => SceneTree.Find<T>(hidden: false);

    /// <summary>Acts on what has come, after a moment in which it can be seen, and again should it still be there.</summary>
    private bool Do(object on, float delay, Action act)
    {
        if (actedOn != on) (actedOn, actAt) = (on, Time.RealNow + delay);
        if (Time.RealNow < actAt) return true;
        actAt = Time.RealNow + delay;
        act();
        return true;
    }

    /// <summary>The tile with which a revived run goes on.</summary>
    private static TileBase? WaitingTile() =>
        GamePlayCore.GetInstance(false) is { isPlaying: false, isEnded: false, noteStartClicked: true } engine ? engine.activeTiles.Find(static tile => !tile.isHit) : null;

    private static void Tap(int lane)
    {
        var place = LaneKeys.PlaceOf(lane);
        PointerHub.Press(0, place, PlatformClock.Now);
        PointerHub.Release(0, place, PlatformClock.Now);
    }

    private void OnEnded(SongRun run)
    {
        WasPlayedToEnd = run.Outcome == RunOutcome.Completed;
        if (!Options.Once) return;
        Console.WriteLine(JsonSerializer.Serialize(new
        {
            song = run.Song?.songName,
            stars = run.Stars,
            score = run.Score,
            perfect = run.Perfect,
            misses = run.Misses,
            end = run.EndReason,
        }));
    }
}
