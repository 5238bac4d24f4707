using Game.Config;
using Stage.Storage;

namespace Game.Content;

/// <summary>The game's one way to the content service: its songs, their files, and which of them may be played.</summary>
/// <remarks>
/// Searches are in TroveHelper.Songs.cs, playlists in .Playlists.cs, files in .Files.cs, what is kept between runs in .Caches.cs,
/// licences in .Licences.cs. Everything answers on the game's thread, through one of its callbacks.
/// </remarks>
public sealed partial class TroveHelper : MonoSingleton<TroveHelper>
{
    /// <summary>The preference with which songs are played that wait for their approval.</summary>
    public const string APPROVAL_PROCESS = "gm_tool_approval_process";

    private const string PREF_USE_VDK = "PREF_USE_VDK";

    /// <summary>The game's own server lets every game in and only wants a name.</summary>
    private const string NameForOwnServer = "chordara";

    private static readonly Lazy<Dictionary<string, string>> slots =
        new(static () => JsonMapper.Read<Dictionary<string, string>>(Resources.Text("tables/content-slots")) ?? []);

    // These are there before the node wakes, since others may ask at once.
    public TroveHelper()
    {
        gmApprovalProcess = Preferences.GetInt(APPROVAL_PROCESS) == 1;
        UseVDK = Preferences.GetInt(PREF_USE_VDK) == 1;
        ApplySlotId();
        // The client reads its settings as it starts, with the first call.
        var setting = TroveSetting.Load();
        setting.debuggable = false;
        setting.accessKey = ChooseKey();
    }

    /// <summary>The other backend is in use.</summary>
    public static bool UseVDK { get; private set; }

    /// <summary>Shows songs that wait for their approval.</summary>
    public bool gmApprovalProcess { get; private set; }

    public string CurrentBGMSlotId { get; private set; } = "";

    public string CurrentLevelDataSlotId { get; private set; } = "";

    public string CurrentPreviewSlotId { get; private set; } = "";

    /// <summary>Empty where covers do not come from the service.</summary>
    public string CurrentSongImgSlotId { get; private set; } = "";

    public string CurrentArtistImgSlotId { get; private set; } = "";

    /// <summary>One certain file of the slot, for those who compare songs before their approval; else empty.</summary>
    public string CurrentBGMContentId { get; set; } = "";

    public string CurrentLevelDataContentId { get; set; } = "";

    public InitState CurrentInitState => Sdk.CurrentInitState;

    private static TroveSDK Sdk => TroveSDK.Instance;

    /// <summary>Reads what is kept from earlier runs as soon as there is a catalogue to compare it with. The service is not asked.</summary>
    public static void Start() => Async.Wait(static () => ConfigManager.Instance.configSongData != null, static () =>
    {
        Instance.UpdateObservability(ConfigManager.Instance.configsFrb?.ObserveConfig);
        Instance.StartLoadTrove();
    });

    protected override void Update() => StartWaitingSearch();

    /// <summary>Turns to the backend that the player's test names.</summary>
    public void CheckSwitchingAccessKey()
    {
        UseVDK = ABTestManager.Instance.ABTestVDK.enable;
        Preferences.SetInt(PREF_USE_VDK, UseVDK ? 1 : 0);
        var key = ChooseKey();
        if (Sdk.GameService.AccessKey == key) return;

        ClearTroveState();
        Sdk.SubmitSwitching("", key, static error => LogV2.LogError("[TroveSDK] error switching new key: " + error), _ => ApplySlotId());
    }

    private void ApplySlotId()
    {
        var backend = UseVDK ? "_VDK" : gmApprovalProcess ? "_Test" : "";
        CurrentBGMSlotId = SlotId("BGM_SlotID" + backend);
        CurrentLevelDataSlotId = SlotId("LEVELDATA_SlotID" + backend);
        CurrentPreviewSlotId = SlotId("PREVIEW_BGM_SlotID" + backend);
        CurrentSongImgSlotId = UseVDK ? SlotId("SONG_IMG_SlotID_VDK") : "";
        CurrentArtistImgSlotId = UseVDK ? SlotId("ARTIST_IMG_SlotID_VDK") : "";
    }

    private string ChooseKey() => Settings.Secret(UseVDK ? "SongServiceKeyVDK" : gmApprovalProcess ? "SongServiceKeyTest" : "SongServiceKey") ?? NameForOwnServer;

    private static string SlotId(string name) => slots.Value.GetValueOrDefault(name, name);
}
