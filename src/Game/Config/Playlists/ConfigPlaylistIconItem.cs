namespace Game.Config;

/// <summary>A picture that a playlist can have, square and wide.</summary>
[TableRow]
public class ConfigPlaylistIconItem
{
    public string iconUrl = "";
    public string widecardUrl = "";
    public int isFavorite;
    public int isPremium;

    public bool IsFavorite => isFavorite == 1;

    public bool IsPremium => isPremium == 1;
}
