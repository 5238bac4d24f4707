using Game.Profile;

namespace Game.Content;

/// <summary>Reports songs that could not be fetched.</summary>
public static class TroveAnalyticsHelper
{
    public static void GetMIDIFail(string songName, string reason) => Report("get_midi_fail", songName, reason);

    public static void GetMp3Fail(string songName, string reason) => Report("get_mp3_fail", songName, reason);

    private static void Report(string name, string songName, string reason)
    {
        if (GlobalService.Instance.playmode == GAME_PLAY_MODE.NORMAL)
            Usage.Report(name, "song_name", songName, "reason", reason);
    }
}
