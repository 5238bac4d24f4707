using Game.App;
using Game.Config;
using Game.Profile;

namespace Game.Online;

// The server takes the player out, the match cannot begin, or the connection is lost: one message, and the way out.
public sealed partial class OnlineHandleManager
{
    /// <summary>A message already leads the player out.</summary>
    private bool noNeedToCallBackToMM;

    /// <summary>Ends the connection; the result keeps what it knows.</summary>
    public void CloseConnection()
    {
        UnsubscribeMessage();
        Close();
    }

    protected override void OnPlayerWasKicked(ReasonKickOut reason)
    {
        LogV2.LogError("reason: " + reason);
        OnlineAnalyticHelper.LogServerKick();
        Reports.LogNormalAnalyticParamInt("OnRoomKickout", "Quantity", 1);
        LeadOut("190");
    }

    protected override void OnRoomErrorToPlay() => LeadOut("189");

    protected override void OnDisconnected()
    {
        // Once the places are certain, the player may go on looking at them.
        var message = isRoomFinish ? null : CanBackupRuby && !isAppHasPause && IsCounted() ? "195" : "188";
        UnsubscribeMessage();
        if (!isRoomFinish) engine.Pause();
        if (noNeedToCallBackToMM) return;
        noNeedToCallBackToMM = true;
        CheckInternet(isOnline =>
        {
            if (!isOnline) BattleMessage.Show("142", static () => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.ONLINE));
            else if (message != null) BattleMessage.Show(message, static () =>
            {
                Reports.LogNormalAnalytic("MP_Disconnect_User");
                BattleMessage.ToMainMenu();
            });
        });
    }

    /// <summary>The player was still in the game, or ahead of all others.</summary>
    private bool CanBackupRuby => Standing.Own is { } own && (Standing.OwnPlace == 0 || own.status != (int)PLAYER_VIEW_STATUS.DIE);

    /// <summary>Once in a while only.</summary>
    private static bool IsCounted()
    {
        var (profile, now) = (PlayerDataService.Instance.GetPlayerData(), DateTime.Now.Ticks);
        var allowed = ConfigManager.Instance.configs?.TIME_DISCONNECT_ALLOW ?? new GameConfigModel().TIME_DISCONNECT_ALLOW;
        var passed = (now - profile.LastTimeDisconnect) / TimeSpan.TicksPerSecond;
        if (passed <= allowed)
        {
            LogV2.LogWarning($"Only {passed} seconds since the last lost connection that counted");
            return false;
        }
        profile.LastTimeDisconnect = now;
        return true;
    }

    private void LeadOut(string key)
    {
        if (noNeedToCallBackToMM) return;
        noNeedToCallBackToMM = true;
        engine.Pause();
        BattleMessage.Show(key, () =>
        {
            Reports.LogNormalAnalytic("MP_Disconnect_User");
            if (IsCustom)
            {
                result.DelayReconnectSocket(MutiplayerMode.CustomMatch);
                return;
            }
            CloseConnection();
            SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        });
    }
}
