using System.Text.Json.Nodes;
using Game.Config;
using Stage.Frame;
using Stage.Storage;

namespace Game.Profile;

// The profile's copy at the game's server. It is sent after results worth keeping, once something has armed it in this run.
public partial class GlobalService
{
    private const int Accepted = 1;
    private const int ServerDecides = 100;
    private const string CopyKey = "cloud_copy_of_game";

    private bool isReadySync;
    private double lastAutoSyncTime;

    /// <summary>
    /// Who sent a profile: the server takes one that is a step behind only from whoever sent the last one, whose answer may have been
    /// lost. The device's id does not tell that, as an account takes its first device's along, and two players may share a machine.
    /// </summary>
    private static string CopyOfGame
    {
        get
        {
            if (!Preferences.Has(CopyKey))
            {
                Preferences.SetText(CopyKey, Guid.NewGuid().ToString("N"));
                Preferences.Flush();
            }
            return Preferences.GetText(CopyKey);
        }
    }

    /// <summary>Arms the uploads: after a sign-in, or when the player has paid for something.</summary>
    public void ReadyForSync(bool force = false) => isReadySync = true;

    public bool IsSyncParseDataOK() => isReadySync;

    /// <summary>Sends the profile if uploads are armed; does nothing otherwise.</summary>
    public void SyncLocalData()
    {
        if (isReadySync) UploadDataToParse();
    }

    public void UploadDataToParse()
    {
        var owner = PlayerDataService.Instance.GetPlayerData().facebook_id;
        // Somebody else may play by the time of the answer, and its version is none of theirs.
        SyncNewDataToServer(reply =>
        {
            if (PlayerDataService.Instance.GetPlayerData().facebook_id == owner) TakeAnswer(reply);
        });
    }

    private void TakeAnswer(CloudLoginResult? reply)
    {
        if (reply == null)
        {
            LogV2.LogError("UploadDataToParse: Sync data to Parse fail");
            return;
        }

        if (reply.server_time > 0)
        {
            SaveCurrentTimeServer(reply.server_time);
            lastAutoSyncTime = Time.RealNow;
        }
        if (reply.data is not { } server || reply.result_code < Accepted) return;

        var player = PlayerDataService.Instance;
        LogActionService.Instance.ResetLogModel();
        if (reply.result_code == ServerDecides) player.TakeEconomy(server);
        else if (reply.result_code == Accepted) player.GetPlayerData().index_update = server.index_update;
        else return;
        player.ForceSaveButNotNeedSync();
    }

    /// <summary>Sends the profile and the economy log; the callback gets the reply, or none after a failure.</summary>
    public void SyncNewDataToServer(Action<CloudLoginResult?> callback)
    {
        PlayerDataService.Instance.GetPlayerData().device_sync_name = CopyOfGame;
        var profile = JsonNode.Parse(JsonMapper.Write(PlayerDataService.Instance.GetPlayerData()))!;
        // The gift playlist belongs to this device.
        var gift = Preferences.GetText(ProfileKeys.GiftPlaylist);
        (profile[nameof(PlayerDataModel.playlists)] as JsonArray)?.RemoveAll(playlist => (string?)playlist?["Id"] == gift);
        LogActionService.Instance.LogAllActionForZel();
        CloudCall.Ask<CloudLoginResult>("UpdateUserData", CopyOf(profile.ToJsonString(JsonMapper.Options)), answer => callback(answer.result));
    }

    /// <summary>Shows the server the profile as it is. The callback gets the reply, or none after a failure, and the call's code.</summary>
    public void LoginParseWithFacebook(Action<CloudLoginResult?, int> callback)
    {
        PlayerDataService.Instance.GetPlayerData().device_sync_name = CopyOfGame;
        LogActionService.Instance.LogAllActionForZel();
        CloudCall.Ask<CloudLoginResult>("Login", CopyOf(JsonMapper.Write(PlayerDataService.Instance.GetPlayerData())), answer => callback(answer.result, answer.code));
    }

    private static Dictionary<string, object?> CopyOf(string profile) => new()
    {
        ["user_data_raw"] = profile,
        ["log_action_2_raw"] = JsonMapper.Write(LogActionService.Instance.GetLogAction()),
        ["quest"] = "{}",
        ["achivement"] = "{}",
        ["inbox"] = "{}",
    };

    /// <summary>Asks for the server's time unless it was told a short while ago.</summary>
    public void AutoSyncTime()
    {
        if (!isInitial || Time.RealNow - lastAutoSyncTime <= (ConfigManager.Instance.configs?.COFF_UPDATE_TIME_SERVER ?? 60)) return;
        lastAutoSyncTime = Time.RealNow;
        SyncTimeServerProcess(null);
    }

    /// <summary>Asks for the server's time; the callback hears whether there is a new one.</summary>
    public void SyncTimeServerProcess(Action<bool>? callback) => CloudCall.Ask<SyncTimeResult>("GetTimeServer", [], answer =>
    {
        var isNew = answer.result is { result_code: Accepted };
        if (isNew)
        {
            SaveCurrentTimeServer(answer.result!.server_time);
            lastAutoSyncTime = Time.RealNow;
        }
        callback?.Invoke(isNew);
    });
}
