namespace Game.Profile;

/// <summary>How often one song was played without end.</summary>
public class SongEndlessInfo
{
    public int songId;
    public int totalPlay;
}
