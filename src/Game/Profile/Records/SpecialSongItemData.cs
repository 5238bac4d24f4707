namespace Game.Profile;

/// <summary>How many videos were watched for one special song.</summary>
public class SpecialSongItemData
{
    public int songId;
    public int adsViewed;
}
