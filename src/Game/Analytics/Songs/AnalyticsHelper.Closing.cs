using System.Text.Json;
using Game.Profile;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Analytics;

// What is kept while the game is not in front, in case it never comes back.
public partial class AnalyticsHelper
{
    private const string PlaceRecord = "PREF_FORCE_CLOSE_SCENE_POPUP";
    private const string TutorialRecord = "PREF_FORCE_TUTORIAL_STATE";
    private const string SongClosed = "song_force_close";

    public void StoreSongForceCloseParams()
    {
        if (!IsInGameplay()) return;
        var song = GlobalService.Instance.CurrentSongPlay;
        var mode = GetModeLog(song) == "online" ? "battle_mode" : "normal";
        Preferences.SetText(SongResultRecord, JsonMapper.Write(GetSongResultParams(song, mode, SongClosed, true)));
    }

    public void StoreSceneForceClose()
    {
        var place = ScenePopupTracking.GetCurrentScenePopup();
        if (!string.IsNullOrWhiteSpace(place)) Preferences.SetText(PlaceRecord, place);
    }

    /// <summary>Reports the song that the game was closed in, if any.</summary>
    public void LogSongForceClose()
    {
        CheckLogForceTutorialForceClose();
        if (JsonMapper.ReadOr<Dictionary<string, JsonElement>?>(Preferences.GetText(SongResultRecord), static () => null) is not { } stored) return;
        LogNormalAnalyticMultipleKeyValue(SongClosed, stored.ToDictionary(static entry => entry.Key, static entry => (object?)entry.Value));
        TakeNumber(SongClosed);
        Preferences.Delete(SongResultRecord);
    }

    public void CheckLogForceTutorialForceClose()
    {
        if (Preferences.GetInt(TutorialRecord) < 1) return;
        Preferences.SetInt(TutorialRecord, 0);
        LogNormalAnalyticMultipleKeyValue(SongClosed, CountName, TakeNumber(SongClosed), "song_play_type", "tutorial_setting");
    }

    /// <summary>Reports the screen that the game was closed on, if any.</summary>
    public void LogSceneForceClose()
    {
        var place = Preferences.GetText(PlaceRecord);
        if (string.IsNullOrWhiteSpace(place)) return;
        Count("screen_force_close", ("screen", place));
        Preferences.Delete(PlaceRecord);
    }

    protected override void Noticed(AppNotice notice)
    {
        if (notice != AppNotice.Paused) return;
        StoreSongForceCloseParams();
        StoreSceneForceClose();
    }
}
