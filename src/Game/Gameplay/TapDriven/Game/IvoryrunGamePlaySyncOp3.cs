/*
 * Supplies the engine-specific parts of TapDrivenGame, among them a field reset before each
 * continue; the static pause and continue orders reach the last created game through m_Instance.
 */
using Game.Analytics;
using Game.Config;
using Game.Profile;

namespace Game.Gameplay.TapDriven;

/// <summary>The game of the engine whose notes come to the height at which the player taps.</summary>
public sealed class IvoryrunGamePlaySyncOp3 : TapDrivenGame
{
    public static IvoryrunGamePlaySyncOp3? m_Instance { get; private set; }

    protected override int FirstNotes => 10;

    protected override List<float>? PartsForContinue => ConfigManager.Instance.configsFrb?.valueContinue;

    public static void GMSetGameSpeed(float newSpeed) => DeveloperOrders.SetSpeed(newSpeed);

    public static void GMSetAutoPlay(bool shouldAutoPlay) => DeveloperOrders.SetAutoPlay(shouldAutoPlay);

    public static void GMPauseGame() => m_Instance?.PauseGame();

    public static void GMContinueGame() => m_Instance?.AwaitTap();

    protected override void Created() => m_Instance = this;

    protected override void Destroyed() => m_Instance = m_Instance == this ? null : m_Instance;

    /// <summary>
    /// Runs at once in ContinueGame, after a pause as well as a loss, half a second before the next
    /// tap is awaited.
    /// </summary>
    protected override void BringBack() => field.ResetPosContinue();

    protected override void ReportStart(bool isOnline)
    {
        var next = GlobalService.Instance;
        // The tutorial is asked first, so it reports even with trial themes, which otherwise send
        // nothing; online outranks the chart list.
        if (next.isInTutorialNewUser) AnalyticsHelper.Instance.LogNormalAnalytic("FN Song Start Tutorial", "From", "Origin");
        else if (next.playmode != GAME_PLAY_MODE.TRIALTHEMES)
            AnalyticsHelper.Instance.LogNormalAnalytic("FN Song Start All", "From", isOnline ? "Online" : next.isInChartList ? "ChartList" : "Single");
    }
}
