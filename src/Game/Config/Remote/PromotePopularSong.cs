namespace Game.Config;

/// <summary>The pop-up that promotes a popular pack.</summary>
public class PromotePopularSong
{
    public bool isActive;
    public string path = "textures/promotepopup_thinkingoutloud";
    public string colorText = "#39FF92FF";
    public int idSongPack = 10;
}
