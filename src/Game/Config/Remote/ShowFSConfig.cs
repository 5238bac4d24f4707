namespace Game.Config;

/// <summary>When the result screen may take a full-screen break.</summary>
public class ShowFSConfig
{
    public bool enableShowFSFromSecond;
    public bool enableShowFSFromTileNumber;
    public bool showFSOnTutorial;
    public int showFSFromSecond = 20;
    public int showFSFromTileNumber = 5;
}
