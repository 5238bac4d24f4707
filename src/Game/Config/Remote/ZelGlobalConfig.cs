namespace Game.Config;

/// <summary>Settings that many features share.</summary>
public class ZelGlobalConfig
{
    public bool OnPermissionPopup = true;
    public float waittingShowAds = 3;
    public float limit_time_show_ad_tutorial = 30;
    public float ContinueCloseBtnShowAfterTime = 2;
    public bool useSuperpowered_iOS = true;
    public bool useFacebookLogin_iOS = true;
    public bool turnOnGoogleFeature;
    public int ab_unlock_endless_mode_win = -1;
    public float beginDistanceBySecond_endless = 2500;
    public float speed_ab_unlock_endless_mode_win = 1;
    public bool turnOnPromotionSongList;
    public bool enableMoreGameBtn = true;
    public List<int> ListAlbumIcon = [9, 10, 11, 12, 13, 14, 15, 16, 17];
    public bool enableFlowOpenGM;
    public string passwordGM = "";
    public float timeoutLogin = 30;
    public string special_song_url = "";
    public bool genre_4tabs;
    public bool enable_genre_tab;
    public string passwordAmazon = "";
    public int dailyquest_session;
    public List<int> dailyquest_timeeachsession = [];
    public bool enable_questsongs;
    public List<string> lstEventSendToAF = ["ruby_from_video_rewarded_new_2", "ruby_receive_video_2_2", "EventBox_Claim", "Dailyreward_show"];
    public List<string> lstNewEventAFV2 = [];
    public SelectionThemeV2Config configSelectionThemeV2 = new();

    private HashSet<string>? _hashAFEvent;

    /// <summary>The events that the install-attribution service hears of too.</summary>
    public HashSet<string> hashAFEvent =>
        _hashAFEvent is { } known && known.Count == lstEventSendToAF.Count ? known : _hashAFEvent = [.. lstEventSendToAF];

    public void ForgetEvents() => _hashAFEvent = null;
}
