/*
 * Loads the song of a match, shows how far it has come, and then passes control to the match
 * manager. OnEnableFS listens for the messages of the match, writes the song's names and cover,
 * and starts the loading; SetupGame puts the loaded song on the lanes and reports to olnManager,
 * which runs the match from there. After that this class only passes messages on: whether the
 * result is seen, whose game is watched, and that the song has run out.
 */
using Game.Analytics;
using Game.App;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Music;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>Brings the song of a match onto the lanes, and hands over to the match.</summary>
/// <remarks>The scene stands in GamePlayOnlineCtrl.Template.cs.</remarks>
public sealed partial class GamePlayOnlineCtrl : SongLoadingController
{
    private const float _loadSongWeight = 0.7f;

    private StarCrownManager starManager = null!;
    private OnlineHandleManager olnManager = null!;

    private Label songName = null!, authorName = null!, banner = null!;
    private Progress progress = null!;
    private Image cover = null!;
    private Node fakeLoadingObj = null!;

    /// <summary>
    /// The song weighs 0.7 and the themes the remaining 0.3, so the sum reaches 1 only when both
    /// are done. With half the song and all of the themes it is 0.35 + 0.3 = 0.65.
    /// </summary>
    protected override float PartLoaded => _loadSongWeight * SongProgress + (1 - _loadSongWeight) * _Cosmetic.themeProgress;

    protected override Node ProgressBar => progress.Node;

    public override void OnSet(object? data)
    {
        LogV2.Log($"[GamePlayOnlineCtrl] [OnSet] {data}");
        SSSceneManager.Instance?.DestroyInactiveScenes(Node.Name);
        SmoothSwichScene.Show(false, 0.2f);
    }

    public override void OnEnableFS()
    {
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.gameplay;
        base.OnEnableFS();
        this.Hear(MessageBusType.HideOnlineResult, OnHideOnlineResult);
        this.Hear(MessageBusType.FakeLoadingSpectator, OnFakeLoading);
        this.Hear(MessageBusType.EndGame, OnEndGame);
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.loading_song);
        OnlineAnalyticHelper.LogChangeScene();
        songName.Say(Words.Plain(Song?.songName));
        authorName.Say(Song?.ShownSinger ?? default);
        cover.ShowCover(Song?.coverUrl);
        BeginLoading();
    }

    public override void OnKeyBack()
    {
        // After a failed loading there is no match to ask about, so the key leads straight home;
        // otherwise the manager passes it to the result.
        if (songLdState == LoadingState.Error) OnClick_Home();
        else olnManager.OnKeyBack();
    }

    public void OnClick_Home()
    {
        // The buttons go first, so that a second press cannot ask for the menu again.
        panelButtons.IsOn = false;
        BattleMessage.ToMainMenu();
    }

    protected override void Disabled()
    {
        base.Disabled();
        GlobalService.Instance.isGamePlay = false;
        MenuMusic.Instance.PlayBGwithCache(null, 0.1f);
    }

    protected override void ShowPart(float part) => progress.ShowPart(part);

    protected override void LogLoading(bool isLoaded) => OnlineAnalyticHelper.LogEventOnlineWithResult(
        olnManager.GetRoomType() == ROOM_TYPE.NORMAL ? OnlineAnalyticHelper.ONLINEMODE_CM_LOADINGSONG : OnlineAnalyticHelper.ONLINEMODE_QM_LOADINGSONG,
        isLoaded ? OnlineAnalyticHelper.STATE_EVENT.successful : OnlineAnalyticHelper.STATE_EVENT.fail);

    /// <summary>
    /// Needs the song item and its notes; a missing clip is tolerated and counts as length 0. The
    /// themes are applied before the tile set is asked for, and the engine is set up before
    /// OnSongParsed. That call tells the server the player is ready, and the countdown that may
    /// follow ends in StartGame on this same engine.
    /// </summary>
    protected override void SetupGame()
    {
        var song = songItem!;
        _Cosmetic.ApplyThemes();
        var tileSet = _Cosmetic.GetTileSet();
        coreGamePlay.tileProvider?.Use(tileSet);
        if (tileSet.tileLose is { } mark) GamePlayLoseLogic.Instance.SetSpriteLose(ExtendedGameObject.Instantiate(mark, null));
        LogV2.Log("OnFinished_PrepareData");
        coreGamePlay.Setup(song.str_SongClip, song.str_SongSpeed, song.beginDistanceBySecond, song.gameSpeedBegin, song.isChangePitch, notesData!, clip);
        FadeLoadingScreen(canvasGroup.Node);
        starManager.OnGameSetUp(notesData!, song, (float)(clip?.Length ?? 0));
        olnManager.OnSongParsed();
        if (GlobalService.Instance.IsNewUser()) AnalyticsHelper.Instance.LogNormalAnalytic("FN Song Start All", "From", "Online");
        AnalyticsHelper.Instance.LogSongTapStart(song, "battle_mode");
        sliceAnim?.Init();
    }

    /// <summary>
    /// Only a message that carries true hides the result; false, null or anything else shows it.
    /// </summary>
    private void OnHideOnlineResult(Message message) => olnManager.ShowResult(message.data is not true);

    /// <summary>Names the player whose game is seen.</summary>
    private void OnFakeLoading(Message message)
    {
        // Anything but a text with letters in it takes the plate away, and the banner then keeps
        // its old words unseen.
        var watched = message.data as string ?? "";
        fakeLoadingObj.IsOn = watched.Length > 0;
        if (watched.Length > 0) banner.Say(Words.Of("1138", watched));
    }

    /// <summary>The song has come to its end, and somebody is still to be beaten.</summary>
    private void OnEndGame(Message message)
    {
        // PlayOn makes the same check, but here it also holds back the toast, which would urge on
        // a player whose match is over.
        if (olnManager.isRoomFinish) return;
        olnManager.PlayOn();
        if (!coreGamePlay.isInSpectatorMode) Toast.Show("Battle.Faster", "lightning");
    }
}
