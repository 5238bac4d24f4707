using Game.Analytics;
using Game.Config;
using Game.Profile;
using Stage.Sound;

namespace Game.Music;

/// <summary>
/// Plays a short part of a song when its card is tapped. Only the song asked for last is ever heard: what arrives late for
/// another one is dropped.
/// </summary>
public sealed partial class PlaySongPreviewManager : MonoSingleton<PlaySongPreviewManager>
{
    private const int MAX_SOURCE_FOR_DOWNLOAD = 10;
    private static readonly string[] screensWithPreviews = ["SongList", "MergeSceneUI", "SettingUI", "ResultUI", "OnBoarding"];

    private readonly PreviewTypeCallBack pre = new();
    private int currSource;

    /// <summary>The song whose preview is loading or playing; -1 for none.</summary>
    public int idSongPlay { get; set; } = -1;

    public string troveid { get; private set; } = "";

    /// <summary>Loads the preview and plays it, unless the caller wants to do something else with it.</summary>
    public void PlayPreview(ConfigSongDataItem? song, Action<ConfigSongDataItem, Clip?>? cbLoadComplete = null, Action<ConfigSongDataItem?>? cbLoadFail = null)
    {
        if (song is null)
            return;

        cbLoadComplete ??= defaultLoadComplete;
        cbLoadFail ??= defaultLoadFail;
        MessageBus.Annouce(MessageBusType.OnStopPreview);
        if (currSource > MAX_SOURCE_FOR_DOWNLOAD || IsSongPlaying(song))
        {
            Forget();
            cbLoadFail(song);
            return;
        }

        SetID(song.id, song.troveID);
        if (song.forceLinkS3 != 0)
            LoadAndPlayPreview(song, cbLoadComplete, cbLoadFail);
        else
            LoadTroveAndPlayPreview(song, cbLoadComplete, cbLoadFail);
    }

    /// <summary>Plays the first song of the catalogue.</summary>
    public void PlayFirstSongAsPreview() => PlayPreview(ConfigManager.Instance.configSongData?.GetAllSongInRecord().FirstOrDefault());

    /// <summary>Ends what is heard of the song: its preview, or the menu's music when that is the same song.</summary>
    public void StopPreview()
    {
        var sounds = MenuMusic.Instance;
        var isMusic = sounds.abtestSongClipBg is { } music && IsSongPlaying(music);
        Forget();
        if (isMusic)
            sounds.MuteBGSound(true);
        else
            sounds.ForceStopPreviewSong();
    }

    /// <summary>Plays the song's preview, or ends it.</summary>
    public void TogglePreview(ConfigSongDataItem song)
    {
        if (IsSongPlaying(song)) StopPreview();
        else PlayPreview(song);
    }

    /// <summary>Forgets the song; the menu's music comes back.</summary>
    public void Reset()
    {
        Forget();
        MenuMusic.Instance.StopPreviewSong();
    }

    /// <summary>Songs without a number are told apart by their content id.</summary>
    public bool IsSongPlaying(int id, string? troveId) => id < 1 ? (troveId ?? "") == troveid : id == idSongPlay;

    public bool IsSongPlaying(ConfigSongDataItem song) => IsSongPlaying(song.id, song.troveID);

    public void SetID(int id, string? troveId)
    {
        idSongPlay = id;
        troveid = troveId ?? "";
    }

    private void Forget() => SetID(-1, "");

    private void LoadAndPlayPreview(ConfigSongDataItem song, Action<ConfigSongDataItem, Clip?> cbLoadComplete, Action<ConfigSongDataItem?> cbLoadFail)
    {
        var hasPreview = !string.IsNullOrWhiteSpace(song.urlPreview);
        var file = hasPreview ? song.GetAudioPreviewFileName() : song.GetAudioFileName();
        var url = hasPreview ? song.urlPreview : song.urlAudioFile;
        var isLocal = false;
        GlobalService.Instance.CheckCachedData(file, (int)song.versionAudioFile, ref url, ref isLocal);

        currSource++;
        DownloadFileUtil.Instance.OnDownloadFile2<Clip>(url, (request, _) =>
        {
            currSource--;
            if (request is not null && !isLocal)
                FileUtilities.SaveFile(request.bytes!, file);

            if (IsValidForPreviewPlaying())
            {
                Forget();
                cbLoadFail(null);
            }
            else if (request is null)
            {
                if (IsSongPlaying(song))
                    Forget();

                cbLoadFail(song);
                LogV2.Log("Fail To downloaded from server");
            }
            else if (IsSongPlaying(song))
            {
                cbLoadComplete(song, request.GetAudioClip());
            }
            else
            {
                cbLoadFail(song);
            }

            request?.Dispose();
        }, progress =>
        {
            pre.id = song.id;
            pre.progress = progress;
            MessageBus.Annouce(MessageBusType.OnProgressPreview, pre);
        }, secondTimeout: 10, maxRetry: 3);
    }

    /// <summary>True when a preview that has just been loaded must not play, since the open screen has none.</summary>
    public static bool IsValidForPreviewPlaying()
    {
        var screen = ScreenInFront.Scene.ToString();
        var hasPreviews = screensWithPreviews.Any(screen.Contains) || (screen.Contains("Lobby") && ABTestManager.Instance.ABTestNextEvolution.isUsingCustomMatch);
        return !hasPreviews;
    }

    private static void defaultLoadComplete(ConfigSongDataItem song, Clip? clip)
    {
        MessageBus.Annouce(MessageBusType.OnPlayPreview);
        AnalyticsHelper.Instance.LogSongPreview(song);
        if (clip is not null)
            MenuMusic.Instance.PlayPreviewSong(clip);
    }

    private static void defaultLoadFail(ConfigSongDataItem? song)
    {
        if (song is not null)
            MessageBus.Annouce(MessageBusType.FailToLoadPreview, song.id);
    }
}
