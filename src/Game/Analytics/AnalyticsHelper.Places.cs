namespace Game.Analytics;

// Where players go, and what they use there.
public partial class AnalyticsHelper
{
    /// <summary>Where the player last went to sign in; what comes of it is reported with that place.</summary>
    private static string placementFacebookLogin = "";

    public void LogOpenScene(string sceneName)
    {
        LogNormalAnalytic("Open scene", "scene Name", sceneName);
        CrashKeys.Note(sceneName);
    }

    public void LogButtonClick(string eventName, string btnName) => LogNormalAnalytic(eventName, eventName, btnName);

    public void LogBottomClickWithAccum(string placement) => Count("bottom_click", ("placement", placement));

    public void LogFBLoginClick(string location)
    {
        if (location.Length == 0) return;
        placementFacebookLogin = location;
        Count("fb_login_click", ("location", location));
    }

    public void LogFBLoginFailed() => CountAt("login_fail_popup_show", placementFacebookLogin);

    public void LogFBLoginSuccess() => CountAt("fb_login_success", placementFacebookLogin);

    public void LogDataSyncPopupShow(bool usingServerData)
    {
        if (placementFacebookLogin.Length > 0)
            Count("data_sync_popup_show", ("option", usingServerData ? "server" : "local"), ("location", placementFacebookLogin));
    }

    public void LogAvatarChangeClosed(int ownAvatars, string currentAvatarId)
    {
        if (currentAvatarId.Length > 0) Count("avt_change_close", ("id", currentAvatarId), ("own_number", ownAvatars));
    }

    public void LogOpenLeaderBoardClick(string location) => CountAt("ldb_click", location);

    public void LogOpenShopPopup(string location) => CountAt("shop_popup_show", location);

    public void LogProfileImpression() => LogNormal("profile_impression");

    public void LogProfileEngagement() => LogNormal("profile_engagement");

    public void LogLeaderboardImpression() => LogNormal("leaderboard_impression");

    public void LogLeaderboardEngagement() => LogNormal("leaderboard_engagement");

    public void LogBattleImpression() => LogNormal("battle_impression");

    public void LogBattleEngagement() => LogNormal("battle_engagement");

    public void CrossPromo_Click(string party_id) => Count("crosspromo_click", ("party_id", party_id));

    /// <summary>Reports nothing where the place is unknown.</summary>
    private void CountAt(string name, string location)
    {
        if (location.Length > 0) Count(name, ("location", location));
    }

    /// <param name="page">Of the first introduction, from 1.</param>
    /// <param name="time">Seconds on the page before.</param>
    public void LogEventSubCataShow(int page, float time) => Count("sub_cata_show", ("screen", "cata" + page), ("time", time));

    /// <summary>An event with its number, after its other values.</summary>
    private void Count(string name, params ReadOnlySpan<(string Key, object? Value)> values) => CountAs(CountName, name, values);

    /// <summary>As <see cref="Count"/>, for events that spell the number's name in their own way.</summary>
    private void CountAs(string countName, string name, params ReadOnlySpan<(string Key, object? Value)> values)
    {
        var parameters = new Dictionary<string, object?>(values.Length + 1);
        foreach (var (key, value) in values) parameters[key] = value;
        parameters[countName] = TakeNumber(name);
        LogNormalAnalyticMultipleKeyValue(name, parameters);
    }
}
