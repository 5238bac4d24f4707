using Game.App;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Ui.Menu;

namespace Game.LiveOps;

/// <summary>Counts runs toward the badges.</summary>
public static class BadgeCounting
{
    public static void Start()
    {
        SongRun.Chosen += static _ => BadgeTrackerManager.Instance.UpdateBadgeTrackBeforePlaySong();
        SongRun.Ended += static run =>
        {
            if (run.HasStarted) BadgeTrackerManager.Instance.UpdateBadgeDataTrack(new BadgeDataTrack(run.Stars, run.Perfect, run.Misses, run.Revives));
        };
        PopupSessionController.Visited -= TellNews;
        PopupSessionController.Visited += TellNews;
    }

    /// <summary>Back in the menu the player hears, once, which badges the last song won or brought closer.</summary>
    private static void TellNews()
    {
        var badges = BadgeTrackerManager.Instance;
        badges.CheckBadgeUnlock();
        foreach (var badge in badges.ListBadgeUnlockNotifyReady.Union(badges.ListBadgeUpdateNotify).ToArray())
            SV_Root.Instance.ShowNotifyUnlockBadge(badge, badges.GetProgressBadgeByType(badge.GetTypeBadge()));
        badges.UpdateBadgeTrackBeforePlaySong();
    }
}
