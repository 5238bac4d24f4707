using System.Reflection;

namespace Game.Core;

/// <summary>The tags of the log, one for each feature that writes to it.</summary>
public static class LogV2Type
{
    public const string LOADING_TIME = "loading_time";
    public const string EVENT_ANALYTICS = "event_analytics";
    public const string ADS = "ads";
    public const string DEV = "dev";
    public const string DEVICEINFO = "deviceinfo";
    public const string NOTE_GENERATIOR_META = "notegenerator_meta";
    public const string SCENE_TRANSITION = "scene_trasition";
    public const string AB_TEST = "ab_test";
    public const string PUSH_NOTIFICATION = "push_notification";
    public const string VOZI = "vozi";
    public const string LOG_CONFIG = "log_config";
    public const string LOAD_SONG_DATA = "load_song_data";
    public const string LOG_AUTO_BUILD = "log_auto_build";
    public const string HTTP_REQUEST = "http_request";

    /// <summary>What a developer wants to see unless told otherwise.</summary>
    public static readonly IReadOnlyList<string> Shown = [DEV, LOG_CONFIG, LOAD_SONG_DATA, HTTP_REQUEST, SCENE_TRANSITION];

    /// <summary>All tags, in the order above.</summary>
    public static List<string> GetAllValueFields() =>
        [.. typeof(LogV2Type).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(field => field.IsLiteral)
            .Select(field => (string)field.GetRawConstantValue()!)];
}
