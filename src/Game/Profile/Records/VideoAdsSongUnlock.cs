namespace Game.Profile;

/// <summary>How many videos were watched toward each song.</summary>
public class VideoAdsSongUnlock
{
    public List<CountVideoAdsSongUnlock> listWatched = [];

    public int GetVideoWatched(int songID) => listWatched.Find(song => song.id == songID)?.videoWatchedCount ?? 0;

    /// <summary>Counts one more and returns how many there are now.</summary>
    public int SetVideoWatched(int songID)
    {
        if (listWatched.Find(song => song.id == songID) is not { } watched)
            listWatched.Add(watched = new CountVideoAdsSongUnlock { id = songID });
        return ++watched.videoWatchedCount;
    }
}
