using Microsoft.AspNetCore.Http;

namespace Server.Content;

/// <summary>What a client searches for.</summary>
/// <param name="Type">What the keyword is: "name", "artist", "artist_id", "music_genres"; empty for any of them.</param>
/// <param name="Column">Only songs with <paramref name="Value"/> there; empty for all.</param>
internal sealed record Search(string Keyword, string Type, string Playlist, List<string> Ids, List<string> ExceptGenres, bool IsByPopularity, string Column = "", string Value = "")
{
    private const string NotOfGenre = "music_genres!=";

    /// <summary>More ids than anybody asks for in earnest.</summary>
    private const int MostIds = 500;

    public static Search Of(HttpContext context) => new(
        context.Query("keyword").Trim(), context.Query("type"), context.Query("playlist"),
        [.. Parts(context, "id_list").Take(MostIds)],
        [.. Parts(context, "where").Where(static part => part.StartsWith(NotOfGenre)).Select(static part => part[NotOfGenre.Length..])],
        context.Query("order_by").StartsWith("song_popularity"), context.Query("song_params_key"), context.Query("song_params_value"));

    private static string[] Parts(HttpContext context, string key) => context.Query(key).Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
