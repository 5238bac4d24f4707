using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Counts what waits for the player in challenges and battles.</summary>
public sealed class InboxController : Component
{
    public void Refresh() => this.Box().ShowBadge(Math.Max(0, Preferences.GetInt("ChallengeWeeklyReward", 1)
        + (ConfigManager.Instance.configsFrb is { onlineChallenge: true } ? Preferences.GetInt("BattleMode", 1) : 0)));
}
