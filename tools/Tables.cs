// Makes the song lists, packs, artists and map pages in assets/tables from songs.json and the files in assets/tables/source.
// Run it after the songs have changed: dotnet run tools/Tables.cs
#:property PublishAot=false


using System.Globalization;
using System.Text.Json;

// The header and every row are arrays of this length, so each cell stands under its title. The
// highest number in Titles is 46; a higher one would run past the array.
const int SongColumns = 47;

// ToString and string.Join write numbers with the current culture, and some cultures write the
// minus of -1 with another sign.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var tables = Path.Combine(FindRoot(), "assets", "tables");
var songs = JsonDocument.Parse(File.ReadAllText(Path.Combine(tables, "songs.json"))).RootElement.GetProperty("songs").EnumerateArray().ToList();
// The key is what Slug gives for a song. A song listed twice stops the run here, before any table
// is written; a song may be missing, and its lookups then give null.
var shelf = ReadSource("shelf.tsv").ToDictionary(static row => row["song"]);
// Composers of songs that are not playable are in here too. WriteArtists leaves artists with equal
// counts in this order.
var artists = songs.Select(static song => Text(song, "composer")).Distinct().Order(StringComparer.Ordinal).ToList();
// Only the tutorial table can take a song with a negative id, and a song with id 0 gets into no
// song table.
var playable = songs.FindAll(static song => Id(song) > 0);

WriteSongs("songdata250", playable, canBeClosed: true);
// Find gives an empty JsonElement, not null, when no song has a negative id, so the kind is
// checked. The first playable song then takes the place, written with id -1 instead of its own.
WriteSongs("tutorial_songdata", [songs.Find(static song => Id(song) < 0) is { ValueKind: JsonValueKind.Object } own ? own : playable[0]], id: -1);
WriteSongs("kid_songdata_1", playable.FindAll(IsForKids));
WriteSongs("Chordara_SongData_custom_match_1", playable);
// A song without a shelf row gives null here and is left out, just like a "FREE" one.
WriteSongs("Chordara_SongData_shard_1", playable.FindAll(song => shelf.GetValueOrDefault(Slug(song))?["opens"] is not (null or "FREE")), canBeClosed: true);
// OrderBy is stable, so songs of one genre keep their order from songs.json.
WriteSongs("Chordara_SongData_genre_1", [.. playable.OrderBy(static song => Text(song, "genre"), StringComparer.Ordinal)], canBeClosed: true);
WriteAlbums("Chordara_Songpack_2019_Apr1.csv_1", "0");
WriteAlbums("kid_songpack_1", "1");
WriteArtists();
WriteMap();

// Battles, lessons and children have all their songs open.
void WriteSongs(string name, List<JsonElement> list, int? id = null, bool canBeClosed = false)
{
    string[] header = new string[SongColumns];
    // A column that Titles leaves out is named by its number, such as "column10".
    for (var i = 0; i < SongColumns; i++) header[i] = "column" + i;
    foreach (var (column, title) in Titles()) header[column] = title;
    Write(name, [string.Join('\t', header), .. list.Select(song => string.Join('\t', SongRow(song, id, canBeClosed)))]);
}

string[] SongRow(JsonElement song, int? id, bool canBeClosed)
{
    var slug = Slug(song);
    var place = shelf.GetValueOrDefault(slug);
    // An "Enciphered" song counts as musical too, so it gets its chart in column 41 as well as "1"
    // in column 14.
    var isMusical = Text(song, "kind") is "Musical" or "Enciphered";
    var cells = new string[SongColumns];
    // Cells not set below stay empty but still get their tab, so later cells do not move to the
    // left.
    Array.Fill(cells, "");
    cells[0] = (id ?? Id(song)).ToString();
    cells[1] = Text(song, "title");
    cells[2] = Text(song, "composer");
    cells[4] = "local_song/" + Text(song, "audio");
    cells[5] = "local_song/" + Text(song, "chart");
    cells[8] = canBeClosed ? place?["opens"] ?? "FREE" : "FREE";
    cells[14] = Text(song, "kind") == "Enciphered" ? "1" : "0";
    cells[18] = "1";
    cells[19] = Text(song, "str_SongClip");
    cells[20] = Text(song, "str_SongSpeed");
    cells[21] = Number(song, "beginDistanceBySecond");
    // A tag from the shelf wins. Without a row, or with an empty tag, the level decides: 4 is
    // EASY, 5 and 6 are NORMAL, 7 to 9 are HARD, 10 is EXPERT.
    cells[23] = place?["tag"] is { Length: > 0 } tag ? tag : song.GetProperty("level").GetInt32() switch { < 5 => "EASY", < 7 => "NORMAL", < 10 => "HARD", _ => "EXPERT" };
    cells[24] = "1";
    // WriteArtists makes its ids with the same function, so this one finds the artist's row.
    cells[26] = ArtistId(Text(song, "composer"));
    cells[27] = "UNLOCK_BY_VIDEO";
    cells[28] = "DEFAULT";
    cells[31] = "covers/" + slug;
    cells[32] = Text(song, "genre");
    cells[33] = place?["day"] ?? "1";
    cells[38] = place?["popular"] ?? "6969";
    cells[39] = "covers/" + slug;
    // Favourites travel by this id, so every song needs its own.
    cells[40] = id == null ? slug : slug + "-tutorial";
    cells[41] = isMusical ? cells[5] : "";
    cells[42] = Number(song, "noteTimeUnit");
    cells[45] = "GL";
    return cells;
}

void WriteAlbums(string name, string kid)
{
    var rows = new List<string> { "id\tposition\talbumName\tdescription\tbackgroundUrl\tpopularTag\tpriceDiamond\teventName\tstr_songID\tstr_typeP\ttrialTime\tgroup_pack\tcountDownTime\tpriceET\tcoverimage\ttrialimage\tbackgroundUrlspecial\tcountry\tstr_promoteSongIds\ttrovePlaylistId" };
    foreach (var album in ReadSource("albums.tsv").Where(row => row["kid"] == kid))
    {
        // A slug that matches no playable song finds an empty element and is dropped. The others
        // keep their order from albums.tsv.
        var ids = album["songs"].Split(';').Select(slug => playable.Find(song => Slug(song) == slug)).Where(static song => song.ValueKind == JsonValueKind.Object).Select(Id).ToList();
        // The row below needs ids[0], so a pack left without songs is skipped.
        if (ids.Count == 0) continue;
        var isPopular = album["group"] == "POPULAR";
        var picture = "albums/" + (kid == "1" ? "kid-" : "") + album["id"];
        // The header is already in rows, so the first pack gets position 1 and skipped packs leave
        // no gap. The values must keep the order of the header's titles.
        rows.Add(string.Join('\t', album["id"], rows.Count, album["name"], album["description"], picture, isPopular ? "popular" : "", album["diamonds"],
            "album_" + album["id"], string.Join(';', ids), album["type"], album["trial"], album["group"], album["days"], isPopular ? 1 : 0,
            picture, picture, picture, "GL", ids[0], ""));
    }
    Write(name, rows);
}

void WriteArtists() => Write("Discovery_mapping_artist_1",
    ["id\tname\tposition\tsquare_cover\ttroveId\tregion", .. artists
        .OrderByDescending(artist => playable.Count(song => Text(song, "composer") == artist))
        .Select((artist, i) => string.Join('\t', ArtistId(artist), artist, i + 1, "artists/" + ArtistId(artist), ArtistId(artist), "GL"))]);

// Each place is drawn once; the game travels through them again when there are more songs. A page opens with half the stars that
// the pages before it can give. The way leaves a page on the height at which it comes into the next one.
void WriteMap()
{
    string[] names = ["Meadow", "Harbor", "Old Town", "Mountains", "Lagoon", "Sunset Bay", "Aurora", "Night Lake"];
    double[] across = [0.25, 0.72, 0.28, 0.70, 0.26, 0.73];
    const double lowest = 0.165, highest = 0.745;
    // The property names become the names in the JSON. Pages need 0, 9, 18 stars and so on. The
    // first page climbs from 0.165 by 0.116 a slot to 0.745, where the second starts its way down.
    // Dividing by a whole 5 instead of 5.0 would put five of the six slots on one height.
    var pages = names.Select((name, number) => new
    {
        id = number + 1,
        mapName = name,
        amountStarUnlock = number * across.Length * 3 / 2,
        items = across.Select((x, slot) => new
        {
            id = slot + 1,
            name = "slot" + (slot + 1),
            x,
            y = Math.Round(double.Lerp(lowest, highest, (number % 2 == 0 ? slot : across.Length - 1 - slot) / (across.Length - 1.0)), 3),
        }),
    });
    var text = JsonSerializer.Serialize(new { maps = pages }, new JsonSerializerOptions { WriteIndented = true });
    // The serializer uses the line endings of the system it runs on; replacing them gives the same
    // file everywhere.
    File.WriteAllText(Path.Combine(tables, "MapPositions.json"), text.ReplaceLineEndings("\n") + "\n");
}

bool IsForKids(JsonElement song) => shelf.GetValueOrDefault(Slug(song))?["kid"] == "1";

IEnumerable<Dictionary<string, string>> ReadSource(string name)
{
    // Blank lines and lines starting with "//" go first, so the first line left is the header.
    var lines = File.ReadLines(Path.Combine(tables, "source", name)).Where(static line => line.Length > 0 && !line.StartsWith("//")).Select(static line => line.Split('\t')).ToList();
    // Zip stops at the shorter side: a row with too few cells lacks the last keys, and asking for
    // one of them throws.
    return lines.Skip(1).Select(cells => lines[0].Zip(cells).ToDictionary(static pair => pair.First, static pair => pair.Second));
}

void Write(string name, IEnumerable<string> lines)
{
    // The lines are gone through twice, here and for the count, which leaves out the header.
    File.WriteAllText(Path.Combine(tables, name + ".txt"), string.Join('\n', lines) + "\n");
    Console.WriteLine($"{name}: {lines.Count() - 1}");
}

static IEnumerable<(int column, string title)> Titles() =>
[
    (0, "id"), (1, "name"), (2, "artist"), (3, "contentId"), (4, "audio"), (5, "chart"), (6, "preview"), (7, "cover"), (8, "unlock"), (9, "tag"),
    (14, "enciphered"), (15, "byVideo"), (18, "direct"), (19, "sections"), (20, "speeds"), (21, "distance"), (22, "extraDistance"), (23, "tag"),
    (24, "category"), (25, "offer"), (26, "artistIds"), (27, "type"), (28, "theme"), (29, "pack"), (30, "pitch"), (31, "cover"), (32, "genres"),
    (33, "songOfTheDay"), (36, "background"), (38, "popular"), (39, "squareCover"), (40, "contentId"), (41, "musicalChart"), (42, "noteTime"),
    (43, "start"), (44, "end"), (45, "countries"), (46, "speed"),
];

static int Id(JsonElement song) => song.GetProperty("id").GetInt32();

static string Text(JsonElement song, string name) => song.GetProperty(name).GetString()!;

// Rounds to three decimals and drops closing zeros: 1.23456 becomes "1.235" and 2.0 becomes "2".
static string Number(JsonElement song, string name) => song.GetProperty(name).GetDouble().ToString("0.###", CultureInfo.InvariantCulture);

// Folder and extension are dropped, so "a/song.mp3" gives "song". Shelf rows, packs and cover
// pictures go by this name, so renaming an audio file means changing them too.
static string Slug(JsonElement song) => Path.GetFileNameWithoutExtension(Text(song, "audio"));

// Pictures and addresses are called by plain letters: "Frédéric" is "frederic".
static string ArtistId(string name) =>
    string.Concat(name.Replace(' ', '-').ToLowerInvariant().Select(static letter => "àáâäèéêëìíîïòóôöùúûüç".IndexOf(letter) is >= 0 and var i ? "aaaaeeeeiiiioooouuuuc"[i] : letter));

static string FindRoot()
{
    // Climbs from the current folder towards the root, so the tool also runs from a subfolder.
    for (var folder = new DirectoryInfo(Directory.GetCurrentDirectory()); folder != null; folder = folder.Parent)
    {
        if (File.Exists(Path.Combine(folder.FullName, "Chordara.slnx"))) return folder.FullName;
    }
    throw new DirectoryNotFoundException("Run this inside the project.");
}
