namespace Game.Playlists;

/// <summary>A playlist that comes with the game, as a row of its table.</summary>
public sealed class PersistentPlaylist
{
    public int position;
    public string name = "";
    public List<string> songIds = [];
    public int avatarId;
    public string avatarUrl = "";
    public string widecardUrl = "";
}
