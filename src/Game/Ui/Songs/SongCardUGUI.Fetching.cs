using Game.Content;
using Game.Profile;
using Stage.Device;

namespace Game.Ui.Songs;

// While the player watches a video for a song, its notes arrive.
public partial class SongCardUGUI
{
    private const float Patience = 5;
    private const int Retries = 2;

    private void PredownLoadAndCacheSongData()
    {
        if (model is not { } song || !Reachability.IsOnline) return;
        var address = song.NoteDataUrl;
        var file = song.GetNoteDataName();
        var isLocal = FileUtilities.IsFileExist(file);
        GlobalService.Instance.CheckCachedData(file, (int)song.versionNoteData, ref address, ref isLocal);
        if (isLocal) return;
        DownloadFileUtil.Instance.OnDownloadFile2<byte[]>(address, (request, _) =>
        {
            if (request?.bytes is { Length: > 0 } bytes) FileUtilities.SaveFile(bytes, file);
            else TroveAnalyticsHelper.GetMIDIFail(song.songName, "fail_to_downloaded_from_server");
        }, null, Patience, Retries);
    }
}
