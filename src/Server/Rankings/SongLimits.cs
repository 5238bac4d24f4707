using System.Text.Json;
using Stage.Storage;

namespace Server.Rankings;

/// <summary>What a song's chart can give: a result beyond it was not played.</summary>
/// <param name="Tiles">All notes of the chart.</param>
/// <param name="Stars">The tile at which each star is won.</param>
/// <param name="Most">The points of a run without a fault, in fever from the first tile to the last, before any multiplier.</param>
/// <param name="Level">From 1, the easiest, to 10.</param>
internal sealed record SongLimits(int Tiles, int[] Stars, int Most, int Level)
{
    private const int Perfect = 5, Fever = 2, MostHands = 2;

    /// <summary>The best multiplier, and the boosters of one game on top of it.</summary>
    private const int MostMultiplier = 20, Boosters = 2;

    private const double ShortestRow = 0.2;

    /// <summary>All songs that ship, by the keys under which profiles keep them: their numbers.</summary>
    public static IReadOnlyDictionary<string, SongLimits> Shipped { get; } = ReadShipped();

    /// <summary>
    /// The score is possible with that multiplier, and the stars with that score: each tile on the way to them gives a point. Crowns
    /// come after the last star.
    /// </summary>
    public bool Allows(int score, int multiplier, int star, int crown)
    {
        var reached = crown > 0 ? Stars.Length : Math.Min(star, Stars.Length);
        return multiplier is >= 1 and <= MostMultiplier && score >= 0 && score <= (long)Most * (multiplier + Boosters)
            && star is >= 0 and <= 3 && crown is >= 0 and <= 3 && (reached <= 0 || score > 0 && score >= Stars[reached - 1] / 2);
    }

    private static Dictionary<string, SongLimits> ReadShipped()
    {
        using var table = JsonDocument.Parse(Resources.Text("tables/songs") ?? """{"songs":[]}""");
        return table.RootElement.GetProperty("songs").EnumerateArray().ToDictionary(KeyOf, Read);
    }

    /// <summary>As in a player's profile: the song to learn with has a name there.</summary>
    private static string KeyOf(JsonElement song) => song.GetProperty("id").GetInt32() is > 0 and var id
        ? id.ToString()
        : Path.GetFileNameWithoutExtension(song.GetProperty("chart").GetString()) + "-tutorial";

    private static SongLimits Read(JsonElement song)
    {
        var tiles = song.GetProperty("tiles").GetInt32();
        var row = song.GetProperty("noteTimeUnit").GetDouble() / 1000;
        // A long tile pays a point for each row that it is held.
        var held = (int)(song.GetProperty("seconds").GetDouble() / Math.Max(row, ShortestRow)) * MostHands + tiles;
        return new SongLimits(tiles, [.. song.GetProperty("stars").EnumerateArray().Select(static at => at.GetInt32())], (tiles * Perfect + held) * Fever, song.GetProperty("level").GetInt32());
    }
}
