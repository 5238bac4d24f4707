using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

/// <summary>Shows what a finished run brought and leads on: again, the next song or home.</summary>
/// <remarks>In which order it comes into sight is in ResultSceneController.Showing.cs.</remarks>
public partial class ResultSceneController : SSController
{
    public Label lbSongName = null!, lbArtistName = null!, textScore = null!, textBest = null!;
    public Image cover = null!;
    public Image[] stars = [], crowns = [];
    public Node crownRow = null!, newBest = null!;
    /// <summary>Perfect, great, good and cool or missed, in this order.</summary>
    public Label[] counts = [];

    /// <summary>Glad about three stars, and a little sad below.</summary>
    public Image mascot = null!;
    public ResultSuggestSong suggestSong = null!;
    public GroupBtnVoziControll buttons = null!;

    private bool isLeaving;

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    /// <summary>The page stands, and begins to tell.</summary>
    public static event Action<ResultSceneController>? Opened;

    /// <summary>The run is told, and what to do next is in sight. Features add what it brought them.</summary>
    public static event Action<ResultSceneController>? Told;

    /// <summary>Offers that were shown; their use is reported.</summary>
    public static HashSet<string> PopupShowed { get; } = [];

    public static void CheckAndSentEvent(string id)
    {
        if (PopupShowed.Contains(id)) AnalyticsHelper.Instance.LogNormalAnalytic("promotion_system_success", "item", id);
    }

    public override void OnSet(object? data)
    {
        isLeaving = false;
        isInTutorial = SongRun.Current.IsFirst;
        SmoothSwichScene.Show(false, 0.3f);
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.result;
        ShowSong(Song?.songName, Song?.ShownSinger.ToString(), Song?.coverUrl);

        var star = Math.Min(Counter.star, 3);
        var crown = Math.Max(Counter.star - 3, 0);
        GlobalService.Instance.CurrentSessionSongPlay = null;
        suggestSong.Collect();
        InitProgressMap();
        VOZIAnalytics.Instance.GetData(buttons.SetupItem);
        Plan(star, crown, SongRun.Current.IsBest);
        foreach (var (label, count) in counts.Zip((data as ICountHits)?.Hits ?? [Counter.pefect, Counter.great, Counter.good, Counter.miss])) label.Text = count.ToString();
        Fault.Raise(Opened, this);
    }

    public void OnReplayClick()
    {
        if (isLeaving || Song is not { } song) return;
        isLeaving = true;
        GlobalService.Instance.CurrentSongPlayType = "replay";
        AnalyticsHelper.Instance.LogSongClick(song, "normal");
        GlobalService.Instance.ResetDataForNewGame();
        AnalyticsHelper.Instance.LogSongReplayResult(true, song.indexSong, song);
        AnalyticsHelper.Instance.LogSongReplay3StarsResult(song);
        IDFAHelper.CheckAndShowPopupToPlay(static () => SceneManager.Instance.SetSmoothChangeToMainGameRepLay(), "playclick");
    }

    /// <summary>Plays the suggested song, or opens it for a video first.</summary>
    public void OnNextClick()
    {
        if (isLeaving || suggestSong.firstSong is not { } next) return;
        if (SongCardUGUI.checkSongUnlock(next)) PlaySong(next, "next_btn");
        else AdHelper.Instance.UnlockSongsWithVideo(next, "ResultScene", "next_btn");
    }

    /// <param name="from">What led to it.</param>
    public void PlaySong(ConfigSongDataItem next, string from)
    {
        if (isLeaving) return;
        isLeaving = true;
        var hub = GlobalService.Instance;
        hub.detailedSongLocation = hub.GetDetailSongLoc(1, "");
        hub.CurrentSongPlayType = "next_result";
        AnalyticsHelper.Instance.LogSongClick(next, "normal");
        hub.SetSongToPlay(next, next.ActionPhase, GAME_PLAY_MODE.NORMAL, from, "");
        SceneManager.Instance.SetSmoothChangeToMainGame();
    }

    /// <summary>A few diamonds for a video.</summary>
    public void ShowVideoReward()
    {
        if (!isLeaving) AdHelper.Instance.ShowRewardedVideoAds(TypeReward.Ruby, "ResultScene", "diamond_result");
    }

    public void Menu()
    {
        if (isLeaving) return;
        isLeaving = true;
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
    }

    /// <summary>Whoever hurried out of the song still sees what it brought before the next press leads home.</summary>
    public override void OnKeyBack()
    {
        if (SSSceneManager.Instance is not { M_IsBusy: false } stack || stack.GetIsLoadingShield()) return;
        if (nextStep < steps.Count) ShowAll();
        else Menu();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        buttons.LogEventWhenLeft();
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.UnlockSongWithVideo, OnNextUnlocked);
        this.Hear(MessageBusType.DiamondChanged, OnDiamonds);
    }

    protected override void Disabled()
    {
        base.Disabled();
        StopTimer();
    }

    private void OnNextUnlocked(Message message)
    {
        if (GlobalService.Instance.isWatchAdSOTD || suggestSong.firstSong is not { } next || next.id < 1 || next.id != AdHelper.Instance.songIdToUnlock.id) return;
        if (SongCardUGUI.CountVideo(next)) PlaySong(next, "next_btn");
        else suggestSong.Collect();
    }

    private static void OnDiamonds(Message message)
    {
        if (message.data is ChangedData { AddedData: > 0 } change && SceneTree.Find<GotReward>(hidden: false) == null)
            Toast.Show(Words.Plain($"+{change.AddedData:N0}"), "items/diamond");
    }
}
