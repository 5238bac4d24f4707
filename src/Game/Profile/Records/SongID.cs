namespace Game.Profile;

/// <summary>A song by its catalogue id and its content id.</summary>
public class SongID
{
    public int id;
    public string troveId = "";
}
