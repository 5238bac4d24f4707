namespace Game.Profile;

/// <summary>How often a song was played in this run.</summary>
public class ModelSongPlayed
{
    public int idSong;
    public int playedCount;
}
