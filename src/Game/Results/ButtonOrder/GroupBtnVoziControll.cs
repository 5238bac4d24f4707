using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

/// <summary>The smaller buttons of the result: the ranking, diamonds for a video, and battles. Each is there when it leads anywhere.</summary>
public sealed class GroupBtnVoziControll : Component
{
    private static readonly Dictionary<int, string> itemName = new()
    {
        [VOZIAnalytics.FB_LOGIN_INDEX] = "is_LeadboardSong_click", [VOZIAnalytics.Leadboard_INDEX] = "is_LeadboardSong_click",
        [VOZIAnalytics.VideoIndex] = "is_VideoAds_Show", [VOZIAnalytics.BattleIndex] = "is_Battle_Mode_play",
    };

    private readonly Dictionary<int, TileButton> lstItemBtn = [];
    private readonly List<string> top3ItemName = [], clickItem = [];
    private List<int>? cacheListIndex;

    /// <param name="video">Asks for the video that brings diamonds.</param>
    public void Lay(Box row, Action video)
    {
        Add(VOZIAnalytics.VideoIndex, "Diamonds", "Kit.Free", "items/diamond", video);
        if (InfoPrefabs.Exists(Scenes.LevelRanking)) Add(VOZIAnalytics.Leadboard_INDEX, "Ranking", "139", "trophy", ShowLeaderBoard);
        if (Templates.Has(GameConsts.ResourcesPath.ONLINE_TAB_PREFAB)) Add(VOZIAnalytics.BattleIndex, "Battle", "Tab.Battle", "swords", OpenOnlineMode);

        void Add(int index, string name, Words words, string sign, Action clicked) => lstItemBtn[index] = row.AddPart<TileButton>(name).Show(words, sign).OnClick(() =>
        {
            clickItem.Add(itemName[index]);
            clicked();
        });
    }

    /// <summary>Puts the buttons in this order; none leaves them as they are.</summary>
    public void SetupItem(List<int>? lstIndex)
    {
        cacheListIndex = lstIndex;
        top3ItemName.Clear();
        foreach (var index in lstIndex?.Take(3) ?? [])
        {
            if (!lstItemBtn.TryGetValue(index == VOZIAnalytics.FB_LOGIN_INDEX ? VOZIAnalytics.Leadboard_INDEX : index, out var button)) continue;
            button.Node.SiblingIndex = button.Node.Parent!.Children.Count - 1;
            top3ItemName.Add(itemName[index]);
        }
    }

    /// <param name="rank">The player's place among their friends in this song, from 0; below 0 while there is none.</param>
    public void ShowRankingInfo(int rank)
    {
        if (lstItemBtn.TryGetValue(VOZIAnalytics.Leadboard_INDEX, out var button)) button.Show(rank < 0 ? "139" : Words.Plain($"# {rank + 1}"), "trophy");
    }

    public void LogEventWhenLeft() => AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("result_screen_item", new Dictionary<string, object?>
    {
        ["item_1"] = top3ItemName.ElementAtOrDefault(0) ?? "",
        ["item_2"] = top3ItemName.ElementAtOrDefault(1) ?? "",
        ["item_3"] = top3ItemName.ElementAtOrDefault(2) ?? "",
        ["clicked_item"] = clickItem.Count > 0 ? string.Join(',', clickItem) : "no_click",
        ["vozi_predicted_probs"] = cacheListIndex != null ? string.Join(',', cacheListIndex) : "",
    });

    protected override void Enabled()
    {
        clickItem.Clear();
        // None of them leads anywhere in the menu of small children.
        foreach (var button in lstItemBtn.Values) button.Node.IsOn = !ABTestManager.Instance.IsInKidMode;
    }

    private static void ShowLeaderBoard()
    {
        VOZIAnalytics.SetLeaderboardSong_click();
        SceneManager.Instance.OpenPopup(Scenes.LevelRanking, GlobalService.Instance.CurrentSongPlay);
    }

    private static void OpenOnlineMode()
    {
        AnalyticsHelper.Instance.LogNormalAnalytic("MP_Click", "from", "Result");
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.ONLINE);
    }
}
