/*
 * Drives accounts, servers, the clock and ads. LoginFacebook and ChangeTroveServer give their work
 * a callback, so their outcome comes by log or popup and not as the answer of the command. The ad
 * queue commands share a path: Add or Remove changes a list of Remote, then Keep logs it and saves
 * the configuration.
 */
using System.ComponentModel;
using Game.Ads;
using Game.App;
using Game.Config;
using Game.Content;
using Game.Profile;
using Game.Social;
using Stage.Storage;

namespace Game.DevTools;

// Accounts, servers and videos.
public sealed partial class GMCommand
{
    /// <summary>
    /// May be null, which is why the commands reach its members with "?." and the queue helpers
    /// accept a null list.
    /// </summary>
    private static GameConfigFirebase? Remote => ConfigManager.Instance.configsFrb;

    /// <summary>
    /// Signs in only if nobody is signed in yet. The account must then be the one the player data
    /// names: if so, rankings and time are synced, otherwise it is logged out again.
    /// </summary>
    public void LoginFacebook()
    {
        if (Player.GetPlayerData().facebook_id.Length > 0) LogV2.LogError("Dang nhap theo cach thong thuong, vi User nay chua dang nhap facebook");
        if (FacebookManager.Instance.IsLogin()) return;
        GMPanel.MakeRoom();
        FacebookManager.Instance.FBLogin(static answer =>
        {
            // A sign-in that didn't succeed ends here, without a message or a sync.
            if (answer.result_code != CallbackFromFacebook.SignedIn) return;
            var player = Player.GetPlayerData();
            if (FacebookManager.Instance.UserID == player.facebook_id)
            {
                LevelRankingService.Instance.SyncNewFromServer();
                GlobalService.Instance.ReadyForSync();
                return;
            }
            LogV2.LogError($"Dang Nhap khong Dung User, Phai dang nhap User:{player.facebook_id},{player.facebook_name}. Logout Facebook now");
            FacebookManager.Instance.FBLogout();
        });
    }

    public void GlobalRanking()
    {
        LogV2.LogError("GlobalRanking");
        LevelRankingService.Instance.GetGlobalRankingData(false, 50, 0, null);
    }

    public void AddSecondCheat(long cheatSecond)
    {
        LogV2.LogError("Add Cheat second:" + cheatSecond);
        GlobalService.Instance.secondCheatAdd = cheatSecond;
    }

    public void AutoSync() => GlobalService.Instance.AutoSyncTime();

    /// <summary>
    /// Secret makes ExecuteCommand hide the key, and each word after it, before the line is logged.
    /// Genre data is cleared before the success is told.
    /// </summary>
    public void ChangeTroveServer(string serverUrl, [Secret] string accessKey) => TroveSDK.Instance.SubmitSwitching(serverUrl, accessKey, Tell, static _ =>
    {
        GenreController.ClearGenreData();
        Tell("Change Server Staging Success");
    });

    [Description("IronVideo")]
    public void IroVideo()
    {
        GMPanel.MakeRoom();
        AdHelper.Instance.GMIronVideoAds();
    }

    [Description("GetTJBanlace")]
    public void GetTJ()
    {
        LogV2.Log("GetTJ");
        GMPanel.MakeRoom();
        MyOfferWall.Instance.ShowOfferwallButtonClicked("Less than 50 Diamonds");
    }

    public void AwardTJ(int diamond) => LogV2.Log("AwardTJ:" + diamond);

    public void LoadAds()
    {
        GMPanel.MakeRoom();
        AdHelper.Instance.StartRoutine_ShowFullAds(null, "");
        WebConsole.Write("Load ads called");
    }

    [Description("asd")]
    public void Asd()
    {
        Remote?.adsInterval = 0;
        WebConsole.Write("adsInterval 0");
    }

    [Description("add ads")]
    public void Aads(string ads) => Add(Remote?.adsFullQueue, ads);

    [Description("remove ads")]
    public void Rads(string ads) => Remove(Remote?.adsFullQueue, ads, "rads");

    [Description("add v ads")]
    public void Avads(string ads) => Add(Remote?.adsVideoQueue, ads);

    [Description("remove v ads")]
    public void Rvads(string ads) => Remove(Remote?.adsVideoQueue, ads, "rvads");

    private static void Add(List<string>? queue, string ads)
    {
        // A null queue yields null, not false, so nothing is added to it. A name already there
        // isn't doubled: "aads x" twice leaves one x.
        if (queue?.Contains(ads) == false) queue.Add(ads);
        Keep(queue);
    }

    /// <summary>
    /// Also adds the name to the text under the key, which grows from call to call, even when the
    /// queue doesn't hold the name.
    /// </summary>
    private static void Remove(List<string>? queue, string ads, string key)
    {
        Preferences.SetText(key, Preferences.GetText(key) + ads);
        queue?.Remove(ads);
        Keep(queue);
    }

    /// <summary>
    /// Saves in any case, even when there is no queue to log.
    /// </summary>
    private static void Keep(List<string>? queue)
    {
        foreach (var ads in queue ?? []) LogV2.Log(ads);
        GameSettingInitial.SaveGameConfigData();
    }

    /// <summary>
    /// Fits as a callback that takes a text; it goes through Open, so the panel makes room for the
    /// popup.
    /// </summary>
    private static void Tell(string text) =>
        Open(Scenes.MessagePopup, new MessagePopupData { type = MessagePopupType.Ok, title = Localization.Get("323"), content = text });
}
