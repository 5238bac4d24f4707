using System.Text.Json;
using System.Text.Json.Nodes;
using Server.Rankings;
using Stage.Storage;

namespace Server.Battles;

/// <summary>A song as a battle needs it: what the players are told, where its tiles lie, and what can be won on it.</summary>
/// <param name="Told">What goes to the players, under the names that the game knows.</param>
/// <param name="Length">Seconds of one loop. The song goes on, faster each time, until a player loses.</param>
internal sealed record BattleSong(JsonObject Told, int Tiles, double FirstTile, double Length, int Level, int Most)
{
    /// <summary>How much faster each loop is than the one before it, as a part of the first.</summary>
    private const double Faster = 0.25;

    /// <summary>The densest passage against the whole song, and what a unit of it may gain by luck and boosters.</summary>
    private const int Densest = 4;

    private const int LongestText = 500, MostSeconds = 3600;

    private static readonly string[] texts = ["troveId", "songName", "author", "midFile", "mp3File", "previewFile", "songTrackClip", "songTrackSpeed", "actionPhase", "musicMidi"];
    private static readonly string[] addresses = ["midFile", "mp3File", "previewFile", "musicMidi"];
    private static readonly string[] counts = ["songId", "forceUseS3", "isChangePitch"];
    private static readonly string[] fractions = ["speedBegin", "speedIncreaseAfterOneLoop", "beginDistanceBySecond", "noteVal"];

    /// <summary>What ships, by number.</summary>
    public static Dictionary<int, BattleSong> Shipped()
    {
        var limits = SongLimits.Shipped;
        using var table = JsonDocument.Parse(Resources.Text("tables/songs") ?? """{"songs":[]}""");
        return table.RootElement.GetProperty("songs").EnumerateArray().Where(song => limits.ContainsKey(song.GetProperty("id").GetInt32().ToString()))
            .ToDictionary(static song => song.GetProperty("id").GetInt32(), song => Read(song, limits[song.GetProperty("id").GetInt32().ToString()]));
    }

    /// <summary>What a host has chosen; null when it names no song.</summary>
    public static BattleSong? Choose(JsonElement chosen, IReadOnlyDictionary<int, BattleSong> shipped)
    {
        var told = new JsonObject();
        chosen.Copy(told, texts, counts, LongestText, int.MaxValue);
        foreach (var key in fractions)
            if (chosen.ValueKind == JsonValueKind.Object && chosen.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.Number && value.GetDouble() is >= 0 and < 1e6 and var number)
                told[key] = number;
        // The other players will fetch them.
        foreach (var key in addresses)
            if (told[key]?.GetValue<string>() is { Length: > 0 } address && !IsHarmless(address)) told[key] = "";
        var id = told["songId"]?.GetValue<int>() ?? 0;
        if (id == 0 && string.IsNullOrEmpty(told["troveId"]?.GetValue<string>())) return null;
        // A song of the content service is as long and dense as the hardest that ships.
        return shipped.TryGetValue(id, out var known) ? known with { Told = told } : shipped.Values.MaxBy(static song => song.Most / song.Length)! with { Told = told };
    }

    /// <summary>When a tile comes, in seconds from the start of the song; the count goes on through all loops.</summary>
    public double TimeOf(int tile)
    {
        var (loop, place) = (tile / Tiles, tile % Tiles);
        var start = 0d;
        for (var i = 0; i < loop; i++) start += Length / SpeedOf(i);
        return start + (FirstTile + place * (Length - FirstTile) / Tiles) / SpeedOf(loop);
    }

    /// <summary>Nobody can have more after that many seconds.</summary>
    public int MostAfter(double seconds) => (int)Math.Min(int.MaxValue, Most / Length * Densest * Math.Max(seconds, 0) * (1 + Faster * seconds / Length));

    private static double SpeedOf(int loop) => 1 + Faster * Math.Min(loop, 8);

    private static bool IsHarmless(string address) => Uri.TryCreate(address, UriKind.Absolute, out var whole) && !address.StartsWith('/')
        ? whole.Scheme is "https" or "http"
        : !address.Contains("..") && !address.StartsWith('/') && !address.Contains('\\');

    private static BattleSong Read(JsonElement song, SongLimits limits)
    {
        string Text(string key) => song.GetProperty(key).GetString() ?? "";
        double Number(string key) => song.GetProperty(key).GetDouble();
        var told = new JsonObject
        {
            ["songId"] = song.GetProperty("id").GetInt32(), ["troveId"] = "", ["songName"] = Text("title"), ["author"] = Text("composer"),
            ["midFile"] = "local_song/" + Text("chart"), ["mp3File"] = "local_song/" + Text("audio"), ["previewFile"] = "", ["forceUseS3"] = 0,
            ["speedBegin"] = 1, ["speedIncreaseAfterOneLoop"] = Faster, ["songTrackClip"] = Text("str_SongClip"), ["songTrackSpeed"] = Text("str_SongSpeed"),
            ["beginDistanceBySecond"] = Number("beginDistanceBySecond"), ["actionPhase"] = "", ["isChangePitch"] = 0, ["musicMidi"] = "local_song/" + Text("chart"),
            ["noteVal"] = Number("noteTimeUnit"),
        };
        return new BattleSong(told, Math.Max(limits.Tiles, 1), Number("firstTile"), Math.Clamp(Number("seconds"), 1, MostSeconds), limits.Level, limits.Most);
    }
}
