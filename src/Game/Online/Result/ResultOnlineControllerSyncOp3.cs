using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.LiveOps;
using Game.Profile;
using Game.Social;
using Stage.Nodes;
using Stage.Storage;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

/// <summary>The result of a match: the places as they stand while the others still play, and then for good.</summary>
/// <remarks>What it leaves in the profile is in ResultOnlineControllerSyncOp3.Recording.cs, where it leads in ResultOnlineControllerSyncOp3.Actions.cs.</remarks>
public sealed partial class ResultOnlineControllerSyncOp3 : ClientHandler
{
    private const string TimeKey = "INC_TIME_GAMEPLAY_MP";
    private const float BeforeIntroduction = 3.5f;

    private bool firstTimeEnable = true, isLoginFBFromStart, isRankReplayClicked, abtestRankIntro;

    /// <summary>How the match stands.</summary>
    internal BattleStanding Standing = null!;

    /// <summary>Whoever leaves needs the server no longer.</summary>
    internal Action CloseConnection = null!;

    /// <summary>The places are shown; they may still change.</summary>
    public bool isSetup { get; private set; }

    public bool isFinishRoom { get; private set; }

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    private static AnalyticsHelper Reports => AnalyticsHelper.Instance;

    public bool CanBack() => btnClose.IsVisible;

    /// <summary>Closes the result, unless something else is under way.</summary>
    public void OnKeyBack()
    {
        if (SSSceneManager.Instance is { M_IsBusy: false } stack && !stack.GetIsLoadingShield() && Node.IsVisible && CanBack()) CloseResult();
    }

    /// <summary>The player is out, or the match is over.</summary>
    public void Setup()
    {
        if (Standing.Players.Count == 0) return;
        if (isSetup)
        {
            RefreshUI();
            return;
        }
        isLoginFBFromStart = FacebookManager.Instance.IsLogin();
        ShowSong();
        ShowReplay();
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.result);
        if (Standing.IsRanked && ConfigManager.Instance.configs is not { isEnableMakingOnline: false }) Reports.LogNormalAnalytic("MP_quickmatch_end");
        Node.IsOn = true;
        headline.Say("191");
        RefreshUI();
        EnterRows();
        isSetup = true;
        OnlineAnalyticHelper.LogEventOnlineWithType(OnlineAnalyticHelper.ONLINEMODE_SONGEND, !Standing.IsRanked);
        Reports.LogSongResult(Song, "battle_mode");
        if (Counter.time_played > 15) Reports.Log_Me_Result(Song, Counter.score, Counter.totalTiles > 0 ? 100d * Counter.tile_hit / Counter.totalTiles : 0, 0, "battle_mode");
    }

    public void RefreshUI()
    {
        btnClose.IsOn = true;
        for (var i = 0; i < listItem.Length; i++)
        {
            listItem[i].Node.IsOn = i < Standing.Players.Count;
            if (listItem[i].Node.IsOn) listItem[i].RefreshItem(Standing, Standing.Players[i]);
        }
        glide.Follow(Standing.Players);
    }

    /// <param name="place">The player's own, from 0.</param>
    public void OnFinish(int place)
    {
        if (isFinishRoom) return;
        // Nobody plays any more: now is the time.
        ImageFactory.FlushMemory();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        var wasHidden = !isSetup || !Node.IsOn;
        Setup();
        isFinishRoom = true;
        // Whether to leave before the end is no question any more.
        SceneManager.Instance.Close(Scenes.MessagePopup);
        Node.IsOn = true;
        btnShare.IsOn = ConfigManager.Instance.configsFrb is { useFacebookLogin: true };
        RefreshUI();
        for (var i = 0; i < Math.Min(listItem.Length, Standing.Players.Count); i++) listItem[i].ShowRubyResult(Standing, Standing.Players[i]);
        if (wasHidden) EnterRows();
        Celebrate(place);
        ShowNotes();
        OnProgressRecordWinLose(ShowNews);
        if (!Standing.IsRanked && Standing.IsHost) Run(DisconnectMasterIfThrow());
        APIRankingController.RankingData.SetPlayed();
        APIRankingController.RankingData.SetLastTimePlayed();
        if (!isLoginFBFromStart && FacebookManager.Instance.IsLogin()) AddRankPoint();
        if (place == 0 && Standing.IsRanked) QuestManager.Instance.CountQuest(QuestType.WinQuickMatch, 1, true);
        if (!ShowIntroduction()) ShowQuests();
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.FinishGetInfoFacebook, OnSignedIn);
        foreach (var kind in afterIntroduction) this.Hear(kind, OnIntroduced);
        // Whoever comes back from watching others has seen the rest.
        if (!firstTimeEnable) return;
        firstTimeEnable = false;
        abtestRankIntro = Standing.IsRanked && BattleRankingTutorial.IsOffered && Preferences.GetInt(BattleRankingTutorial.PREF_BATTLE_TUT) == 1;
        var total = Preferences.GetFloat(TimeKey, 1) + Counter.time_played;
        Preferences.SetFloat(TimeKey, total);
        Reports.AddFirebaseUserProperties("TimeMP", total.ToString(System.Globalization.CultureInfo.InvariantCulture));
        ShowFavourite();
    }

    protected override void Disabled()
    {
        base.Disabled();
        if (isSetup) KeepFavourite();
    }

    /// <summary>After each of them nothing lies over the result any more.</summary>
    private static readonly MessageBusType[] afterIntroduction =
        [MessageBusType.CloseBattleRankingTut, MessageBusType.PlayerDataSyncFinished, MessageBusType.LoginParseFailed, MessageBusType.FacebookLoginFailed];

    private void OnIntroduced(Message message) => ShowQuests();

    private void ShowQuests() => ResultQuestUI.Show(this.Box(), fromTop: true);

    /// <summary>After the first ranked battle the season shows what it was for.</summary>
    private bool ShowIntroduction()
    {
        if (!abtestRankIntro || isRankReplayClicked || Array.Find(listItem, static row => row.isMe) is not { } own) return false;
        abtestRankIntro = false;
        // The result is to be seen first.
        Tween.Call(BeforeIntroduction, () => SceneManager.Instance.OpenPopup(Scenes.BattleRankingTutorial, new List<Box> { own.Box, replay.Box }), this).RealTime();
        return true;
    }

    /// <summary>The player has signed in on the result: what they have won is kept after all.</summary>
    private void OnSignedIn(Message message)
    {
        foreach (var row in listItem)
            if (row.isMe) row.HideLogin();
        var (service, profile) = (PlayerDataService.Instance, PlayerDataService.Instance.GetPlayerData());
        UpdateProfile(service.GetEloSystem(), service.GetOnlineWin(), service.GetOnlineLose(), true);
        if (service.CurrentBattleUser is { } user && !string.IsNullOrEmpty(profile.facebook_id)) (user.user_id, user.user_name) = (profile.facebook_id, profile.facebook_name);
        if (isFinishRoom && Standing.IsRanked) AddRankPoint();
    }
}
