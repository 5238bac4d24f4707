using System.Collections;
using Game.App;
using Game.Config;
using Game.Profile;
using Game.Social;
using Stage.Frame;
using Stage.Routines;

namespace Game.Online;

/// <summary>Brings the player to the battle server for a screen: connects for the right kind of match and logs in.</summary>
public sealed class BattleModeLogin : ClientHandler
{
    public const float MAX_TIMEOUT = 30, TIME_SHOWLOADING = 5;

    private const float TimeToClose = 0.15f;
    private const int Version = 1;

    /// <summary>Marks players without an account.</summary>
    public const string Guest = "UserId_";

    private readonly Random rand = new();
    private Action? cbAction;
    private Routine? corTimeout;
    private bool isShowloading;

    /// <summary>A login is under way.</summary>
    public bool callInThisScript { get; private set; }

    /// <param name="done">Called when the player is connected and logged in. Everything else ends in a message, or in the main menu.</param>
    public void ConnectBattleMode(MutiplayerMode gameMode, Action? done)
    {
        if (isShowloading) return;
        callInThisScript = true;
        cbAction = done;
        corTimeout?.Stop();
        corTimeout = Run(IETimeout());
        if (!IsConnected())
        {
            // The server knows players with an account by the ticket that comes with the connection.
            PlayerSignIn.Meet(_ =>
            {
                if (callInThisScript) Connect(gameMode);
            });
        }
        else if (gameMode != mode)
        {
            Close();
            Run(Again());
        }
        else if (!isLogin)
        {
            StartLogin();
        }
        else
        {
            UpdateCurrentData();
            End();
            cbAction?.Invoke();
        }

        IEnumerator Again()
        {
            yield return Wait.Seconds(TimeToClose);
            ConnectBattleMode(gameMode, done);
        }
    }

    public void StartLogin()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        var player = new ServerPlayerView
        {
            user_id = profile.facebook_id, user_name = profile.facebook_name, crown = profile.GetTotalCrown(), level = profile.Level,
            country = GeoLocationManager.GetCountryCode(), battleRank = APIRankingController.GetLastRank(), avatarType = APIRankingController.ShownAvatar,
            avatarFrameType = APIRankingController.Frame, avatarFrameSubType = APIRankingController.SubFrame, device_id = SystemHelper.deviceUniqueID,
            version = Version, maxReport = ConfigManager.Instance.configsFrb?.defaultConfig.maxReportBR ?? new DefaultConfig().maxReportBR,
        };
        if (string.IsNullOrEmpty(player.user_id)) (player.user_id, player.user_name) = (Guest + rand.Next(), Guest + rand.Next());
        PlayerDataService.Instance.CurrentBattleUser = player;
        UpdateCurrentData();
        Login(player, (code, reply) => Take(player, code, reply));
    }

    /// <summary>Brings what the last battles changed into the record that others see.</summary>
    public static void UpdateCurrentData()
    {
        var service = PlayerDataService.Instance;
        if (service.CurrentBattleUser is { } own) (own.win, own.lose, own.elo) = (service.GetOnlineWin(), service.GetOnlineLose(), service.GetEloSystem());
    }

    public void OnConnectionError(string message, Action action)
    {
        if (callInThisScript) BattleMessage.ShowError(message, action);
    }

    public static void SwitchSceneWithAB_MoveOnlineTo_MM() => BattleMessage.ToMainMenu();

    protected override void OnConnected()
    {
        if (callInThisScript) StartLogin();
    }

    /// <summary>The screen around this one tells the player.</summary>
    protected override void OnDisconnected() => End();

    protected override void Disabled()
    {
        base.Disabled();
        End();
    }

    private void Take(ServerPlayerView player, ResponseType code, ServerPlayerView reply)
    {
        if (code != ResponseType.Ok)
        {
            OnConnectionError(Localization.Get(code == ResponseType.LogIn_Fail ? "884" : "193"), SwitchSceneWithAB_MoveOnlineTo_MM);
            End();
            return;
        }
        End();
        (player.sid, player.banTime) = (reply.sid, reply.banTime);
        PlayerDataService.Instance.timeSinceLoginBM = (float)Time.RealNow;
        cbAction?.Invoke();
    }

    private void End()
    {
        callInThisScript = false;
        corTimeout?.Stop();
        corTimeout = null;
        if (isShowloading) SceneManager.Instance.SetLoadingVisible(false);
        isShowloading = false;
    }

    private IEnumerator IETimeout()
    {
        yield return Wait.RealSeconds(TIME_SHOWLOADING);
        isShowloading = true;
        SceneManager.Instance.SetLoadingVisible(true, MAX_TIMEOUT);
        yield return Wait.RealSeconds(MAX_TIMEOUT - TIME_SHOWLOADING);
        Stage.Log.Error("battles", "Connect timeout");
        End();
        BattleMessage.ShowError(Localization.Get("193"), SwitchSceneWithAB_MoveOnlineTo_MM);
    }
}
