namespace Game.Config;

/// <summary>One picture of the song loading screen.</summary>
public class LoadingIconConfig
{
    public string label = "";
    public string imageUrl = "";
}
