using Game.Config;

namespace Game.Online;

/// <summary>How the season makes itself known to players who have not met it yet.</summary>
public sealed class ConditionBattleRankingPromote
{
    /// <summary>The battles' panel and the first ranked battle explain it.</summary>
    public bool enableTutorial;

    public bool enablePopup;
    public int dayDiff = 1, hours = 24, numShow = 3;
    public List<int> loopIndex = [0, 0, 1, 2];

    /// <summary>What the player's test says; null for players outside of it.</summary>
    public static ConditionBattleRankingPromote? Option => AbtestController.Instance.GetDataOptionAb(ABName.AB_BATTLE_RANKING_PROMOTE) is { Length: > 0 } data
        ? JsonMapper.ReadOr<ConditionBattleRankingPromote?>(data, static () => null) : null;
}
