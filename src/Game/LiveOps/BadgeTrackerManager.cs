using Game.Config;
using Game.Profile;
using Stage.Drawing;

namespace Game.LiveOps;

/// <summary>
/// Counts toward the badges: five families, each a ladder. After a song it lists the badges that came closer; a check
/// unlocks those whose amount is reached. Screens show what the lists hold.
/// </summary>
public class BadgeTrackerManager : MonoSingleton<BadgeTrackerManager>
{
    /// <summary>Badges that came closer since the last song began.</summary>
    public List<ConfigBadgeItem> ListBadgeUpdateNotify { get; } = [];

    /// <summary>Badges unlocked since then.</summary>
    public List<ConfigBadgeItem> ListBadgeUnlockNotifyReady { get; } = [];

    /// <summary>A badge's amount is reached, and the next check will unlock it.</summary>
    public bool HasWon => ConfigManager.Instance.configBadge?.records.Any(badge => IsReached(badge) && !CheckBadgeIsUnlock(badge.id)) == true;

    private static PlayerDataModel Profile => PlayerDataService.Instance.GetPlayerData();

    public void UpdateBadgeTrackBeforePlaySong()
    {
        ListBadgeUpdateNotify.Clear();
        ListBadgeUnlockNotifyReady.Clear();
    }

    /// <summary>Adds a finished song, whose result the profile already holds.</summary>
    public void UpdateBadgeDataTrack(BadgeDataTrack song)
    {
        var old = Profile.BadgeDataTrack;
        var now = new BadgeDataTrack
        {
            totalSongUnique = Profile.GetTotalUniqueSongPlayed(),
            totalSongUnique3Star = Profile.GetTotalUniqueSongPlayed3Star(),
            totalperfectNote = old.totalperfectNote + song.totalperfectNote,
            totalMissNote = old.totalMissNote + song.totalMissNote,
            totalReive = old.totalReive + song.totalReive,
        };
        foreach (var type in (BADGE_TYPE[])[BADGE_TYPE.NEVER_GIVE_UP, BADGE_TYPE.BEAT_MASTER, BADGE_TYPE.SONG_TREKKER, BADGE_TYPE.SYNC_STAR, BADGE_TYPE.REVIVE_HERO])
        {
            if (Total(now, type) > Total(old, type) && GetCurrentItemProgress(type) is { } badge && !ListBadgeUpdateNotify.Contains(badge))
                ListBadgeUpdateNotify.Add(badge);
        }
        Profile.UpdateBadgeDataTrack(now);
    }

    /// <summary>Unlocks every badge whose amount is reached.</summary>
    public void CheckBadgeUnlock()
    {
        foreach (var badge in ConfigManager.Instance.configBadge?.records ?? [])
        {
            if (IsReached(badge) && Profile.AddUnlockBadge(badge.id))
                ListBadgeUnlockNotifyReady.Add(badge);
        }
        PlayerDataService.Instance.ForceSave(true);
    }

    public int GetProgressBadgeByType(BADGE_TYPE type) => Total(Profile.BadgeDataTrack, type);

    /// <summary>The badge of a family that the player is working on; none when all are reached.</summary>
    public ConfigBadgeItem? GetCurrentItemProgress(BADGE_TYPE type) =>
        ConfigManager.Instance.configBadge?.GetAllBadgeItemByType(type).Find(badge => badge.amountToUnlock > GetProgressBadgeByType(type));

    public bool IsCurrentBadgeProgress(ConfigBadgeItem badge) => GetCurrentItemProgress(badge.GetTypeBadge()) == badge;

    public bool CheckBadgeIsInProgress(ConfigBadgeItem badge) =>
        !CheckBadgeIsUnlock(badge.id) && !IsReached(badge);

    public bool CheckBadgeIsUnlock(string id) => Profile.IsBadgeUnlock(id);

    /// <summary>The picture of a badge; one that is missing is told, and a trophy stands in.</summary>
    public static string PathOfIcon(ConfigBadgeItem badge)
    {
        var path = "badges/" + badge.id.ToLowerInvariant();
        if (Art.Has(path)) return path;
        LogV2.LogError("Can not load " + badge.id);
        return "trophy";
    }

    private bool IsReached(ConfigBadgeItem badge) => GetProgressBadgeByType(badge.GetTypeBadge()) >= badge.amountToUnlock;

    private static int Total(BadgeDataTrack totals, BADGE_TYPE type) => type switch
    {
        BADGE_TYPE.SONG_TREKKER => totals.totalSongUnique,
        BADGE_TYPE.BEAT_MASTER => totals.totalSongUnique3Star,
        BADGE_TYPE.SYNC_STAR => totals.totalperfectNote,
        BADGE_TYPE.NEVER_GIVE_UP => totals.totalMissNote,
        BADGE_TYPE.REVIVE_HERO => totals.totalReive,
        _ => 0,
    };
}
