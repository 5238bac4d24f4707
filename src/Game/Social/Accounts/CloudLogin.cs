using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Storage;

namespace Game.Social;

/// <summary>Signs the player in: first the account, then the profile's copy at the server, and a question where the two copies disagree.</summary>
public static class CloudLogin
{
    private const int CopiesDiffer = 2, ServerDecides = 100, NotSignedIn = 401;
    private const string LoginTimeOut = "GC_ASYNC_PARSE_LOGIN_TIMEOUT";

    private static Action? callbackWithFBLogin;

    /// <summary>0 before any attempt, 1 while one runs, 2 when somebody is in, -1 after a refusal.</summary>
    public static int loginProgress { get; private set; }

    /// <summary>The player signs in by themselves, or changes to another account.</summary>
    public static void LoginFacebook(Action? cbSuccess = null)
    {
        loginProgress = 1;
        callbackWithFBLogin = cbSuccess;
        // Who leaves finds everything again.
        if (FacebookManager.Instance.IsLogin()) GlobalService.Instance.SyncLocalData();
        FacebookManager.Instance.FBLogin(OnFBLoggedIn);
    }

    /// <summary>Introduces the account to the server without a word to the player, unless their copies disagree.</summary>
    public static void MeetServer(Action<MeetResult> callback)
    {
        LinkAccount();
        ProcessLoginAsFacebookUser(result =>
        {
            if (result == MeetResult.Met) OnMet();
            callback(result);
        });
    }

    /// <summary>Applies the player's choice between the two copies. The other one stays in a file beside the profile.</summary>
    public static void ProgressConflictData(PlayerDataModel dataServer, PlayerDataModel datalocal, bool isUsingServer, Action<MeetResult> callback)
    {
        var player = PlayerDataService.Instance;
        player.KeepAside(isUsingServer ? datalocal : dataServer);
        if (isUsingServer)
        {
            player.SetDataFromServer(dataServer);
            SystemHelper.SetNewDeviceId(datalocal.device_id);
            player.ForceSaveButNotNeedSync();
            callback(MeetResult.Met);
        }
        else
        {
            TakeVersion(datalocal, dataServer);
            callback(MeetResult.Met);
            GlobalService.Instance.UploadDataToParse();
        }
        MessageBus.Annouce(MessageBusType.PlayerDataSyncFinished);
    }

    private static void OnFBLoggedIn(CallbackFromFacebook answer)
    {
        if (answer.result_code != CallbackFromFacebook.SignedIn)
        {
            loginProgress = -1;
            MessageBus.Annouce(MessageBusType.FacebookLoginFailed);
            if (answer.result_code != CallbackFromFacebook.Cancelled) ShowPopupLoginParseFail("402");
            return;
        }
        loginProgress = 2;
        AnalyticsHelper.Instance.LogFBLoginSuccess();
        SceneManager.Instance.SetLoadingVisible(true, LoginSeconds);
        LinkAccount();
        ProcessLoginAsFacebookUser(result =>
        {
            if (result == MeetResult.Met) OnMet();
            else ShowPopupLoginParseFail("402");
            callbackWithFBLogin?.Invoke();
        });
    }

    private static float LoginSeconds => ConfigManager.Instance.configsFrb?.globalConfig.timeoutLogin ?? 30;

    /// <summary>The profile belongs to the account from now on.</summary>
    private static void LinkAccount()
    {
        if (FacebookManager.Instance.Current is not { } account) return;
        PlayerDataService.Instance.LinkFacebook(new Dictionary<string, object?> { ["id"] = account.id, ["name"] = account.name });
        PlayerDataService.Instance.GetPlayerData().Username = account.name;
        MessageBus.Annouce(MessageBusType.FinishGetInfoFacebook);
        MyFireBaseAnalytic.Instance.SegmentUserType();
    }

    private static void OnMet()
    {
        loginProgress = 2;
        GlobalService.Instance.ReadyForSync();
        MessageBus.Annouce(MessageBusType.LogedintoServer);
        LevelRankingService.Instance.SyncNewFromServer();
    }

    /// <summary>Shows the server the profile. What comes after the time is up changes nothing.</summary>
    private static void ProcessLoginAsFacebookUser(Action<MeetResult> callback)
    {
        var isTooLate = false;
        Async.Kill(LoginTimeOut);
        Async.Call(() =>
        {
            isTooLate = true;
            MessageBus.Annouce(MessageBusType.LoginParseFailed);
            callback(MeetResult.Failed);
        }, LoginSeconds, LoginTimeOut);
        GlobalService.Instance.LoginParseWithFacebook((reply, code) =>
        {
            if (isTooLate)
            {
                LogV2.LogWarning("login parse ok but too late");
                return;
            }
            Async.Kill(LoginTimeOut);
            SceneManager.Instance.SetLoadingVisible(false);
            if (reply is not { result_code: > 0, data: { } server })
            {
                LogV2.LogWarning("Login Parse fail");
                callback(code == NotSignedIn ? MeetResult.Unknown : MeetResult.Failed);
                return;
            }
            GlobalService.Instance.SaveCurrentTimeServer(reply.server_time);
            LogActionService.Instance.ResetLogModel();
            Compare(reply, server, callback);
        });
    }

    private static void Compare(CloudLoginResult reply, PlayerDataModel server, Action<MeetResult> callback)
    {
        var local = PlayerDataService.Instance.GetPlayerData();
        if (reply.result_code == CopiesDiffer && !GlobalService.Instance.isDataSame(local, server) && !IsOwnLastUpload(local, server))
        {
            if (local.facebook_id != server.facebook_id)
            {
                LogV2.LogWarning("Login Parse: the server's copy belongs to somebody else");
                callback(MeetResult.Met);
                return;
            }
            MessageBus.Annouce(MessageBusType.ProfileSettingClose);
            SV_Root.Instance.LoadPopup(nameof(Scenes.NewConflictDataPopup), new ConflictDataHandle(server, isUsingServer => ProgressConflictData(server, local, isUsingServer, callback)));
            return;
        }
        if (reply.result_code == ServerDecides)
        {
            PlayerDataService.Instance.ResetPlayerData(reply);
            SystemHelper.SetNewDeviceId(local.device_id);
        }
        else
        {
            TakeVersion(local, server);
            if (reply.is_new) ProcessNewUser();
        }
        callback(MeetResult.Met);
        MessageBus.Annouce(MessageBusType.PlayerDataSyncFinished);
    }

    /// <summary>The answer to this device's last upload was lost on its way.</summary>
    private static bool IsOwnLastUpload(PlayerDataModel local, PlayerDataModel server) =>
        server.index_update == local.index_update + 1 && server.device_sync_name.Length > 0 && server.device_sync_name == local.device_sync_name;

    private static void TakeVersion(PlayerDataModel local, PlayerDataModel server)
    {
        if (string.IsNullOrEmpty(server.device_id)) return;
        (local.DeviceId, local.index_update) = (server.device_id, server.index_update);
        PlayerDataService.Instance.ForceSaveButNotNeedSync();
        SystemHelper.SetNewDeviceId(server.device_id);
    }

    private static void ProcessNewUser()
    {
        MessageBus.Annouce(MessageBusType.LogedinFBIsNew);
        LogActionService.Instance.logRubyReceive(ConfigManager.Instance.configs?.REWARD_FIRST_TIME_LOGIN ?? 10, RubyReceiveType.From_Login_Facebook);
        Preferences.SetInt(ProfileKeys.OldUser, 0);
    }

    private static void ShowPopupLoginParseFail(string message)
    {
        AnalyticsHelper.Instance.LogFBLoginFailed();
        SceneManager.Instance.SetLoadingVisible(false);
        Toast.Show(message, "globe");
    }
}
