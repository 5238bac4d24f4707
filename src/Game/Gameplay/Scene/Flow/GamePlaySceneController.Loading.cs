using System.Collections;
using Game.Analytics;
using Game.App;
using Game.Charts;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Music;
using Game.Profile;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Sound;

namespace Game.Gameplay.Scene;

// From the chosen song to its notes and its sound.
public partial class GamePlaySceneController
{
    private const float WAIT_DOWNLOAD_TIMER = 15, _loadSongWeight = 0.4f, AllButUnpacked = 0.9f;

    private double startLoadingTime;
    private float _songProgress, waitTimer;
    /// <summary>How often the player asked for the song again.</summary>
    private int songRetryLoadCount;
    private LevelLoader2? levelLoaderTut;
    private bool isSetUp;

    /// <summary>The first game has a lesson with a song of its own.</summary>
    private static bool IsTutorialSongNeeded => ConfigManager.Instance.configsFrb?.TutorialFlow is { phases: true } && !IsTutorialDone;

    public void OnClick_Retry()
    {
        textLoading.Text = "";
        ShowError(false);
        if (songLdState == LoadingState.Error)
        {
            songRetryLoadCount++;
            LoadSong();
        }
        else if (songLdState == LoadingState.Loaded && IsTutorialSongNeeded && notesDataTut == null)
        {
            LoadSongTutorial();
        }
        _Cosmetic.StartLoadCosmetic();
    }

    public void OnClick_Home()
    {
        panelButtons.IsOn = false;
        var lazy = LazyConfigLoader.Instance;
        if (lazy.IsUsingLazyConfigLoader)
        {
            lazy.NextLazyParseConfig += BackToMainMenu;
            LazyConfigLoader.IsStartLazyLoading = true;
        }
        else BackToMainMenu();
    }

    private static void BackToMainMenu() => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);

    private void BeginLoading()
    {
        songRetryLoadCount = 0;
        _songProgress = 0;
        songLdState = LoadingState.Idle;
        GlobalService.Instance.currentGameDifficulty = GameDifficulty.Normal;
        GlobalService.Instance.isGamePlay = true;
        ShowError(false);
        reviveParent.IsOn = false;
        songNameText.Text = Song?.songName ?? "";
        authorText.Text = Song?.ShownSinger ?? "";
        LoadCoverManual(Song?.coverUrl);
        LoadSong();
        _Cosmetic.StartLoadCosmetic();
    }

    private void LoadSong()
    {
        if (songLdState == LoadingState.Loading)
        {
            LogV2.LogWarning("Invalid song loading state!");
            return;
        }
        _songProgress = 0;
        songLdState = LoadingState.Loading;
        startLoadingTime = Time.RealNow;
        if (Song is not { } song) LoadSong_OnError(Localization.Get("128"));
        else if (abtestPredownload && PreDownloadSongManager.Instance.IsDownloading(song.GetCorrectSongId())) Run(IEWaitForPreDownload());
        else levelLoader.DownLoadAndCacheSongData(song, songRetryLoadCount);
    }

    /// <summary>The song is being fetched already; asking again would fetch it twice.</summary>
    private IEnumerator IEWaitForPreDownload()
    {
        for (waitTimer = 0; waitTimer < WAIT_DOWNLOAD_TIMER; waitTimer += Time.Delta)
        {
            LoadSong_OnProgress(0.25f * waitTimer);
            yield return null;
        }
        levelLoader.DownLoadAndCacheSongData(Song!, songRetryLoadCount);
    }

    private void OnPredownloadDone(Message message)
    {
        if (message.data is object[] and [string key, PreDownloadState state] && state != PreDownloadState.DOWNLOADING && key == Song?.GetCorrectSongId())
            waitTimer = WAIT_DOWNLOAD_TIMER + 1;
    }

    private void LoadSong_OnComplete(List<NoteData> notes, ConfigSongDataItem song, Clip clip)
    {
        // A late answer must not put the song in a second time.
        if (songLdState == LoadingState.Loaded) return;
        (notesData, songItem, this.clip) = (notes, song, clip);
        SongRun.Current.Take(song, levelLoader.Context);
        songLdState = LoadingState.Loaded;
        ShowError(false);
        _songProgress = 1;
        UpdateProgress();
        if (IsTutorialSongNeeded) LoadSongTutorial();
        else UpdateComplete();
        LogLoading("success");
    }

    private void LoadSong_OnError(string text)
    {
        if (songLdState == LoadingState.Loaded) return;
        _songProgress = 0;
        songLdState = LoadingState.Error;
        UpdateError(text);
        LogLoading("fail");
    }

    private void LogLoading(string result) =>
        AnalyticsHelper.Instance.LogLoadingResult(LoadingType.song_select_loading, Song?.songName ?? "", Time.RealNow - startLoadingTime, result);

    private void UpdateError(string text)
    {
        textLoading.Text = text.Length > 0 ? text : Localization.Get("Loading.Unknown");
        ShowError(true);
    }

    /// <summary>The buttons, or the progress that they take the place of.</summary>
    private void ShowError(bool isOn)
    {
        panelButtons.IsOn = isOn;
        progressPercent.Node.IsOn = textPercent.Node.IsOn = !isOn;
    }

    private void LoadSong_UpdateStatus(bool isProcessing, string text)
    {
        if (isProcessing) textLoading.Text = text;
    }

    /// <summary>Notes and sound come one after the other, each from 0 to 1; the bar goes through once, and ends with the unpacked sound.</summary>
    private void LoadSong_OnProgress(float progress)
    {
        _songProgress = Math.Min((Math.Max(levelLoader.currentStep - 1, 0) + progress) / 2, AllButUnpacked);
        UpdateProgress();
    }

    private void UpdateProgress()
    {
        var part = ConfigABThemeSelection.RunSelectionThemeTiles || ConfigABThemeSelection.RunSelectionTheme
            ? 0.5f * _songProgress + 0.3f * _Cosmetic.themeProgress + 0.2f * _Cosmetic.themeSelectionProgress
            : _loadSongWeight * _songProgress + (1 - _loadSongWeight) * _Cosmetic.themeProgress;
        part = Math.Min(part, 1);
        progressPercent.SetQuietly(part);
        textPercent.Text = PercentText(part);
    }

    internal static string PercentText(float part) => $"{MathF.Round(part * 10000) / 100:0}%";

    /// <summary>Called by whatever is ready; the last one sets the game up, once.</summary>
    private void UpdateComplete()
    {
        if (abtestPredownload && songItem != null) PreDownloadSongManager.Instance.UpdateSongState(songItem, PreDownloadState.DONE);
        if (isSetUp || songLdState != LoadingState.Loaded || !_Cosmetic.IsThemesReady() || (IsTutorialSongNeeded && notesDataTut == null)) return;
        isSetUp = true;
        SetupGame();
    }

    private void LoadSongTutorial()
    {
        if (levelLoaderTut == null)
        {
            levelLoaderTut = new Node("LevelLoaderTut", Node).Add<LevelLoader2>();
            levelLoaderTut.OnSongParsed += LoadTutorial_OnComplete;
            levelLoaderTut.OnDownloadSongError += UpdateError;
        }
        var next = GlobalService.Instance;
        next.tutorialSongDataItem = ConfigManager.Instance.configTutorialSongData?.GetSongDataItemById(-1) ?? next.tutorialSongDataItem;
        if (next.tutorialSongDataItem is { } song) levelLoaderTut.DownLoadAndCacheSongData(song, songRetryLoadCount);
        else UpdateError(Localization.Get("122"));
    }

    private void LoadTutorial_OnComplete(List<NoteData> notes, ConfigSongDataItem song, Clip clip)
    {
        (notesDataTut, clipTut, songItemTut) = (notes, clip, song);
        // The lesson waits at its first tile, which is then the only one that can be tapped.
        foreach (var note in notes.TakeWhile(note => note.timeAppear <= notes[0].timeAppear)) note.tutorial2_firstNote = true;
        UpdateComplete();
    }

    /// <summary>Shows the song's cover: one that ships with the game at once, one from the web when it is there.</summary>
    private void LoadCoverManual(string? url)
    {
        if (string.IsNullOrEmpty(url)) return;
        if (Art.Has(url))
        {
            coverImage.Sprite = Art.Sprite(url);
            return;
        }
        if (ImageFactory.Contains(url))
        {
            coverImage.Sprite = ImageFactory.GetWithoutCheck(url);
            return;
        }
        if (Resources2.Load_WebCache<Picture>(url, picture =>
            {
                var cover = ImageFactory.TryGetSprite(url, picture);
                if (coverImage.IsAlive() && Song?.coverUrl == url) coverImage.Sprite = cover;
            }) is { } request) request.globalId = url;
    }
}
