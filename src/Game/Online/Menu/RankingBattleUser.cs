using Game.Kit;

namespace Game.Online;

/// <summary>Shows a player of the season's ranking in a row.</summary>
public static class RankingBattleUser
{
    /// <summary>Whoever has not won a battle in this season yet has neither rank nor points.</summary>
    public static RankRow SetData(this RankRow row, RankingBattleModeModel data, bool isOwn = false)
    {
        var isRanked = data is { battlePoints: > 0, rank: > 0 };
        return row.Show(isRanked ? data.rank : 0, data.name, APIRankingController.GetUrlAvatar(data.avatar), isRanked ? data.battlePoints : -1, data.country, isOwn);
    }
}
