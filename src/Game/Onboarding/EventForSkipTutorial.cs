using Game.Analytics;
using Game.Config;

namespace Game.Onboarding;

/// <summary>Reports what a tutorial would have reported, so that later counts go on from there.</summary>
internal static class EventForSkipTutorial
{
    private const string Count = "accumulated_count", SONG_IMPRESSION = "song_impression";
    private const int Impressions = 10;

    private static readonly string[] standardizedEventsTutorial = ["me_start", "me_result", "unique_song_end", "song_end"],
        standardizedEvents = ["song_unlock", "song_click", "song_ap", "unique_song_start", "song_start", "song_result"],
        otherEvents =
        [
            "demographic_survey", "FN_demographic_survey_end", "FN_Tutorial_Play_Click", "FN_Song_15s", "FN_Song_30s", "FN_Song_45s", "FN_Song_60s",
            "FN_Song_End_Tutorial", "home_first_click", "event_tutorial_preview_button_shown", "event_tutorial_home_button_shown",
        ];

    public static void MakeUpEvents(ConfigSongDataItem[] unlockedSongs)
    {
        for (var i = 0; i < standardizedEventsTutorial.Length; i++) Send(standardizedEventsTutorial[i], i + 1, unlockedSongs[0]);
        for (var i = 0; i < unlockedSongs.Length; i++)
            foreach (var name in standardizedEvents) Send(name, i + 1, unlockedSongs[i]);
        var shown = 0;
        foreach (var song in ConfigManager.Instance.configSongData!.GetAllSongInRecord().Take(Impressions)) Send(SONG_IMPRESSION, ++shown, song, withName: false);
        foreach (var name in otherEvents) Send(name, 1, null);
    }

    private static void Send(string name, int count, ConfigSongDataItem? song, bool withName = true)
    {
        var values = new Dictionary<string, object?>();
        if (song != null) (values["song_id"], values["song_trove_id"]) = (song.id, song.troveID);
        if (song != null && withName) values["song_name"] = song.songName;
        values[Count] = count;
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(name, values);
        AnalyticsHelper.SetAccummulatedCount(name, count);
    }
}
