using System.Text.Json.Serialization;

namespace Game.Profile;

/// <summary>State of the device that travels with the profile.</summary>
public class SyncLocalData
{
    /// <summary>The server's time when it was last heard of, in ticks of the player's own clock.</summary>
    public long current_game_time;

    /// <summary>The songs of the first games, by content id.</summary>
    public List<string>? songFirstPlayed = [];

    public MuteUser? muteUser = new();
    public VideoAdsSongUnlock? countVideoAdsSongUnlock = new();
    public ShopData? shopData;
    public bool wordHuntReward;
    public int wordHuntCycle;
    public int CurrentSongShard;
    public int CurrentDailyShard;
    public DateTime LastDate;
    public RewardSongData? RewardSongData = new(0, 0, DateTime.Now.DayOfYear, DateTime.Now.Year, []);
    public LocalRankBMData? battleModeRanking;

    /// <summary>Stored a second time under this name, and last, so this copy counts when a profile is read.</summary>
    [JsonInclude, JsonPropertyOrder(1)]
    public VideoAdsSongUnlock CountVideoAdsSongUnlock
    {
        get => countVideoAdsSongUnlock ??= new VideoAdsSongUnlock();
        set => countVideoAdsSongUnlock = value;
    }

    public long GetCurrentTime() => current_game_time;

    public void SetCurrentTime(long tick) => current_game_time = tick;
}
