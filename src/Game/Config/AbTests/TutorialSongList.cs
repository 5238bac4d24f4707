namespace Game.Config;

/// <summary>A list of songs for the first run.</summary>
public class TutorialSongList
{
    public int id;
    public string name = "";
    public int[] song_ids = [];
}
