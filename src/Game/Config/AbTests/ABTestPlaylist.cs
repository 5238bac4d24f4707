namespace Game.Config;

/// <summary>The songs of the gift playlist.</summary>
public class ABTestPlaylist
{
    public List<string> giftedSongIds = [];

    public static readonly ABTestPlaylist Default = new();
}
