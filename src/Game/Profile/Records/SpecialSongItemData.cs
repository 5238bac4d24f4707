namespace Game.Profile;

public class SpecialSongItemData
{
    public int songId;
    public int adsViewed;
}
