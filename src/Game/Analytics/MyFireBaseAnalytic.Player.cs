using Game.Config;
using Game.Profile;
using Game.Services;
using Stage.Storage;

namespace Game.Analytics;

// What the service knows of the player.
public partial class MyFireBaseAnalytic
{
    private const string SongStarts = "FrB_CACHE_PLAY_START";
    private const string SongEnds = "FrB_CACHE_PLAY_END";
    private const string AppStarts = "FrB_CACHE_TIME_OPEN";
    private const string MadeDefaults = "Firebase_FirstTime";

    private static IAnalyticsService Service => OutsideServices.Analytics;

    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    public void SegmentProperties(string segmentName, string value) => WhenReady(() => Service.SetUserProperty(segmentName, value));

    public void SegmentTimeOpen() => WhenReady(static () => CountUp("Session", AppStarts));

    public void SegmentTimePlayStart() => WhenReady(static () => CountUp("Songstart", SongStarts));

    public void SegmentTimePlayEnd() => WhenReady(static () => CountUp("Songend", SongEnds));

    public void SegmentUserType()
    {
        var type = new MyUserType
        {
            login = Player.facebook_id.Length == 0 ? "0" : "1",
            playSingleMode = Plays("SINGLE"),
            playOnlineBattle = Plays("MULTIPLAY"),
            playChallenge = Plays("CHALLENGE"),
        }.GetStringType();
        SegmentProperties("utype", type);
        if (ConfigManager.Instance.configsFrb is { ENABLE_LOG_ANALYTICS: true }) LogV2.Log("SEGMENT->utype:" + type);

        static string Plays(string mode) => Text(Math.Min(9, Preferences.GetInt("CACHE_COUNT_PLAY_" + mode)));
    }

    /// <summary>Tells all that is known, at the start of a run.</summary>
    public void InitialSegmentInGame()
    {
        WhenReady(TellAll);
        SegmentTimeOpen();
    }

    /// <summary>A new player's values, before there are any.</summary>
    public void SetDefaultValueFirstTime()
    {
        if (Preferences.GetInt(MadeDefaults) != 0 || Preferences.GetFloat(ProfileKeys.TimeInGame) >= 0.1f) return;
        foreach (var name in (string[])["lvl", "FAd", "RAd", "Songstart", "TotalTime", "TimeSP", "TimeMP", "Songend", "Rown", "Cown", "SongBuy"])
            SegmentProperties(name, "0");
        SegmentProperties("utype", "000000");
        Preferences.SetInt(MadeDefaults, 1);
    }

    private void TellAll()
    {
        Service.SetUserId(Player.device_id);
        Tell("lvl", Player.Level);
        SegmentUserType();
        TellIfKnown("Source", "KQ_REFERER_SOURCE");
        TellIfKnown("Campaign", "KQ_REFERER_CAMPAIGN");
        Tell("SongBuy", Player.song_buy.Count);
        Tell("FAd", Preferences.GetInt("INC_FULL_ADS"));
        Tell("RAd", Preferences.GetInt("INC_VIDEO_ADS"));
        if (Preferences.GetInt(SongStarts) == 0) Tell("Songstart", 0);
        if (Preferences.GetInt(SongEnds) == 0) Tell("Songend", 0);
        Tell("TotalTime", Preferences.GetFloat(ProfileKeys.TimeInGame));
        Tell("TimeSP", Preferences.GetFloat("INC_TIME_GAMEPLAY"));
        Tell("TimeMP", Preferences.GetFloat("INC_TIME_GAMEPLAY_MP"));
        Service.SetUserProperty("UID", "");
        Tell("Rown", Player.Ruby);
        Tell("Rcol", Player.rubies_achive);
        Tell("Cown", Player.Coin);
        Tell("Ccol", Player.coin_achive);
        Service.SetUserProperty("properties_appflyer_id_key", AnalyticsHelper.Instance.GetAppsFlyerId());
    }

    private static void Tell(string name, IFormattable value) => Service.SetUserProperty(name, Text(value));

    private static void TellIfKnown(string name, string preference)
    {
        if (Preferences.GetText(preference) is { Length: > 0 } value) Service.SetUserProperty(name, value);
    }

    private static void CountUp(string name, string preference) => Tell(name, Preferences.CountUp(preference));
}
