namespace Game.Profile;

/// <summary>Progress on a song as the first profiles stored it.</summary>
public class RankPlayerSongModel
{
    public string Key = "";
    public PlayerSongModel Value = new();
}
