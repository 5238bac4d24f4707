using Game.App;
using Game.Charts;
using Game.Config;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Sound;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>A scene with a song on its lanes. It brings in the notes, the sound and the looks, and tells the player how far they are.</summary>
public abstract class SongLoadingController : SSController
{
    private const float AllButUnpacked = 0.9f;

    // What the scene's template brings.
    public GamePlayCore coreGamePlay = null!;
    public LevelLoader2 levelLoader = null!;
    public CosmeticController _Cosmetic = null!;
    /// <summary>The loading screen.</summary>
    public Group canvasGroup = null!;
    /// <summary>Everything on it but its sky.</summary>
    public Group loadingWords = null!;
    public Label textLoading = null!, textPercent = null!;
    /// <summary>Retry and home, after an error.</summary>
    public Node panelButtons = null!;

    // What was loaded.
    public LoadingState songLdState;
    public ConfigSongDataItem? songItem;
    public List<NoteData>? notesData;
    public Clip? clip;
    public SliceAnim? sliceAnim;

    /// <summary>How often the player asked for the song again.</summary>
    protected int songRetryLoadCount;

    private double startLoadingTime;

    protected static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    /// <summary>The song is on the lanes.</summary>
    protected bool IsSetUp { get; private set; }

    protected float SongProgress { get; private set; }

    protected float SecondsLoading => (float)(Time.RealNow - startLoadingTime);

    /// <summary>How much of everything is there, from 0 to 1.</summary>
    protected abstract float PartLoaded { get; }

    protected virtual bool IsAllLoaded => songLdState == LoadingState.Loaded && _Cosmetic.IsThemesReady();

    /// <summary>The stage that was loaded for the song.</summary>
    public ThemeController? GetCurTheme() => _Cosmetic.dataTheme;

    /// <summary>Asks again for what has failed.</summary>
    public void OnClick_Retry()
    {
        textLoading.Text = "";
        ShowError(false);
        if (songLdState == LoadingState.Error)
        {
            songRetryLoadCount++;
            LoadSong();
        }
        else if (songLdState == LoadingState.Loaded)
        {
            LoadRest();
        }
        _Cosmetic.StartLoadCosmetic();
    }

    internal static string PercentText(float part) => $"{MathF.Round(part * 10000) / 100:0}%";

    /// <summary>Everything is there: the song goes onto the lanes.</summary>
    protected abstract void SetupGame();

    /// <summary>Where <see cref="ShowPart"/> shows it.</summary>
    protected abstract Node ProgressBar { get; }

    protected abstract void ShowPart(float part);

    protected abstract void LogLoading(bool isLoaded);

    protected virtual void Fetch(ConfigSongDataItem song) => levelLoader.DownLoadAndCacheSongData(song, songRetryLoadCount);

    /// <summary>Loads what only some songs need.</summary>
    protected virtual void LoadRest()
    {
    }

    protected void BeginLoading()
    {
        ListenToLoading();
        (SongProgress, songRetryLoadCount, songLdState) = (0, 0, LoadingState.Idle);
        GlobalService.Instance.isGamePlay = true;
        ShowError(false);
        LoadSong();
        _Cosmetic.StartLoadCosmetic();
    }

    /// <param name="screen">Switched off when nothing of it is left.</param>
    protected void FadeLoadingScreen(Node screen)
    {
        // What lies below can be played while the rest of it fades.
        canvasGroup.BlocksPresses = false;
        loadingWords.FadeTo(0, Motions.LeaveSeconds);
        canvasGroup.FadeTo(0, 1).Ease(Ease.OutCubic).OnDone(() => screen.IsOn = false);
    }

    protected void LoadSong_OnProgress(float part)
    {
        // Notes and sound come one after the other, each from 0 to 1; the bar goes through once, and ends with the unpacked sound.
        SongProgress = Math.Min((Math.Max(levelLoader.currentStep - 1, 0) + part) / 2, AllButUnpacked);
        UpdateProgress();
    }

    protected void UpdateError(string text)
    {
        textLoading.Text = text.Length > 0 ? text : Localization.Get("Loading.Unknown");
        ShowError(true);
    }

    /// <summary>Called by whatever is ready; the last one sets the game up, once.</summary>
    protected virtual void UpdateComplete()
    {
        if (IsSetUp || !IsAllLoaded) return;
        IsSetUp = true;
        SetupGame();
    }

    private void ListenToLoading()
    {
        levelLoader.OnSongParsed += LoadSong_OnComplete;
        levelLoader.OnDownloadSongError += LoadSong_OnError;
        levelLoader.OnUpdateStatus += LoadSong_UpdateStatus;
        levelLoader.OnDownloadSongProgress += LoadSong_OnProgress;
        levelLoader.OnMidiParsed += _Cosmetic.OnParsedMidiCompleted;
        _Cosmetic.OnError += UpdateError;
        _Cosmetic.OnProgress += UpdateProgress;
        _Cosmetic.OnFinish += UpdateComplete;
        _Cosmetic.OnLoadedSliceAnim += SetAnimSlice;
        UntilDisabled(StopListeningToLoading);
    }

    private void StopListeningToLoading()
    {
        levelLoader.OnSongParsed -= LoadSong_OnComplete;
        levelLoader.OnDownloadSongError -= LoadSong_OnError;
        levelLoader.OnUpdateStatus -= LoadSong_UpdateStatus;
        levelLoader.OnDownloadSongProgress -= LoadSong_OnProgress;
        levelLoader.OnMidiParsed -= _Cosmetic.OnParsedMidiCompleted;
        _Cosmetic.OnError -= UpdateError;
        _Cosmetic.OnProgress -= UpdateProgress;
        _Cosmetic.OnFinish -= UpdateComplete;
        _Cosmetic.OnLoadedSliceAnim -= SetAnimSlice;
    }

    private void SetAnimSlice(SliceAnim anim)
    {
        sliceAnim = anim;
        if (!anim.bInitialized) anim.Init();
    }

    private void LoadSong()
    {
        if (songLdState == LoadingState.Loading)
        {
            LogV2.LogWarning("Invalid song loading state!");
            return;
        }
        SongProgress = 0;
        songLdState = LoadingState.Loading;
        startLoadingTime = Time.RealNow;
        if (Song is { } song) Fetch(song);
        else LoadSong_OnError(Localization.Get("128"));
    }

    private void LoadSong_OnComplete(List<NoteData> notes, ConfigSongDataItem song, Clip clip)
    {
        // A late answer must not put the song in a second time.
        if (songLdState == LoadingState.Loaded) return;
        (notesData, songItem, this.clip) = (notes, song, clip);
        SongRun.Current.Take(song, levelLoader.Context);
        // It came after all. Where the looks have failed, the player still has to be asked.
        if (songLdState == LoadingState.Error) ShowError(false);
        songLdState = LoadingState.Loaded;
        SongProgress = 1;
        UpdateProgress();
        LoadRest();
        UpdateComplete();
        LogLoading(true);
    }

    private void LoadSong_OnError(string text)
    {
        if (songLdState == LoadingState.Loaded) return;
        SongProgress = 0;
        songLdState = LoadingState.Error;
        UpdateError(text);
        LogLoading(false);
    }

    /// <summary>The buttons, or the progress that they take the place of.</summary>
    private void ShowError(bool isOn)
    {
        panelButtons.IsOn = isOn;
        ProgressBar.IsOn = textPercent.Node.IsOn = !isOn;
    }

    private void LoadSong_UpdateStatus(bool isProcessing, string text)
    {
        if (isProcessing) textLoading.Text = text;
    }

    private void UpdateProgress()
    {
        var part = Math.Min(PartLoaded, 1);
        ShowPart(part);
        textPercent.Text = PercentText(part);
    }
}
