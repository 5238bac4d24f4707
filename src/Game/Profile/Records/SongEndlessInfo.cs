namespace Game.Profile;

public class SongEndlessInfo
{
    public int songId;
    public int totalPlay;
}
