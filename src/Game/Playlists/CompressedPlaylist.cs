using System.IO.Compression;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Profile;

namespace Game.Playlists;

/// <summary>A playlist as a short text that players pass to each other.</summary>
public sealed class CompressedPlaylist
{
    private const int CURRENT_COMPRESS_VER = 1;

    /// <summary>Longer than any playlist: a small text could otherwise unfold to fill the memory.</summary>
    private const int MostBytes = 4_000_000;

    private static readonly JsonSerializerOptions plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public CompressedPlaylist(Playlist playlist)
    {
        var form = new JsonObject
        {
            ["name"] = playlist.name,
            ["songIds"] = new JsonArray([.. playlist.songIds.Select(static song => JsonValue.Create(song))]),
            ["iconUrl"] = playlist.iconUrl,
            ["widecardUrl"] = playlist.widecardUrl,
        };
        using var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal)) deflate.Write(Encoding.UTF8.GetBytes(form.ToJsonString(plain)));
        Data = Convert.ToBase64String(packed.ToArray());
    }

    private CompressedPlaylist(string data) => Data = data;

    /// <summary>The packed playlist, in letters that survive everywhere.</summary>
    public string Data { get; }

    public string ToJson() => new JsonObject { ["Version"] = CURRENT_COMPRESS_VER, ["Data"] = Data }.ToJsonString(plain);

    /// <summary>Null when the text is none of these.</summary>
    public static CompressedPlaylist? FromJson(string json)
    {
        try
        {
            var form = JsonNode.Parse(json, new JsonNodeOptions { PropertyNameCaseInsensitive = true }) as JsonObject;
            return form?["Data"] is JsonValue data ? new CompressedPlaylist(data.GetValue<string>()) : null;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The playlist, still without an id; null when the text is damaged.</summary>
    public Playlist? Decompress()
    {
        try
        {
            using var packed = new DeflateStream(new MemoryStream(Convert.FromBase64String(Data)), CompressionMode.Decompress);
            var bytes = new byte[MostBytes];
            var length = packed.ReadAtLeast(bytes, MostBytes, throwOnEndOfStream: false);
            return length < MostBytes && JsonNode.Parse(bytes.AsSpan(0, length)) is JsonObject form ? Read(form) : null;
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or JsonException or InvalidOperationException or KeyNotFoundException or ArgumentException)
        {
            return null;
        }
    }

    private static Playlist Read(JsonObject form)
    {
        var playlist = new Playlist
        {
            name = Text(form["name"]),
            songIds = Needed(form, "songIds") is { } songs ? [.. songs.AsArray().Select(Text)] : [],
            timeCreated = DateTime.Now,
            iconUrl = "",
            widecardUrl = "",
        };
        // Older texts name the picture by its place in the table.
        if (form.ContainsKey("iconUrl")) (playlist.iconUrl, playlist.widecardUrl) = (Text(form["iconUrl"]), Text(Needed(form, "widecardUrl")));
        else playlist.iconIndex = Needed(form, "iconIndex")!.GetValue<int>();
        return playlist;
    }

    private static JsonNode? Needed(JsonObject form, string key) => form.TryGetPropertyValue(key, out var value) ? value : throw new KeyNotFoundException(key);

    private static string Text(JsonNode? value) => value?.GetValue<string>() ?? "";
}
