using Game.Profile;

namespace Game.Content;

/// <summary>Tells those who own songs which were chosen in discovery, and which could not be fetched.</summary>
public static class TroveAnalyticsHelper
{
    public static void GetMIDIFail(string songName, string reason) => Report("get_midi_fail", songName, reason);

    public static void GetMp3Fail(string songName, string reason) => Report("get_mp3_fail", songName, reason);

    /// <param name="unlockType">How the song is had.</param>
    /// <param name="location">The songs that the map shows.</param>
    public static void SongClick(string songName, string unlockType, string location)
    {
        if (GlobalService.Instance.playmode == GAME_PLAY_MODE.NORMAL)
            Usage.Report("song_click", "song_name", songName, "unlock_type", unlockType, location, location);
    }

    private static void Report(string name, string songName, string reason)
    {
        if (GlobalService.Instance.playmode == GAME_PLAY_MODE.NORMAL)
            Usage.Report(name, "song_name", songName, "reason", reason);
    }
}
