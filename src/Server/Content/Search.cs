using Microsoft.AspNetCore.Http;

namespace Server.Content;

/// <summary>What a client searches for.</summary>
internal sealed record Search(string Keyword, string Type, string Playlist, List<string> Ids, List<string> ExceptGenres, bool IsByPopularity)
{
    private const string NotOfGenre = "music_genres!=";

    /// <summary>More ids than anybody asks for in earnest.</summary>
    private const int MostIds = 500;

    public static Search Of(HttpContext context) => new(
        context.Query("keyword").Trim(), context.Query("type"), context.Query("playlist"),
        [.. Parts(context, "id_list").Take(MostIds)],
        [.. Parts(context, "where").Where(static part => part.StartsWith(NotOfGenre)).Select(static part => part[NotOfGenre.Length..])],
        context.Query("order_by").StartsWith("song_popularity"));

    private static string[] Parts(HttpContext context, string key) => context.Query(key).Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
