namespace Server.Content;

// What the service's replies are made of. Their fields are the keys that the game reads.

internal sealed record SongParam(string key, string value);

internal sealed record SongTitle(string name, string romanized_name);

internal sealed record ContentFile(string id, string name, string content_url, string file_type, string content_type, string slot_id);

internal sealed record ArtistRecord(string id, string name, string romanized_name, int spotifyPopularity, IReadOnlyList<string> genres, IReadOnlyList<ContentFile> contents);

internal sealed record Cursors(string after, string before);

internal sealed record Paging(Cursors cursors, string next, string previous);

internal sealed record Page<T>(IReadOnlyList<T> data, Paging paging, int total);

internal sealed record SongRecord(string id, string name, SongTitle song_name, IReadOnlyList<ArtistRecord> artists, int bit_rates, int speed, string duration,
    string file_type, string thumbnail_url, string version, string length, IReadOnlyList<string> genres, bool disable_offline_cache,
    IReadOnlyList<SongParam> song_params, IReadOnlyList<ContentFile> contents);

/// <summary>The reply for one song spells three keys in its own way.</summary>
internal sealed record SingleSong(string id, string name, SongTitle song_name, IReadOnlyList<ArtistRecord> artists, int bitRates, int speed, string duration,
    string fileType, string thumbnailUrl, string version, string length, IReadOnlyList<string> genres, bool disable_offline_cache,
    IReadOnlyList<SongParam> song_params, IReadOnlyList<ContentFile> contents)
{
    public static SingleSong Of(SongRecord song) => new(song.id, song.name, song.song_name, song.artists, song.bit_rates, song.speed, song.duration,
        song.file_type, song.thumbnail_url, song.version, song.length, song.genres, song.disable_offline_cache, song.song_params, song.contents);
}
