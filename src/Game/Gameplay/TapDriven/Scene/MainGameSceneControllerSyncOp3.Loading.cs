/*
 * Takes the scene from its opening to the start of play. OnEnableFS subscribes to the loader and
 * the game, fills the page and starts the load, and the loader answers with progress, an error or
 * a parsed song. An error leaves the page up with its buttons on, while a parsed song runs
 * waitStartGame, which fades the page and calls StartNewGame. ChangeState keeps the state by which
 * StartNewGame refuses to run twice.
 */
using System.Collections;
using Game.App;
using Game.Config;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.LiveOps;
using Stage.Routines;
using Stage.Ui;

namespace Game.Gameplay.TapDriven;

// The song comes, and the player is told how far it is.
public partial class MainGameSceneControllerSyncOp3
{
    /// <summary>The place behind the lanes is painted meanwhile. The song does not wait for it for ever.</summary>
    private const float LongestPainting = 5;

    internal LoadingPage page = null!;

    /// <summary>Everything on the page but its sky.</summary>
    public Group told = null!;

    public UIState currentState { get; private set; }

    public override void OnEnableFS()
    {
        // Each handler is removed before it is added, so enabling again without a Disabled between
        // does not make it run twice for one event.
        levelLoader.OnSongParsed -= OnSongParsed;
        levelLoader.OnSongParsed += OnSongParsed;
        levelLoader.OnDownloadSongError -= OnSongDownloadError;
        levelLoader.OnDownloadSongError += OnSongDownloadError;
        levelLoader.OnDownloadSongProgress -= OnSongDownloading;
        levelLoader.OnDownloadSongProgress += OnSongDownloading;
        gamelogic.OnGameOver -= OnGameOver;
        gamelogic.OnGameOver += OnGameOver;
        page.Cover.ShowCover(Song?.coverUrl);
        (page.Song.Text, page.Artist.Text) = (Song?.songName ?? "", Song?.ShownSinger.ToString() ?? "");
        // To play with headphones is a task of some days.
        if (AudioDeviceDetector.Instance.HasHeadphones) DailyQuestService.Instance.ReportDailyQuest([new ReportQuestModel(DAILYQUEST_PARAM.HEADPHONE, 1)], false);
        ChangeState(UIState.Initialized);
        levelLoader.Node.IsOn = true;
        DownloadAndParseLevel();
    }

    public void DownloadAndParseLevel()
    {
        if (Song is not { } song) return;
        // Set before the loader is called, since it can fail within that call, as when offline;
        // set afterwards, it would cover the error.
        ChangeState(UIState.Downloading);
        levelLoader.DownLoadAndCacheSongData(song);
    }

    public void ChangeState(UIState state)
    {
        currentState = state;
        // The page's words are left alone here, as the song is about to start.
        if (state == UIState.TransitioningToGamePlay) return;
        var hasFailed = state is UIState.DownloadError or UIState.ParseError;
        page.Status.Text = Localization.Get(hasFailed ? "126" : state == UIState.ParsingLevelData ? "91" : "90");
        page.Buttons.IsOn = hasFailed;
    }

    internal void OnHomeButtonClicked() => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);

    protected override void Disabled()
    {
        base.Disabled();
        levelLoader.OnSongParsed -= OnSongParsed;
        levelLoader.OnDownloadSongError -= OnSongDownloadError;
        levelLoader.OnDownloadSongProgress -= OnSongDownloading;
        gamelogic.OnGameOver -= OnGameOver;
    }

    private void OnSongDownloading(float part)
    {
        page.Progress.SetQuietly(part);
        page.Percent.Text = $"{100 * part:0}%";
    }

    private void OnSongDownloadError(string error)
    {
        LogV2.LogError($"Song download failed with error: {error}");
        ChangeState(UIState.DownloadError);
        // Must follow ChangeState, which has just written the general failure text into the same
        // label.
        page.Status.Text = error;
    }

    protected virtual void OnSongParsed(bool isParsed)
    {
        OnSongDownloading(1);
        Run(waitStartGame());
    }

    private IEnumerator waitStartGame()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(0.2f);
        // Without a theme or a place the pattern does not match, so the start is held until the
        // limit has passed.
        yield return Wait.Until(static () => ChordaraGameplayData.Instance.currentThemes is { place.IsPainted: true }, LongestPainting);
        // The page's words are gone before those of the lanes come through its sky.
        yield return told.FadeTo(0, CoverSeconds);
        StartNewGame();
    }
}
