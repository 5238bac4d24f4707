using Game.App;
using Game.Config;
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

    /// <summary>Back in the menu the player gets the badges that were won since, and hears which came closer.</summary>
    private static void TellNews()
    {
        var badges = BadgeTrackerManager.Instance;
        badges.CheckBadgeUnlock();
        ConfigBadgeItem[] won = [.. badges.ListBadgeUnlockNotifyReady];
        // First, for notices wait behind it.
        if (won.Length > 0) SceneManager.Instance.OpenPopup(Scenes.CongratBadgePopup, new CongratBadgePopupData(won));
        foreach (var badge in badges.ListBadgeUpdateNotify.Except(won))
            SV_Root.Instance.ShowNotifyUnlockBadge(badge, badges.GetProgressBadgeByType(badge.GetTypeBadge()));
        badges.UpdateBadgeTrackBeforePlaySong();
    }
}
