using Game.Config;

namespace Game.Music;

// Fetching from the song's own addresses. Only the end of a download counts: a first try that failed may be made good.
public partial class PreDownloadSongManager
{
    private const float Patience = 5;
    private const int Retries = 2;

    private void DownloadSong_S3(ConfigSongDataItem song, PreDownloadState had)
    {
        var waiting = had == PreDownloadState.EMPTY ? 2 : 1;
        var hasFailed = false;
        if (had != PreDownloadState.DOWNLOADED_MIDI) Fetch(song.NoteDataUrl, song.GetNoteDataName());
        if (had != PreDownloadState.DOWNLOADED_SONG) Fetch(song.urlAudioFile, song.GetAudioFileName());

        void Fetch(string url, string fileName) => DownloadFileUtil.Instance.OnDownloadFile2<byte[]>(url, (request, _) =>
        {
            // The song is reported once, by the file that fails first or by the last one saved.
            if (hasFailed) return;
            if (request?.bytes is not { } bytes)
            {
                hasFailed = true;
                DownloadFailMessage(song);
            }
            else if (!HasRoomFor(bytes))
            {
                hasFailed = true;
                Announce(song, PreDownloadState.EMPTY);
                FullStorage.Tell();
            }
            else if (FileUtilities.SaveFile(bytes, fileName) == null)
            {
                hasFailed = true;
                DownloadFailMessage(song);
            }
            else if (--waiting == 0)
            {
                DownloadSuccessMessage(song);
            }
        }, null, Patience, Retries);
    }

    private static bool HasRoomFor(byte[] file) =>
        ConfigManager.Instance.configs is { IS_CHECK_HARDDISK: false } || file.Length >> 20 < FullStorage.FreeMegabytes();
}
