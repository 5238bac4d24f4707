using Game.Config;
using Game.Content;
using Game.Profile;
using Stage.Device;

namespace Game.Music;

/// <summary>Fetches a song's chart and recording before it is played, so that it can start at once, and offline.</summary>
public partial class PreDownloadSongManager : MonoSingleton<PreDownloadSongManager>
{
    private readonly Dictionary<string, PreDownloadState> status = [];

    /// <summary>Shows a message to the player, by the keys of its title and text. Set by whoever opens pop-ups.</summary>
    public static Action<string, string>? ShowMessage { get; set; }

    public bool IsDownloading(string id) => status.GetValueOrDefault(id) == PreDownloadState.DOWNLOADING;

    public void UpdateSongState(ConfigSongDataItem song, PreDownloadState state) => status[song.GetCorrectSongId()] = state;

    /// <summary>The song's state, looked up on the device the first time.</summary>
    public PreDownloadState CheckSongState(ConfigSongDataItem song)
    {
        var key = song.GetCorrectSongId();
        if (status.TryGetValue(key, out var state)) return state;

        var content = TroveHelper.Instance;
        var hasSong = GlobalService.HasSongFile(song.GetAudioFileName(), (int)song.versionAudioFile, song.urlAudioFile)
            || HasContent(song, content.CurrentBGMSlotId, content.CurrentBGMContentId);
        var hasChart = GlobalService.HasSongFile(song.GetNoteDataName(), (int)song.versionNoteData, song.NoteDataUrl)
            || HasContent(song, content.CurrentLevelDataSlotId, content.CurrentLevelDataContentId);
        return status[key] = (hasSong, hasChart) switch
        {
            (true, true) => PreDownloadState.DONE,
            (true, false) => PreDownloadState.DOWNLOADED_SONG,
            (false, true) => PreDownloadState.DOWNLOADED_MIDI,
            _ => PreDownloadState.EMPTY,
        };
    }

    /// <summary>Fetches what is missing. Nothing happens while that is under way, or when it is done.</summary>
    public void DownloadSong(ConfigSongDataItem song)
    {
        var isNew = !status.ContainsKey(song.GetCorrectSongId());
        var state = CheckSongState(song);
        if (state == PreDownloadState.DONE && isNew) Announce(song, state);
        if (state is PreDownloadState.DOWNLOADING or PreDownloadState.DONE) return;
        if (!Reachability.IsOnline)
        {
            ShowMessage?.Invoke("325", "140");
            return;
        }

        Announce(song, PreDownloadState.DOWNLOADING);
        if (song.troveID.Length == 0 || song.forceLinkS3 != 0) DownloadSong_S3(song, state);
        else DownloadSong_Trove(song, state);
    }

    /// <summary>The content service has delivered that file of the song before.</summary>
    private static bool HasContent(ConfigSongDataItem song, string slot, string content) => song.forceLinkS3 == 0
        && FileUtilities.IsFileExist(TroveHelper.Instance.GetCacheSongData().GetLocalFileNameBySongIdAndSlotId(song.troveID, slot, content));

    private void DownloadSong_Trove(ConfigSongDataItem song, PreDownloadState had)
    {
        void Instead(string error)
        {
            LogV2.LogError(error);
            DownloadSong_S3(song, had);
        }

        var content = TroveHelper.Instance;
        void Recording() => content.DownloadMp3(song.troveID, content.CurrentBGMContentId, Instead, static _ => { }, _ => DownloadSuccessMessage(song));

        if (had == PreDownloadState.DOWNLOADED_MIDI) Recording();
        else content.DownloadLevelData(song.troveID, content.CurrentLevelDataContentId, Instead, static _ => { },
            _ => { if (had == PreDownloadState.DOWNLOADED_SONG) DownloadSuccessMessage(song); else Recording(); });
    }

    private void DownloadSuccessMessage(ConfigSongDataItem song)
    {
        LogV2.Log($"Download success : {song.GetAudioFileName()}, id: {song.GetCorrectSongId()}");
        Usage.Report("downloadsong_success", "song_id", song.GetCorrectSongId());
        Announce(song, PreDownloadState.DONE);
    }

    private void DownloadFailMessage(ConfigSongDataItem song)
    {
        LogV2.Log("Fail To downloaded from server : " + song.urlNoteData);
        Usage.Report("downloadsong_fail", "song_id", song.GetCorrectSongId());
        Announce(song, PreDownloadState.EMPTY);
        ShowMessage?.Invoke("325", "145");
    }

    private void Announce(ConfigSongDataItem song, PreDownloadState state)
    {
        UpdateSongState(song, state);
        MessageBus.Annouce(new Message(MessageBusType.DonePredownloadSong, new object[] { song.GetCorrectSongId(), state }));
    }
}
