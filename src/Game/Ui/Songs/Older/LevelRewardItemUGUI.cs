using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>The gift of a player level between the songs that open with it. A tap takes it once the level is reached.</summary>
public sealed class LevelRewardItemUGUI : ItemInSongList
{
    private static readonly HashSet<int> seen = [];

    private Row row = null!;
    private ConfigLevelRewardModel? rewardModel;

    protected internal override Vector2 NaturalSize => new(1000, Row.Height);

    private static PlayerDataService Player => PlayerDataService.Instance;

    protected internal override void Lay()
    {
        row = Box.AddBox("Row").BecomePart<Row>();
        row.Box.Fill();
        row.OnClick(ClaimBtnTap, hasArrow: false);
    }

    public override void InitDataForGift(int level)
    {
        rewardModel = ConfigManager.Instance.config_level_reward?.GetLevelRewardByLevel(level);
        if (rewardModel is not { } gift)
        {
            LogV2.LogError("null reward with level : " + level);
            return;
        }
        var state = Player.GetStateLevelReward(level);
        var (art, words) = state switch
        {
            RewardLevelState.Lock => ("items/chest", Words.Ready(Localization.Get("636").Replace("[level]", level.ToString()))),
            RewardLevelState.Unlock => ("items/chest", "540"),
            _ => ("items/chest-open", "541"),
        };
        row.Show(words, art, Words.Plain(gift.diamond > 0 ? $"+{gift.diamond}" : $"+{gift.coin}"), gift.diamond > 0 ? "SongList.Diamonds" : "SongList.Coins", isChosen: state == RewardLevelState.Unlock);
        if (state == RewardLevelState.Unlock && seen.Add(level)) AnalyticsHelper.Instance.LogNormalAnalyticParamInt("LevelReward_Seen", "level", level);
    }

    public void ClaimBtnTap()
    {
        if (rewardModel is not { } gift || Player.GetStateLevelReward(gift.level) != RewardLevelState.Unlock) return;
        Player.AddLevelRewardForUser(gift);
        Toast.Show("541", gift.diamond > 0 ? "items/diamond" : "items/coin");
        InitDataForGift(gift.level);
        AnalyticsHelper.Instance.LogNormalAnalyticParamInt("LevelReward_Claim", "level", gift.level);
    }
}
