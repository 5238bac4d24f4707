using System.Security.Cryptography;
using System.Text;
using Stage.Storage;
using Stage.Text;

namespace Server.Content;

/// <summary>All songs that the service knows: those that ship with the game, with their files, and what finds them.</summary>
internal sealed class Catalogue
{
    // Columns of the song list.
    private const int Title = 1, Artist = 2, Audio = 4, Chart = 5, ArtistIds = 26, Cover = 31, Genres = 32, Popular = 38, ContentId = 40;

    private readonly List<Entry> songs;
    private readonly Dictionary<string, Entry> byId;
    private readonly Dictionary<string, string> files = [];

    public Catalogue(string table)
    {
        var lines = table.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var header = lines.Length > 0 ? lines[0].TrimEnd('\r').Split('\t') : [];
        songs = [.. lines.Skip(1).Select(line => line.TrimEnd('\r').Split('\t')).Where(cells => cells.Length > ContentId && cells[ContentId].Length > 0).Select(cells => Read(header, cells))];
        byId = songs.ToDictionary(static song => song.Record.id);
    }

    public static Catalogue Shipped() => new(Resources.Text("tables/songdata250") ?? "");

    /// <param name="Words">Title, artist and genres as people type them.</param>
    /// <param name="Rank">1 is played most.</param>
    private sealed record Entry(SongRecord Record, string Words, int Rank, string[] ArtistIds);

    public SongRecord? Song(string id) => byId.GetValueOrDefault(id)?.Record;

    public bool Has(string id) => byId.ContainsKey(id);

    /// <summary>Where a song's file lies; null for an address that this catalogue did not give out.</summary>
    public string? FileOf(string address) => files.GetValueOrDefault(address);

    /// <summary>The artists whose name or genre the text is part of, the most played first.</summary>
    public List<ArtistRecord> Artists(string text, bool isGenre) =>
        [.. songs.OrderBy(static song => song.Rank).SelectMany(static song => song.Record.artists).DistinctBy(static artist => artist.id)
            .Where(artist => PlainLetters.Of(isGenre ? string.Join(' ', artist.genres) : artist.name).Contains(PlainLetters.Of(text)))];

    /// <summary>The songs that fit all that the request names, in the order that it asks for.</summary>
    public List<SongRecord> Find(Search wanted)
    {
        IEnumerable<Entry> found = wanted.Ids.Count > 0 ? wanted.Ids.Select(id => byId.GetValueOrDefault(id)).OfType<Entry>() : songs;
        if (wanted.Playlist.Length > 0) found = Playlist(wanted.Playlist);
        if (wanted.Keyword.Length > 0)
            found = wanted.Type switch
            {
                "artist_id" => found.Where(song => song.ArtistIds.Contains(wanted.Keyword)),
                "music_genres" or "tag" => found.Where(song => HasGenre(song, wanted.Keyword)),
                "name" => Matching(found, wanted.Keyword, static song => song.Record.song_name.romanized_name),
                "artist" => Matching(found, wanted.Keyword, static song => song.Record.artists[0].romanized_name),
                _ => Matching(found, wanted.Keyword, static song => song.Words),
            };
        if (wanted.Column.Length > 0) found = found.Where(song => song.Record.song_params.Any(column => column.key == wanted.Column && column.value == wanted.Value));
        found = found.Where(song => !wanted.ExceptGenres.Exists(genre => HasGenre(song, genre)));
        if (wanted.IsByPopularity) found = found.OrderBy(static song => song.Rank);
        return [.. found.Select(static song => song.Record)];
    }

    /// <summary>Each word has to begin a word of the song; those that begin with the text come first.</summary>
    private static IEnumerable<Entry> Matching(IEnumerable<Entry> among, string keyword, Func<Entry, string> textOf)
    {
        var typed = PlainLetters.Of(keyword);
        var words = typed.Split(' ');
        return among.Where(song => words.All(word => textOf(song).StartsWith(word) || textOf(song).Contains(" " + word))).OrderBy(song => textOf(song).StartsWith(typed) ? 0 : 1);
    }

    /// <summary>"popular", "genre:Rock", "artist:" and an artist's id, or "reco:" and a song's id for what goes well with it.</summary>
    private IEnumerable<Entry> Playlist(string id)
    {
        var byRank = songs.OrderBy(static song => song.Rank);
        if (id == "popular") return byRank;
        if (id.StartsWith("genre:")) return byRank.Where(song => HasGenre(song, id["genre:".Length..]));
        if (id.StartsWith("artist:")) return byRank.Where(song => song.ArtistIds.Contains(id["artist:".Length..]));
        return id.StartsWith("reco:") && byId.TryGetValue(id["reco:".Length..], out var liked)
            ? byRank.Where(song => song != liked).OrderBy(song => song.Record.genres.Intersect(liked.Record.genres).Any() ? 0 : 1).Take(20)
            : [];
    }

    private static bool HasGenre(Entry song, string genre) => song.Record.genres.Contains(genre, StringComparer.OrdinalIgnoreCase);

    private Entry Read(string[] header, string[] cells)
    {
        var id = cells[ContentId];
        var genres = cells[Genres].Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var artist = new ArtistRecord(cells[ArtistIds], cells[Artist], PlainLetters.Of(cells[Artist]), 0, genres, []);
        List<ContentFile> contents =
        [
            .. FileAt(id, cells[Audio], "audio", Slots.Audio), .. FileAt(id, cells[Audio], "preview", Slots.Preview),
            .. FileAt(id, cells[Chart], "chart", Slots.Chart), .. FileAt(id, "art/" + cells[Cover], "image", Slots.Cover),
            .. FileAt(id, cells[Audio], "approval-audio", Slots.AudioInApproval), .. FileAt(id, cells[Chart], "approval-chart", Slots.ChartInApproval),
        ];
        List<SongParam> columns = [.. cells.Select((cell, i) => new SongParam(i < header.Length ? header[i] : "column" + i, cell))];
        columns.Add(new SongParam("reco_playlist_global_v1", "reco:" + id));
        var record = new SongRecord(id, cells[Title], new SongTitle(cells[Title], PlainLetters.Of(cells[Title])), [artist], 0, 1, "", "ogg",
            "pictures/" + cells[Cover], "Original", "Full", genres, false, columns, contents);
        var rank = int.TryParse(cells[Popular], out var place) ? place : int.MaxValue;
        return new Entry(record, PlainLetters.Of($"{cells[Title]} {cells[Artist]} {cells[Genres]}"), rank, cells[ArtistIds].Split(';'));
    }

    private IEnumerable<ContentFile> FileAt(string song, string name, string kind, string slot)
    {
        if (Resources.PathOf(name) is not { } path) yield break;
        var file = $"{song}/{kind}{Path.GetExtension(path)}";
        files[file] = path;
        yield return new ContentFile(Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(file)))[..24], Path.GetFileName(path), file, Path.GetExtension(path)[1..], kind, slot);
    }
}
