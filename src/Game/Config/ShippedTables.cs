using System.Text.Json;
using Stage.Storage;

namespace Game.Config;

/// <summary>
/// The tables and song lists that the game brings along. Copies of downloads are named as the cache names them,
/// so that one shipped table stands in for one version of a published one.
/// </summary>
public static class ShippedTables
{
    private const string Folder = "tables/";

    /// <summary>The main song list.</summary>
    public const string MainSongs = "songdata250";

    public const string TutorialSongs = "tutorial_songdata";
    public const string MapPages = "MapPositions";
    public const string Badges = "BadgeConfig";
    public const string RemoteConfiguration = "firebaseconfig";
    public const string Edition = "piano_nc3_config1015";

    public static string? Text(string name) => Resources.Text(Folder + name) is { } text ? FileUtilities.DecodeData(text) : null;

    /// <summary>A shipped record. Without it the game cannot start, so a missing or broken one says so by name.</summary>
    public static T Record<T>(string name)
    {
        try
        {
            return JsonMapper.Read<T>(Text(name)) ?? throw new FileNotFoundException($"The shipped table \"{name}\" is missing or empty");
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"The shipped table \"{name}\" is no {typeof(T).Name}: {e.Message}", e);
        }
    }
}
