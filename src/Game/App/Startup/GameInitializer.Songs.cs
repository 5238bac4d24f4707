using System.Collections;
using System.Text;
using Game.Config;
using Game.Services;
using Stage.Device;
using Stage.Storage;

namespace Game.App;

// The song lists, the pages of the home map and the badges.
public sealed partial class GameInitializer
{
    /// <summary>While the list loads, the bar creeps on, one step in so many frames and never beyond this share.</summary>
    private const int FramesPerStep = 22;

    private const float CreepsTo = 0.85f;

    private void LoadConfigTutorialSong()
    {
        CheckAndLogFN("FN_loading_step6");
        var songs = new ConfigSongData();
        Run(songs.ManualParseDataSequence(ShippedTables.Text(ShippedTables.TutorialSongs), isRead =>
        {
            if (!isRead)
            {
                OnInitFailed("CONFIG TUTORIAL SONG Error !!!", LoadConfigTutorialSong);
                return;
            }
            ConfigManager.Instance.configTutorialSongData = songs;
            Run(OnStepDownloadSongConfig());
        }));
    }

    private IEnumerator OnStepDownloadSongConfig()
    {
        CheckAndLogFN("FN_loading_step7");
        var url = ZelGDK.RemoteConfig.Get<string?>("mainSongList", null);
        if (GameSettingInitial.bDevMode && ZelGDK.RemoteConfig.Get<string?>("testSongList", null) is { Length: > 0 } test) url = test;

        var isWaiting = true;
        if (!Reachability.IsOnline || string.IsNullOrEmpty(url)) LoadSongFromLocal(OnLoaded);
        else
            Run(CheckAndLoadConfigSongRoutine(url, OnLoaded, reason =>
            {
                LogV2.LogWarning("FAIL to download song config " + reason);
                LoadSongFromLocal(OnLoaded);
            }));
        for (var frames = 1; isWaiting; frames++)
        {
            if (frames % FramesPerStep == 0 && dataProgress < CreepsTo) UpdateStepProgress();
            yield return null;
        }

        void OnLoaded(ConfigSongData songs)
        {
            isWaiting = false;
            ConfigManager.Instance.configSongData = songs;
            NextStepAfterDownloadSongList();
        }
    }

    private void LoadSongFromLocal(Action<ConfigSongData> onLoaded)
    {
        LogV2.LogWarning("LoadSongFromLocal");
        Parse(ShippedTables.Text(ShippedTables.MainSongs), onLoaded, () => OnInitFailed("The shipped song list cannot be read", () => LoadSongFromLocal(onLoaded)));
    }

    /// <summary>A song list that is kept from an earlier start, else from its address, which may lead to a packed one.</summary>
    private IEnumerator CheckAndLoadConfigSongRoutine(string url, Action<ConfigSongData> onComplete, Action<string> onError)
    {
        var localName = Helpers.GetFileNameInUrl(url);
        if (LazyConfigLoader.GetLocalData(localName, PreferenceKeys.SongSource) is { Length: > 0 } kept)
        {
            Parse(kept, onComplete, () =>
            {
                // The next start fetches the list anew.
                FileUtilities.DeleteFile(localName);
                onError("Data Invalid ");
            });
            yield break;
        }
        Preferences.SetText(PreferenceKeys.SongSource, url);
        byte[]? bytes = null;
        var isDone = false;
        Resources2.Load_Web<byte[]>(Helpers.ProcessURL(url, out var packing), loaded => (bytes, isDone) = (loaded, true), _ => isDone = true);
        for (var began = Stage.Frame.Time.RealNow; !isDone && Stage.Frame.Time.RealNow - began < LongestWait;)
            yield return null;
        if (bytes == null)
        {
            onError("Load data error:\n" + url);
            yield break;
        }
        if (TextOf(bytes, packing) is not { } text)
        {
            onError("Data invalid:\n" + url);
            yield break;
        }
        Parse(text, songs =>
        {
            FileUtilities.SaveFile(Encoding.UTF8.GetBytes(FileUtilities.EncodeData(text)), localName);
            onComplete(songs);
        }, () => onError("Data invalid:\n" + url));
    }

    private void Parse(string? text, Action<ConfigSongData> onRead, Action onFailed)
    {
        var songs = new ConfigSongData();
        Run(songs.ManualParseDataSequence(text, isRead =>
        {
            if (isRead) onRead(songs);
            else onFailed();
        }));
    }

    private static string? TextOf(byte[] bytes, string packing)
    {
        try
        {
            return Encoding.UTF8.GetString(packing.Length > 0 ? Zipit.UnZip(bytes) : bytes);
        }
        catch (Exception error) when (error is InvalidDataException or IOException or InvalidOperationException or ArgumentException)
        {
            LogV2.LogWarning(LogV2Type.LOG_CONFIG, error.Message);
            return null;
        }
    }

    private void NextStepAfterDownloadSongList()
    {
        LogV2.LogWarning($"StepDownloadSongConfig:: {Stage.Frame.Time.RealNow - stepBegan:0.00}");
        CheckAndLogFN("FN_loading_step9");
        ConfigManager.Instance.configMapData = JsonMapper.ReadOr<MapDataPositionList?>(ShippedTables.Text(ShippedTables.MapPages) ?? "", static () => null);
        if (ConfigManager.Instance.configMapData == null) LogV2.LogError("Cannot find file: " + ShippedTables.MapPages);
        StepLoadConfigUserBadge();
    }

    private void StepLoadConfigUserBadge()
    {
        CheckAndLogFN("FN_loading_step8");
        if (ShippedTables.Text(ShippedTables.Badges) is not { Length: > 0 } text)
        {
            OnInitFailed("Load Badge Config from Resources failed !!!", StepLoadConfigUserBadge);
            return;
        }
        ConfigManager.Instance.configBadge = new ConfigBadge();
        ConfigManager.Instance.configBadge.LoadFromString(text);
        UpdateStepProgress();
        Run(StartProfile());
    }
}
