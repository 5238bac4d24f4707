using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Stage.Frame;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Profile;

/// <summary>
/// The one owner of the player's profile: loads it, hands it out, changes it and saves it. Callers get the record itself;
/// after a merge with the cloud it is another one, so fetch it anew each time.
/// </summary>
public partial class PlayerDataService : MonoSingleton<PlayerDataService>
{
    private const string FileName = "ProfileService";
    private const float SaveDelay = 2;

    private static readonly JsonSerializerOptions fileForm = new(JsonMapper.Options)
    {
        TypeInfoResolver = JsonMapper.Options.TypeInfoResolver!.WithAddedModifier(OmitEarlierKey),
    };

    private PlayerDataModel? playerData;
    private bool isInit;
    private bool isNewUser;
    private bool tween_running;

    public bool IsInit() => isInit;

    /// <summary>The profile began in this run.</summary>
    public bool IsNewUser() => isNewUser;

    public bool IsCheckNeedSave() => playerData is { is_need_save: true };

    /// <summary>Loads the profile and counts this start; once a run.</summary>
    public void Init()
    {
        if (isInit) return;

        LogV2.Log("Init Player Data service");
        isInit = true;
        LoadPlayerData();
        playerData!.SetupDeviceInfo();
        InitTappedSongs();
        CaculateInstallDay();
        CalculateInstallDay0h(true);
    }

    public PlayerDataModel GetPlayerData()
    {
        if (!isInit) Init();
        if (playerData == null) LoadPlayerData();
        return playerData!;
    }

    /// <summary>Reads the file. Without one the profile begins anew.</summary>
    public void LoadPlayerData()
    {
        playerData = ReadFile();
        if (playerData != null) return;
        InitNewData();
        Save();
    }

    public void InitNewData()
    {
        isNewUser = true;
        LogV2.LogWarning("InitNewData PlayerDataService");
        playerData = new PlayerDataModel(0) { is_need_save = true };

        // The last player's session must not be tied to the new profile.
        if (Account?.IsLogin() == true) Account.FBLogout();
    }

    /// <summary>Writes what has changed in a moment, once for all changes until then.</summary>
    public void Save()
    {
        if (tween_running || !IsCheckNeedSave()) return;

        tween_running = true;
        Async.Call(() =>
        {
            tween_running = false;
            ForceSave(true);
        }, SaveDelay);
    }

    /// <summary>Writes now; without force only what has changed.</summary>
    public void ForceSave(bool isForce)
    {
        if (playerData == null || (!isForce && !playerData.is_need_save)) return;

        LogV2.Log("force save local");
        playerData.is_need_save = false;
        Write(FileUtilities.EncodeData(ToJson(playerData)));
    }

    /// <summary>Writes a profile that has just come to agree with the cloud. The file is plain this once; it loads alike.</summary>
    public void ForceSaveButNotNeedSync()
    {
        if (playerData == null) return;

        playerData.is_need_save = playerData.is_need_sync = false;
        Write(ToJson(playerData));
    }

    // Plays, play counts and muted players change without a mark, and a delayed save may be due: the last write takes them all.
    protected override void Noticed(AppNotice notice)
    {
        if (notice is AppNotice.Quitting or AppNotice.Paused) ForceSave(true);

        // The frame in which the player leaves still runs to its end, and may bring a result.
        if (notice == AppNotice.Quitting) Loop.EndOfFrame.Add(() => ForceSave(false));
    }

    private static string ToJson(PlayerDataModel profile) => JsonSerializer.Serialize(profile, fileForm);

    private static void OmitEarlierKey(JsonTypeInfo type)
    {
        if (type.Type == typeof(PlayerDataModel) && type.Properties.FirstOrDefault(static key => key.Name == nameof(PlayerDataModel.last_song_played_id)) is { } earlier)
            type.Properties.Remove(earlier);
    }

    /// <summary>What could not be written stays a change, so that the next save tries again.</summary>
    private void Write(string text)
    {
        // What was taken on which day stands there, and is not to be forgotten where the reward is remembered.
        Preferences.FlushAside();
        if (FileUtilities.SaveFile(Encoding.UTF8.GetBytes(text), FileName) != null) return;
        playerData!.is_need_save = true;
        ProfileChanges.TellNotSaved();
    }

    private static PlayerDataModel? ReadFile()
    {
        var profile = SafeFile.ReadOrEarlier(FileUtilities.GetWritablePath(FileName), Understand, out var isEarlier);
        if (profile == null || !isEarlier) return profile;
        LogV2.LogWarning("The profile could not be read; the player goes on from the start before");
        profile.is_need_save = true;
        return profile;
    }

    private static PlayerDataModel? Understand(byte[] bytes)
    {
        try
        {
            return FileUtilities.JsonDeserialize<PlayerDataModel>(FileUtilities.DecodeData(Encoding.UTF8.GetString(bytes)), out var profile).Succeeded ? profile : null;
        }
        catch (Exception e)
        {
            LogV2.LogException(e);
            return null;
        }
    }
}
