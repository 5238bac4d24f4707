namespace Game.Content;

public enum SearchArtistType
{
    Name,
    Genre,
    Popularity,
}
