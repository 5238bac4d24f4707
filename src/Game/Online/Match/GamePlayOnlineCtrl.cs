using Game.Analytics;
using Game.App;
using Game.Charts;
using Game.Config;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Music;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Sound;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

/// <summary>Brings the song of a match onto the lanes, and hands over to the match.</summary>
/// <remarks>The scene stands in GamePlayOnlineCtrl.Template.cs.</remarks>
public sealed partial class GamePlayOnlineCtrl : SSController
{
    private const float _loadSongWeight = 0.7f;

    private GamePlayCore coreGamePlay = null!;
    private LevelLoader2 levelLoader = null!;
    private CosmeticController _Cosmetic = null!;
    private StarCrownManager starManager = null!;
    private OnlineHandleManager olnManager = null!;

    private Group canvasGroup = null!;
    private Label textLoading = null!, textPercent = null!, songName = null!, authorName = null!, banner = null!;
    private Progress progress = null!;
    private Image cover = null!;
    private Node panelButtons = null!, fakeLoadingObj = null!;

    private List<NoteData> notesData = [];
    private ConfigSongDataItem? songItem;
    private Clip? clip;
    private SliceAnim? sliceAnim;
    private float _songProgress;
    private int songRetryLoadCount;
    private bool isSetUp;

    public LoadingState songLdState { get; private set; }

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    public override void OnSet(object? data)
    {
        LogV2.Log($"[GamePlaySceneController] [OnSet] {data}");
        SSSceneManager.Instance?.DestroyInactiveScenes(Node.Name);
        SmoothSwichScene.Show(false, 0.2f);
    }

    public override void OnEnableFS()
    {
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.gameplay;
        base.OnEnableFS();
        UnRegisterEvents();
        RegisterEvents();
        Init();
    }

    public override void OnKeyBack()
    {
        if (songLdState == LoadingState.Error) OnClick_Home();
        else olnManager.OnKeyBack();
    }

    public void OnClick_Home()
    {
        panelButtons.IsOn = false;
        BattleMessage.ToMainMenu();
    }

    public void OnClick_Retry()
    {
        ShowError(false);
        if (songLdState == LoadingState.Error)
        {
            songRetryLoadCount++;
            LoadSong();
        }
        _Cosmetic.StartLoadCosmetic();
    }

    protected override void Disabled()
    {
        base.Disabled();
        UnRegisterEvents();
        GlobalService.Instance.isGamePlay = false;
        MenuMusic.Instance.PlayBGwithCache(null, 0.1f);
    }

    private void Init()
    {
        (_songProgress, songRetryLoadCount, songLdState) = (0, 0, LoadingState.Idle);
        GlobalService.Instance.isGamePlay = true;
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.loading_song);
        OnlineAnalyticHelper.LogChangeScene();
        ShowError(false);
        songName.Say(Words.Plain(Song?.songName));
        authorName.Say(Words.Plain(Song?.ShownSinger));
        cover.ShowCover(Song?.coverUrl);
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
        if (Song is { } song) levelLoader.DownLoadAndCacheSongData(song, songRetryLoadCount);
        else LoadSong_OnError(Localization.Get("128"));
    }

    private void LoadSong_OnComplete(List<NoteData> notes, ConfigSongDataItem song, Clip clip)
    {
        if (songLdState == LoadingState.Loaded) return;
        (notesData, songItem, this.clip) = (notes, song, clip);
        SongRun.Current.Take(song, levelLoader.Context);
        (songLdState, _songProgress) = (LoadingState.Loaded, 1);
        UpdateProgress();
        UpdateComplete();
        LogLoading(OnlineAnalyticHelper.STATE_EVENT.successful);
    }

    private void LoadSong_OnError(string text)
    {
        if (songLdState == LoadingState.Loaded) return;
        (songLdState, _songProgress) = (LoadingState.Error, 0);
        UpdateError(text);
        LogLoading(OnlineAnalyticHelper.STATE_EVENT.fail);
    }

    private void LogLoading(OnlineAnalyticHelper.STATE_EVENT result) => OnlineAnalyticHelper.LogEventOnlineWithResult(
        olnManager.GetRoomType() == ROOM_TYPE.NORMAL ? OnlineAnalyticHelper.ONLINEMODE_CM_LOADINGSONG : OnlineAnalyticHelper.ONLINEMODE_QM_LOADINGSONG, result);

    private void UpdateError(string text)
    {
        textLoading.Text = text;
        ShowError(true);
    }

    private void ShowError(bool isOn)
    {
        panelButtons.IsOn = isOn;
        progress.Node.IsOn = textPercent.Node.IsOn = !isOn;
        if (!isOn) textLoading.Text = "";
    }

    private void LoadSong_UpdateStatus(bool isProcessing, string text)
    {
        if (isProcessing) textLoading.Text = text;
    }

    private void LoadSong_OnProgress(float part)
    {
        // The notes come first, then the sound.
        _songProgress = (Math.Max(levelLoader.currentStep - 1, 0) + part) / 2;
        UpdateProgress();
    }

    private void UpdateProgress()
    {
        var part = Math.Min(1, _loadSongWeight * _songProgress + (1 - _loadSongWeight) * _Cosmetic.themeProgress);
        progress.ShowPart(part);
        textPercent.Text = GamePlaySceneController.PercentText(part);
    }

    /// <summary>Whatever is there last sets the game up, once.</summary>
    private void UpdateComplete()
    {
        if (isSetUp || songLdState != LoadingState.Loaded || !_Cosmetic.IsThemesReady()) return;
        isSetUp = true;
        SetupGame();
    }

    private void SetupGame()
    {
        var song = songItem!;
        _Cosmetic.ApplyThemes();
        var tileSet = _Cosmetic.GetTileSet();
        coreGamePlay.tileProvider?.Use(tileSet);
        if (tileSet.tileLose is { } mark) GamePlayLoseLogic.Instance.SetSpriteLose(ExtendedGameObject.Instantiate(mark, null));
        LogV2.Log("OnFinished_PrepareData");
        coreGamePlay.Setup(song.str_SongClip, song.str_SongSpeed, song.beginDistanceBySecond, song.gameSpeedBegin, song.isChangePitch, notesData, clip);
        canvasGroup.BlocksPresses = false;
        canvasGroup.FadeTo(0, 1).Ease(Ease.OutCubic).OnDone(() => canvasGroup.Node.IsOn = false);
        starManager.OnGameSetUp(notesData, song, (float)(clip?.Length ?? 0));
        olnManager.OnSongParsed();
        if (GlobalService.Instance.IsNewUser()) AnalyticsHelper.Instance.LogNormalAnalytic("FN Song Start All", "From", "Online");
        AnalyticsHelper.Instance.LogSongTapStart(song, "battle_mode");
        sliceAnim?.Init();
    }

    private void SetAnimSlice(SliceAnim anim) => sliceAnim = anim;

    private void OnHideOnlineResult(Message message) => olnManager.ShowResult(message.data is not true);

    /// <summary>Names the player whose game is seen.</summary>
    private void OnFakeLoading(Message message)
    {
        var watched = message.data as string ?? "";
        fakeLoadingObj.IsOn = watched.Length > 0;
        if (watched.Length > 0) banner.Say(Words.Of("1138", watched));
    }

    /// <summary>The song has come to its end, and somebody is still to be beaten.</summary>
    private void OnEndGame(Message message)
    {
        if (olnManager.isRoomFinish) return;
        olnManager.PlayOn();
        if (!coreGamePlay.isInSpectatorMode) Toast.Show("Battle.Faster", "lightning");
    }

    private void RegisterEvents()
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
        MessageBus.Instance.Subscribe(MessageBusType.HideOnlineResult, OnHideOnlineResult);
        MessageBus.Instance.Subscribe(MessageBusType.FakeLoadingSpectator, OnFakeLoading);
        MessageBus.Instance.Subscribe(MessageBusType.EndGame, OnEndGame);
    }

    private void UnRegisterEvents()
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
        MessageBus.Instance.Unsubscribe(MessageBusType.HideOnlineResult, OnHideOnlineResult);
        MessageBus.Instance.Unsubscribe(MessageBusType.FakeLoadingSpectator, OnFakeLoading);
        MessageBus.Instance.Unsubscribe(MessageBusType.EndGame, OnEndGame);
    }
}
