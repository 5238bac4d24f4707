using Game.Profile;
using Stage.Storage;

namespace Game.Config;

/// <summary>When a new tile feature is on: a switch, then the counter that must have reached a number ("enable,song_start:5").</summary>
public class NewGameplayCriteria
{
    public const string Off = "disable,0";

    public readonly bool enabled;
    public readonly string checkEvent = "";
    public readonly int userUniqueSong;

    public NewGameplayCriteria(string text, bool generalEnabled)
    {
        var parts = text.Split(',');
        enabled = generalEnabled && parts[0] is ("true" or "enable" or "1");
        if (parts.Length < 2) return;

        var rule = parts[1].Split(':');
        checkEvent = rule[0];
        _ = int.TryParse(rule[^1], out userUniqueSong);
    }

    public bool IsEnable() => enabled && Counter() is { } count && count >= userUniqueSong;

    private int? Counter() => checkEvent switch
    {
        "song_start" => GlobalService.Instance.GetSongStartTotal(false),
        "unique_song_start" => PlayerDataService.Instance.GetTappedCount(),
        "song_end" => Preferences.GetInt(ProfileKeys.SongEnds),
        "unique_song_end" => Preferences.GetInt(ProfileKeys.UniqueSongEnds),
        "song_result" or "me_start" or "me_result" => Preferences.GetInt(checkEvent),
        _ => null,
    };
}
