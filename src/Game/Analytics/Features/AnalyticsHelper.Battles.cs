using Game.Config;
using Game.Profile;
using Stage.Frame;

namespace Game.Analytics;

// Battles and challenges.
public partial class AnalyticsHelper
{
    private double mPTimeBeginBattle;

    /// <summary>Off, what is known of battle rooms is not told.</summary>
    public bool useEngineAnalytics { get; set; } = true;

    /// <summary>A room begins its battle: the steps below tell how long each took.</summary>
    public void LogTimeBeginBattle() => mPTimeBeginBattle = Time.RealNow;

    public void LogTimeBeginToMovetoGP() => LogBattleStep("MP Step1  Begin To Moveto");

    public void LogTimeMoveToGPToReadySong() => LogBattleStep("MP Step2 Moveto To ReadySong");

    public void LogTimeReadySongToBattleReady() => LogBattleStep("MP Step3 ReadySong To BattleStart");

    /// <summary>How far the room's song lies above the player's level.</summary>
    public void LogBattlePlayerInfo(int userLevel, int songId)
    {
        if (!useEngineAnalytics || ConfigManager.Instance.configSongData?.GetSongDataItemById(songId) is not { } song) return;
        parameters.Clear();
        LogNormalAnalyticParamInt("MP Room Range Song", "MP Room Range Song", Math.Max(0, song.levelUnlock - userLevel));
    }

    public void LogBattlePointRange(int score, int songId) => LogNormalAnalytic("MP Player Score Range", "Song", score switch
    {
        <= 50 => "<50",
        <= 100 => "50-100",
        <= 200 => "100-200",
        <= 500 => "200-500",
        <= 1000 => "500-1000",
        <= 2000 => "1000-2000",
        <= 3000 => "2000-3000",
        _ => "3000+",
    });

    public void LogFinish(int finishTime)
    {
        LogNormalAnalyticParamInt("MP Battle Finish", "Finish_Time", finishTime);
        LogNormalAnalytic("MP Player New User");
    }

    public void LogBattleModeFinish(bool win)
    {
        LogNormalAnalytic("Battle Mode finish");
        LogAFAnalyticNotDic("Battle_Mode_Finish");
        LogNormalAnalytic(win ? "Battle Mode Win" : "Battle Mode Lose");
    }

    public void LogEventChallenge(GAME_PLAY_MODE btnMode) =>
        LogNormalAnalytic(btnMode == GAME_PLAY_MODE.CHALLENGE_BEGINNER ? "Challenge beginer" : "Challenge skilled");

    public void LogSpectatorModeSwitch() => LogNormalAnalytic("spectator_mode_switch");

    public void LogSpectatorModeClick() => LogNormalAnalytic("spectator_mode_click");

    public void LogEmoSent(string emo) => CountAs(CountNameWithDoubleM, "emo_sent", ("emo_type", emo));

    private void LogBattleStep(string name)
    {
        LogNormalAnalyticParamInt(name, "Time_Range", GetRangeTime(Time.RealNow - mPTimeBeginBattle));
        mPTimeBeginBattle = Time.RealNow;
    }
}
