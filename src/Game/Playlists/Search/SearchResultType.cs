namespace Game.Playlists;

/// <summary>The kinds of rows in a list of results.</summary>
public enum SearchResultType
{
    Label = 0,
    Song = 1,
    Artist = 2,
    ListArtist = 3,
}
