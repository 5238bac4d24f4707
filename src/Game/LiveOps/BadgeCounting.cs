using Game.Gameplay.Engine;
using Game.Profile;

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
    }
}
