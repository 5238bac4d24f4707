using Game.Config;
using Game.Content;
using Game.Profile;
using Stage.Device;
using Stage.Sound;

namespace Game.Charts;

// The direct road: both files from the addresses in the song's record, through the cache.
public sealed partial class LevelLoader2
{
    private const float NoteStall = 5, AudioStall = 10;
    private const int NoteRetries = 2, AudioRetries = 3;

    /// <summary>Tests pull the plug here.</summary>
    internal Func<bool> IsOnline { get; set; } = () => Reachability.IsOnline;

    /// <summary>Room on the disk; tests fill it here.</summary>
    internal Func<long> FreeMegabytes { get; set; } = FullStorage.FreeMegabytes;

    private void PrepareLevelData()
    {
        LogV2.Log(Tag, "PrepareLevelData");
        LogFirstRun("load MP3");
        BeginStep(1, "141");
        LogFile("get_midi_start", "s3");

        var url = Song.NoteDataUrl;
        var isLocal = Locate(Song.GetNoteDataName(), Song.versionNoteData, ref url);
        LogFirstRun("FN Tutorial Decypt Data");
        if (!isLocal && !IsOnline())
        {
            Fail("140");
            LogFile("get_midi_fail_s3", Origin(isLocal), "time_download", 0f);
            return;
        }

        var arrived = ForThisLoad<WWW?, int>((download, _) =>
        {
            if (download?.bytes is not { } bytes)
            {
                LogV2.LogError("Fail To downloaded from server : " + url);
                FailNoteDownload(isLocal, "fail_to_downloaded_from_server");
                Fail("142");
                return;
            }
            EndStep();
            LogFile("get_midi_success_s3", Origin(isLocal), "time_download", StepSeconds);
            if (!isLocal) FileUtilities.SaveFile(bytes, Song.GetNoteDataName());
            PrepareNoteData(bytes, Song.GetNoteDataName(), isBlueprintTested: true);
        });
        // A first failure is only reported to analytics: the next try may succeed.
        DownloadFileUtil.Instance.OnDownloadFile2<byte[]>(url, arrived, ForThisLoad<float>(OnDownloadSongProgress), NoteStall, NoteRetries, 0,
            ForThisLoad<int, string>((_, message) => FailNoteDownload(isLocal, message)));
    }

    private void PrepareSoundTrack()
    {
        LogV2.Log(Tag, "PrepareSoundTrack");
        LogFirstRun("FN Tutorial Loaded Midi");
        BeginStep(2, "144");
        LogFile("get_mp3_start", "s3");

        var url = Song.urlAudioFile;
        var isLocal = Locate(Song.GetAudioFileName(), Song.versionAudioFile, ref url);
        if (!isLocal && !IsOnline())
        {
            FailAudioDownload(isLocal, "connection_status_is_disconnected");
            Fail("140");
            return;
        }

        var arrived = ForThisLoad<WWW?, int>((download, _) =>
        {
            if (download?.GetAudioClip() is not { } clip)
            {
                LogV2.LogError("Fail To downloaded from server");
                // What does not play now never will: the next load fetches it anew.
                if (isLocal) FileUtilities.DeleteFile(Song.GetAudioFileName());
                FailAudioDownload(isLocal, "fail_to_downloaded_from_server");
                Fail("145");
                return;
            }
            EndStep();
            if (!isLocal && !Keep(download.bytes!)) return;
            LogFile("get_mp3_success_s3", Origin(isLocal), "time_download", StepSeconds);
            LoadGame(notesData, clip);
        });
        DownloadFileUtil.Instance.OnDownloadFile2<Clip>(url, arrived, ForThisLoad<float>(OnDownloadSongProgress), AudioStall, isLocal ? 0 : AudioRetries, 0,
            ForThisLoad<int, string>((_, message) => FailAudioDownload(isLocal, message)));
    }

    /// <summary>Turns an address into that of the cached or shipped file, if there is one.</summary>
    private static bool Locate(string name, float version, ref string url)
    {
        var isLocal = false;
        GlobalService.Instance.CheckCachedData(name, (int)version, ref url, ref isLocal);
        return isLocal && GMTool.bCachedSongs;
    }

    /// <summary>Keeps the sound for later plays; false when the disk is full, which ends the load.</summary>
    private bool Keep(byte[] sound)
    {
        if ((ConfigManager.Instance.configs?.IS_CHECK_HARDDISK ?? true) && sound.Length >> 20 >= FreeMegabytes())
        {
            TroveAnalyticsHelper.GetMp3Fail(Song.songName, "over_load_hard_disk");
            FullStorage.Tell();
            Fail("145");
            return false;
        }
        FileUtilities.SaveFile(sound, Song.GetAudioFileName());
        return true;
    }

    private void FailNoteDownload(bool isLocal, string reason)
    {
        TroveAnalyticsHelper.GetMIDIFail(Song.songName, reason);
        LogFile("get_midi_fail_s3", Origin(isLocal), "time_download", StepSeconds);
    }

    private void FailAudioDownload(bool isLocal, string reason)
    {
        TroveAnalyticsHelper.GetMp3Fail(Song.songName, reason);
        LogFile("get_mp3_fail_s3", Origin(isLocal), "time_download", StepSeconds);
    }
}
