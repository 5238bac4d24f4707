using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Social;

/// <summary>Shows the rows of all rankings alike: people with the flag of their country, computer players with one of their own.</summary>
public static class RankingRows
{
    public static string OwnId => PlayerDataService.Instance.GetPlayerData().facebook_id;

    public static RankRow Show(this RankRow row, UserGlobalBySong player) =>
        row.Show(player.rank, player.facebook_name, PictureOf(player.avatar), player.score, player.country, player.facebook_id == OwnId);

    public static RankRow Show(this RankRow row, InfoPlayerInSong player, int rank) =>
        row.Show(rank, player.player_name, PictureOf(player.avatar), MultiplierSystem.ScoreThatCounts(player.score, player.scoreMult), player.country, player.player_id == OwnId);

    public static RankRow Show(this RankRow row, OnePlayerRankingData player, int rank) =>
        row.Show(rank, player.name, PictureOf(player.avatar), player.totalStar, player.country, player.id == OwnId);

    /// <summary>The player's own row where a ranking has none for them.</summary>
    public static RankRow ShowSelf(this RankRow row, int rank, int points)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        var name = profile.facebook_name.Length > 0 ? profile.facebook_name : Localization.Get("569");
        return row.Show(Math.Max(rank, 0), name, PictureOf(profile.AvatarId), points, FacebookManager.Instance.Current?.country ?? profile.country, isOwn: true);
    }

    /// <summary>Rows in place of a ranking that is on its way; false takes them away again.</summary>
    /// <param name="waiting">Those that the page shows; null for none.</param>
    public static void ShowWaiting(this Page page, ref Waiting? waiting, bool isWaiting)
    {
        if (waiting.IsAlive()) waiting.Done();
        waiting = isWaiting ? page.Room.AddPart<Waiting>().Rows(RankRow.Height, 7) : null;
        waiting?.Box.Fill(Space.Page, 0, Space.Page, 60);
    }

    /// <summary>Says why there are no friends to rank: the player has none yet, or the server did not answer.</summary>
    public static void ShowNoFriends(this EmptyState empty)
    {
        if (LevelRankingService.Instance.IsFailSyncData) empty.ShowNoConnection(static () => LevelRankingService.Instance.SyncNewFromServer());
        else empty.Show("users", "Friends.None", "Friends.None.Advice", "Friends.Add", FriendFinder.Open);
    }

    public static RawDataUserShare ToShare(UserGlobalBySong player) => ToShare(player.facebook_id, player.facebook_name, player.avatar, player.rank, player.level, player.score, 0);

    public static RawDataUserShare ToShare(InfoPlayerInSong player, int rank) =>
        ToShare(player.player_id, player.player_name, player.avatar, rank, player.level, MultiplierSystem.ScoreThatCounts(player.score, player.scoreMult), player.crown);

    public static RawDataUserShare ToShare(OnePlayerRankingData player, int rank) => ToShare(player.id, player.name, player.avatar, rank, player.level, player.totalStar, player.totalCrown);

    public static RawDataUserShare OwnToShare(int rank, int score)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        return ToShare(profile.facebook_id, profile.facebook_name, profile.AvatarId, rank, profile.Level, score, profile.GetTotalCrown());
    }

    /// <summary>Nobody but the player is named in full on a picture that goes anywhere.</summary>
    public static RawDataUserShare ToShare(string id, string name, string? avatar, int rank, int level, int score, int crowns)
    {
        var isOwn = id == OwnId;
        return new RawDataUserShare
        {
            rank = rank, fbId = isOwn ? id : null, name = isOwn ? name : SocialPost.ParseNameUserToShare(name), totalCrown = crowns, level = level, score = score, me = isOwn, art = PictureOf(avatar),
        };
    }

    public static string? PictureOf(string? avatar) => Art.Has("avatar/" + avatar) ? "avatar/" + avatar : null;
}
