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
    private const float WAIT_DOWNLOAD_TIMER = 15, _loadSongWeight = 0.4f;

    private float waitTimer;
    private LevelLoader2? levelLoaderTut;

    /// <summary>The first game has a lesson with a song of its own.</summary>
    private static bool IsTutorialSongNeeded => ConfigManager.Instance.configsFrb?.TutorialFlow is { phases: true } && !IsTutorialDone;

    protected override float PartLoaded => ConfigABThemeSelection.RunSelectionThemeTiles || ConfigABThemeSelection.RunSelectionTheme
        ? 0.5f * SongProgress + 0.3f * _Cosmetic.themeProgress + 0.2f * _Cosmetic.themeSelectionProgress
        : _loadSongWeight * SongProgress + (1 - _loadSongWeight) * _Cosmetic.themeProgress;

    protected override Node ProgressBar => progressPercent.Node;

    protected override bool IsAllLoaded => base.IsAllLoaded && (!IsTutorialSongNeeded || notesDataTut != null);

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

    protected override void ShowPart(float part) => progressPercent.SetQuietly(part);

    protected override void LogLoading(bool isLoaded) =>
        AnalyticsHelper.Instance.LogLoadingResult(LoadingType.song_select_loading, Song?.songName ?? "", SecondsLoading, isLoaded ? "success" : "fail");

    protected override void Fetch(ConfigSongDataItem song)
    {
        if (abtestPredownload && PreDownloadSongManager.Instance.IsDownloading(song.GetCorrectSongId())) Run(IEWaitForPreDownload());
        else base.Fetch(song);
    }

    protected override void LoadRest()
    {
        if (IsTutorialSongNeeded && notesDataTut == null) LoadSongTutorial();
    }

    protected override void UpdateComplete()
    {
        if (abtestPredownload && songItem != null) PreDownloadSongManager.Instance.UpdateSongState(songItem, PreDownloadState.DONE);
        base.UpdateComplete();
    }

    private static void BackToMainMenu() => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);

    private void ShowSong()
    {
        GlobalService.Instance.currentGameDifficulty = GameDifficulty.Normal;
        reviveParent.IsOn = false;
        songNameText.Text = Song?.songName ?? "";
        authorText.Text = Song?.ShownSinger.ToString() ?? "";
        LoadCoverManual(Song?.coverUrl);
    }

    /// <summary>The song is being fetched already; asking again would fetch it twice.</summary>
    private IEnumerator IEWaitForPreDownload()
    {
        for (waitTimer = 0; waitTimer < WAIT_DOWNLOAD_TIMER; waitTimer += Time.Delta)
        {
            LoadSong_OnProgress(0.25f * waitTimer);
            yield return null;
        }
        base.Fetch(Song!);
    }

    private void OnPredownloadDone(Message message)
    {
        if (message.data is object[] and [string key, PreDownloadState state] && state != PreDownloadState.DOWNLOADING && key == Song?.GetCorrectSongId())
            waitTimer = WAIT_DOWNLOAD_TIMER + 1;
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
