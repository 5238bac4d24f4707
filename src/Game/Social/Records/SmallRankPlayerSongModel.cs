using Game.Profile;

namespace Game.Social;

/// <summary>A result on one song with the song's key, where results come as a list.</summary>
public class SmallRankPlayerSongModel
{
    public string Key = "";
    public SmallPlayerSongModel Value = new();
}
