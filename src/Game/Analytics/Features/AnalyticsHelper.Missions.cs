using Game.Profile;
using Stage.Storage;

namespace Game.Analytics;

// Missions and tournaments.
public partial class AnalyticsHelper
{
    /// <summary>Some events spell it so, and whoever reads them relies on it.</summary>
    private const string CountNameWithDoubleM = "accummulated_count";

    public void LogQuestClick(string quest_id, int packId, string category, float progression) => CountAs(CountNameWithDoubleM, "quest_click",
        ("quest_id", quest_id), ("reward_pack_no", packId), ("category", category), ("progression", progression));

    public void LogQuestCompleted(string quest_id)
    {
        var player = PlayerDataService.Instance.GetPlayerData();
        CountAs(CountNameWithDoubleM, "quest_completed", ("quest_id", quest_id), ("reward_pack_no", player.questCycle + 1),
            ("quest_completed_no", player.currentQuests?.quests.Count(static quest => quest.IsCompleted()) ?? 0));
    }

    public void LogQuestReward(string reward, string location) =>
        CountAs(CountNameWithDoubleM, "mission_reward_received", ("reward_type", reward), ("location", location));

    public void LogTourPopupShown() => LogNormalAnalytic("tour_popup_intro_shown");

    public void LogTourPopupConfirm() => LogNormalAnalytic("tour_popup_confirmed");

    public void LogTourPopupInfo() => LogNormalAnalytic("tour_info_shown");

    public void LogTourReward(int score, int rank, string reward) => CountAs(CountNameWithDoubleM, "tour_reward_received",
        ("season", Preferences.GetText("old_tournament_id").Split('|')[^1]), ("highscore", score),
        ("crown_no", PlayerDataService.Instance.GetPlayerData().crownsOldTournament), ("rank", rank), ("reward_received", reward));
}
