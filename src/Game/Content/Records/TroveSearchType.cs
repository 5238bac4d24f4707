namespace Game.Content;

/// <summary>What the keyword of a search can be.</summary>
public static class TroveSearchType
{
    public const string NAME = "name", ARTIST_NAME = "artist", ARTIST_ID = "artist_id", GENRE = "music_genres", TAG = "tag", MOOD = "mood", INSTRUMENT = "instrument";
}
