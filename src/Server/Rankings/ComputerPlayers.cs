using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Server.Accounts;

namespace Server.Rankings;

/// <summary>
/// Whom a player meets who is alone here. What they reach on a song follows from its chart and their strength, so it is the same
/// on every start and on every server.
/// </summary>
internal sealed class ComputerPlayers
{
    /// <summary>Stands in the place of a country; the game has a flag for it.</summary>
    public const string Country = "cpu";

    private const string Names = "Allegra Bemol Coda Dolce Echo Fermata Giocoso Hemiola Intro Jingle Kadenz Legato Minuet Nocturne Ostinato Presto Quaver Rondo Sonata Tempo Unison Vivace Waltz Zephyr";

    private const int LevelOfBest = 30;

    private readonly List<Account> players = [];

    /// <summary>Those of the songs that ship.</summary>
    public static ComputerPlayers All { get; } = new(SongLimits.Shipped);

    private ComputerPlayers(IReadOnlyDictionary<string, SongLimits> songs)
    {
        var names = Names.Split(' ');
        for (var i = 0; i < names.Length; i++)
        {
            // From the beginner to the virtuoso, in no order that shows.
            var strength = (i * 7 % names.Length + 1f) / names.Length;
            players.Add(new Account($"computer-{i + 1}", names[i], $"computer_{i % 4 + 1}", Country, 1 + (int)(strength * LevelOfBest), false));
            foreach (var (song, limits) in songs) Results.AddRange(Play(players[i].Id, strength, song, limits));
        }
        ById = players.ToDictionary(static player => player.Id);
    }

    public IReadOnlyDictionary<string, Account> ById { get; }

    public List<Result> Results { get; } = [];

    /// <summary>From 0 to 1.</summary>
    public static double StrengthOf(Account player) => (player.Level - 1d) / LevelOfBest;

    /// <summary>The weak ones leave the hard songs alone.</summary>
    private static IEnumerable<Result> Play(string player, float strength, string song, SongLimits limits)
    {
        var luck = Chance(player, song);
        var ease = strength * 1.25f - limits.Level * 0.045f + (luck - 0.5f) * 0.3f;
        if (ease < 0.12f || Chance(song, player) > 0.4f + strength * 0.6f) yield break;
        var hit = (int)(limits.Tiles * Math.Min(ease * 1.15f, 1));
        // Three to five points a tile, and up to twice that in fever.
        var score = (int)(hit * (3 + 2 * Math.Min(ease, 1)) * (1 + 0.9f * Math.Min(ease, 1) * luck));
        var multiplier = 1 + (int)(strength * strength * 3);
        // Who gets to the end plays on for crowns: without any, a single one would put a beginner ahead of them all.
        var crowns = hit < limits.Tiles ? 0 : (int)(luck * 4);
        yield return new Result(player, song, score * multiplier, multiplier, limits.Stars.Count(at => at <= hit), crowns);
    }

    /// <summary>From 0 to 1, always the same for the same two.</summary>
    public static float Chance(string one, string other) =>
        BinaryPrimitives.ReadUInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes($"{one}/{other}"))) / (float)uint.MaxValue;
}
