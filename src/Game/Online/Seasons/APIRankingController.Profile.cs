using Game.Profile;
using Game.Social;
using Stage.Storage;

namespace Game.Online;

// What the player's own record says, without asking anybody.
public partial class APIRankingController
{
    private static readonly string[] tiers = ["Common", "Epic", "Legendary", "Rare", "Facebook"];

    public static LocalRankBMData RankingData => PlayerDataService.Instance.GetPlayerData().BattleModeRanking;

    public static int Rank => RankingData.curRank;

    public static int Point => RankingData.curPoints;

    public static int UserSeason => RankingData.curSeason;

    /// <summary>The battle avatar; empty for the player's own picture.</summary>
    public static string Avatar => RankingData.curAvatarType;

    /// <summary>How others see the player: the battle avatar, else the picture chosen for the profile. <see cref="GetUrlAvatar"/> shows both.</summary>
    public static string ShownAvatar => Avatar.Length > 0 ? Avatar : PlayerDataService.Instance.GetPlayerData().AvatarId;

    public static string Frame => SplitFrame().Frame;

    /// <summary>The medal at the frame.</summary>
    public static string SubFrame => SplitFrame().Medal;

    /// <summary>How the player's last complete season ended; the present place for those who have none yet.</summary>
    public static int GetLastRank()
    {
        var record = RankingData;
        if (record.history.Count < 2) return record.curRank;
        var newest = record.history[^1];
        return newest.season == record.curSeason ? record.history[^2].rank : newest.season < record.curSeason ? newest.rank : record.curRank;
    }

    /// <summary>Wears another avatar. Whoever chooses has seen all that there are.</summary>
    public static void SetAvatar(string avatar)
    {
        RankingData.curAvatarType = avatar;
        AvatarNotification.MarkAllSeen();
    }

    /// <param name="frame">Empty for none.</param>
    public static void SetFrame(string frame) => RankingData.curAvatarFrameType = frame;

    /// <summary>The tier of an avatar, as its id names it; empty without one.</summary>
    public static string GetStorageAvatar(string id) => Array.Find(tiers, id.Contains) ?? "";

    /// <summary>The picture of an avatar, as the parts of screens show it: one that ships, or an address where the setting "BattlePictureUrl" names a host.</summary>
    public static string GetUrlAvatar(string id)
    {
        var tier = GetStorageAvatar(id);
        return id.Length == 0 ? "" : tier.Length == 0 ? "avatar/" + id : PictureOf($"Avatars/{tier}/{id}");
    }

    /// <param name="name">A frame or a medal.</param>
    public static string GetUrlFrame(string name) => name.Length == 0 ? "" : PictureOf("RankedFrames/" + name);

    private static string PictureOf(string name) => Settings.Get("BattlePictureUrl") is { Length: > 0 } host ? $"{host}Battle_Mode/{name}.png" : "Battle_Mode/" + name;

    private static (string Frame, string Medal) SplitFrame() => RankingData.curAvatarFrameType.Split(',') switch
    {
        [var frame] => (frame, ""),
        [var frame, var medal] => (frame, medal),
        _ => ("", ""),
    };
}
