using System.Text.Json;
using Stage.Storage;

namespace Server.Content;

/// <summary>What a file of a song is for, by ids that the game and every content service agree on: assets/tables/content-slots.json.</summary>
internal static class Slots
{
    private static readonly Lazy<Dictionary<string, string>> ids =
        new(static () => JsonSerializer.Deserialize<Dictionary<string, string>>(Resources.Text("tables/content-slots") ?? "{}") ?? []);

    public static string Audio => Of("BGM_SlotID");

    public static string Chart => Of("LEVELDATA_SlotID");

    /// <summary>Versions that wait for their approval.</summary>
    public static string AudioInApproval => Of("BGM_SlotID_Test");

    public static string ChartInApproval => Of("LEVELDATA_SlotID_Test");

    public static string Preview => Of("PREVIEW_BGM_SlotID");

    public static string Cover => Of("SONG_IMG_SlotID_VDK");

    private static string Of(string name) => ids.Value.GetValueOrDefault(name, name);
}
