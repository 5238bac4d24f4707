namespace Game.Config;

/// <summary>The pictures of the song loading screen.</summary>
public class LoadingScreenConfig
{
    public List<LoadingIconConfig> icons = [];
}
