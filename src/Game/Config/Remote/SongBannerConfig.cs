namespace Game.Config;

/// <summary>The song banner of the home screen.</summary>
public class SongBannerConfig
{
    public bool enable;
    public string tabName = "";
}
