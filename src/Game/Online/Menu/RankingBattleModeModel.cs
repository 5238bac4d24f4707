using Game.Config;
using Game.Profile;

namespace Game.Online;

/// <summary>A row of the season's ranking: a player, or the heading of those who win the same.</summary>
public sealed class RankingBattleModeModel
{
    public ERankBMItem typeItem;

    /// <summary>From 1; 0 for a player who has no rank yet.</summary>
    public int rank;

    /// <summary>The player's account; the title of a heading.</summary>
    public string id = "";

    /// <summary>What the player is called; the text of a heading.</summary>
    public string name = "";

    /// <summary>The battle avatar; empty for the player's own picture.</summary>
    public string avatar = "";

    public int level;

    /// <summary>Won in this season.</summary>
    public int battlePoints;

    /// <summary>Its code in small letters.</summary>
    public string country = "";

    /// <param name="rank">From 1.</param>
    public static RankingBattleModeModel Of(UserRankingModel player, int rank) => new()
    {
        rank = rank, id = player.facebook_id, name = player.facebook_name, level = player.level, battlePoints = player.battle_points, country = player.country, avatar = player.avatarType,
    };

    /// <summary>The player, as their own record last knew it.</summary>
    public static RankingBattleModeModel Own()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        return new RankingBattleModeModel
        {
            id = profile.facebook_id ?? "", name = profile.facebook_name ?? "", avatar = APIRankingController.ShownAvatar, level = profile.Level,
            rank = APIRankingController.Rank, battlePoints = APIRankingController.Point, country = GeoLocationManager.GetCountryCode(),
        };
    }
}
