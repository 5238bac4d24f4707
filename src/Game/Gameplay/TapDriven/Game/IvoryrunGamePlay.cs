/*
 * Gives TapDrivenGame its opening note count, continue thresholds and start event for one engine,
 * and keeps the latest created game in m_Instance for the static pause and continue orders.
 */
using Game.Analytics;
using Game.Config;
using Game.Profile;

namespace Game.Gameplay.TapDriven;

/// <summary>The game of the oldest engine, whose notes stand where their time has them.</summary>
public sealed class IvoryrunGamePlay : TapDrivenGame
{
    public static IvoryrunGamePlay? m_Instance { get; private set; }

    protected override int FirstNotes => 6;

    /// <summary>
    /// With a best score of 200, a first part of 0.5 lets the player continue from 100 points.
    /// </summary>
    protected override List<float>? PartsForContinue => ConfigManager.Instance.configs?.valueContinue;

    public static void GMSetGameSpeed(float newSpeed) => DeveloperOrders.SetSpeed(newSpeed);

    public static void GMSetAutoPlay(bool shouldAutoPlay) => DeveloperOrders.SetAutoPlay(shouldAutoPlay);

    public static void GMPauseGame() => m_Instance?.PauseGame();

    public static void GMContinueGame() => m_Instance?.AwaitTap();

    protected override void Created() => m_Instance = this;

    /// <summary>
    /// Clears only its own entry, so a game destroyed after its successor was created leaves that
    /// one reachable.
    /// </summary>
    protected override void Destroyed() => m_Instance = m_Instance == this ? null : m_Instance;

    protected override void ReportStart(bool isOnline)
    {
        if (GlobalService.Instance.isInTutorialNewUser) AnalyticsHelper.Instance.LogNormalAnalytic("FN Song Start Tutorial", "From", "Option_Smooth");
        else AnalyticsHelper.Instance.LogNormalAnalytic("FN Song Start All", "From", isOnline ? "Online" : "Single");
    }
}
