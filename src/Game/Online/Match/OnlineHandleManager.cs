using Game.Analytics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.LiveOps;
using Game.Profile;
using Game.Results;
using Stage.Nodes;
using Stage.Storage;
using Stage.Tweens;

namespace Game.Online;

/// <summary>Runs a match: begins it when all are ready, tells the server how the player does, and ends it as the server says.</summary>
/// <remarks>What is reported is in OnlineHandleManager.Scores.cs, how it ends in OnlineHandleManager.Ending.cs, and what goes wrong in OnlineHandleManager.Faults.cs.</remarks>
public sealed partial class OnlineHandleManager : ClientHandler
{
    private const string PlayedKey = "PLAY_ONLINE_MODE";

    /// <summary>The four beats of the count down.</summary>
    private const float Beat = 0.8f;

    // What the scene's template brings.
    internal WaittingPanelControll waittingPlayerCtrl = null!;
    internal CountDownController countdown = null!;
    internal PlayerInGameController ingameCtrl = null!;
    internal ResultOnlineControllerSyncOp3 result = null!;
    internal GamePlayCore engine = null!;
    internal Node winEffect = null!, backBtn = null!, emoticonBtn = null!, emoChoices = null!;

    private bool isAppHasPause, hasBegun;

    /// <summary>This player has won; what happens on the lanes after that costs nothing.</summary>
    public static bool isWinning { get => GamePlayLoseLogic.IsWon; private set => GamePlayLoseLogic.IsWon = value; }

    public BattleStanding Standing { get; } = new();

    /// <summary>The server has ended the match.</summary>
    public bool isRoomFinish => Standing.IsFinished;

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    private static AnalyticsHelper Reports => AnalyticsHelper.Instance;

    private bool IsCustom => !Standing.IsRanked;

    public ROOM_TYPE GetRoomType() => Standing.Type;

    /// <summary>The song is on the lanes.</summary>
    public void OnSongParsed()
    {
        Reports.LogOnline("MP Player Song Ready", "");
        Reports.LogOnline("MP Player Ready Play", "");
        Ready2Play();
        Reports.LogTimeMoveToGPToReadySong();
        waittingPlayerCtrl.RefreshSyncUI(Standing);
    }

    public void OnKeyBack() => result.OnKeyBack();

    public void ShowEmoticon() => emoChoices.IsOn = !emoChoices.IsOn;

    public void SendEmoticon(int emo)
    {
        emoChoices.IsOn = false;
        ShowEmo(emo);
    }

    protected override void Enabled()
    {
        base.Enabled();
        SubscribeMessage();
        isWinning = false;
        Reports.LogNormalAnalytic("Battle Mode click");
        Preferences.SetInt(PlayedKey, 0);
        Standing.Take(Room, Sid);
    }

    protected override void Disabled()
    {
        base.Disabled();
        UnsubscribeMessage();
        isWinning = false;
    }

    protected override void Noticed(AppNotice notice) => isAppHasPause |= notice == AppNotice.Paused;

    protected override void OnRoomInfoStatus(RoomServerData room) => Standing.Take(room, Sid);

    protected override void OnRoomSyncStatus(RoomServerData room)
    {
        Standing.Take(room, Sid);
        // The song runs by now, and nobody is waited for any more.
        if (!hasBegun) waittingPlayerCtrl.RefreshSyncUI(Standing);
    }

    protected override void OnRoomReadyToPlay()
    {
        if (hasBegun) return;
        hasBegun = true;
        ingameCtrl.Setup(Standing);
        ingameCtrl.Refresh(Standing);
        waittingPlayerCtrl.Node.IsOn = false;
        countdown.StartCountDown(Begin);
        for (var i = 0; i < 4; i++)
        {
            var isLast = i == 3;
            Tween.Call(i * Beat, () => PlayBeat(isLast), this).RealTime();
        }
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.actionphase);
        OnlineAnalyticHelper.LogWaitingTime();
        Reports.LogOnline("MP Player Battle Start", "");
        Reports.LogTimeReadySongToBattleReady();
        Reports.LogBattlePlayerInfo(PlayerDataService.Instance.GetPlayerData().Level, Room?.songData?.songId ?? 0);
        VOZIAnalytics.SetBattleModePlay();
        QuestManager.Instance.CountQuest(IsCustom ? QuestType.PlayCustomMatch : QuestType.PlayQuickMatch, 1, true);
    }

    private static void PlayBeat(bool isLast)
    {
        if (isLast) AudioEffectManager.Instance.PlayGameStartSfx();
        else AudioEffectManager.Instance.PlayCountDownTick();
    }

    private void Begin()
    {
        countdown.Node.IsOn = false;
        if (Song is { } song && !PlayerDataService.Instance.IsTapStarted(song.id))
        {
            PlayerDataService.Instance.SetTapStarted(song.id);
            Reports.LogSongTapStartUnique(song, "normal");
        }
        engine.StartGame();
        OnlineAnalyticHelper.LogEventOnlineWithType(OnlineAnalyticHelper.ONLINEMODE_SONGSTART, IsCustom);
        OnlineAnalyticHelper.CountSongStart(IsCustom);
    }
}
