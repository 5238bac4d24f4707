using Game.Content;
using Stage.Sound;

namespace Game.Charts;

// The road through the content service, or offline through what it kept. Whatever fails here leads to the direct road.
public sealed partial class LevelLoader2
{
    private const float percentLoadMidi = 0.5f, percentLoadMp3 = 0.5f;

    private bool isOnTroveRoad;
    private bool isFailTroveDownload;
    private string pathLocalMidiTrove = "";
    private string pathLocalMp3Trove = "";

    private static TroveHelper Trove => TroveHelper.Instance;

    private string Road => isOnTroveRoad ? "trove" : "s3";

    /// <summary>The service kept both files of the song.</summary>
    private bool IsTroveDataCached(string id)
    {
        var files = Trove.GetCacheSongData();
        var midi = files.GetLocalFileNameBySongIdAndSlotId(id, Trove.CurrentLevelDataSlotId, Trove.CurrentLevelDataContentId);
        var mp3 = files.GetLocalFileNameBySongIdAndSlotId(id, Trove.CurrentBGMSlotId, Trove.CurrentBGMContentId);
        if (!FileUtilities.IsFileExist(midi) || !FileUtilities.IsFileExist(mp3)) return false;

        pathLocalMidiTrove = FileUtilities.GetWritablePath(midi);
        pathLocalMp3Trove = FileUtilities.GetWritablePath(mp3);
        return true;
    }

    private void PrepareTroveLevelData()
    {
        BeginTroveNotes();
        Trove.DownloadLevelData(Song.troveID, Trove.CurrentLevelDataContentId, ForThisLoad<string>(OnTroveLevelDataFail),
            ForThisLoad<float>(progress => OnDownloadSongProgress(percentLoadMidi * progress)), ForThisLoad<DownloadInfo>(OnTroveLevelDataSuccess));
    }

    private void PrepareTroveLevelDataOffline()
    {
        BeginTroveNotes();
        if (FileUtilities.LoadFile(pathLocalMidiTrove, isAbsolutePath: true) is { } bytes)
            OnTroveLevelDataSuccess(new DownloadInfo { localPath = pathLocalMidiTrove, bytes = bytes });
        else OnTroveLevelDataFail("The kept file cannot be read");
    }

    private void BeginTroveNotes()
    {
        isOnTroveRoad = true;
        LogFirstRun("load MP3");
        BeginStep(1, "141");
        LogFirstRun("FN Tutorial Decypt Data");
        LogFile("get_midi_start", Road);
    }

    private void OnTroveLevelDataSuccess(DownloadInfo info)
    {
        EndStep(percentLoadMidi);
        var name = Path.GetFileName(info.localPath);
        var isBlueprint = name.Contains(".zelbp4") || name.Contains(".blueprint");
        LogFile("get_midi_success_trove", Delivered(info), "type", KindOf(isBlueprint), "time_download", info.downloadedTime.ToString());
        if (isBlueprint)
        {
            // An analysed song plays in one section, at the speeds that its chart is made for.
            Song.gameSpeedBegin = 1;
            Song.gameSpeedIncrease = 0.25f;
            Song.UpdateSongTrackClip("0;0;0");
            Song.UpdateSongSpeed("1;1;1");
            Song.beginDistanceBySecond = 0;
            Song.addExtraDistance = 0;
        }
        PrepareNoteData(info.bytes ?? [], name, isBlueprintTested: false);
    }

    private void OnTroveLevelDataFail(string error)
    {
        LogV2.LogWarning(error);
        LogFile("get_midi_fail_trove", Kept, "time_download", StepSeconds.ToString());
        FallBack();
    }

    private void PrepareTroveSoundTrack()
    {
        BeginTroveSound();
        Trove.DownloadMp3(Song.troveID, Trove.CurrentBGMContentId, ForThisLoad<string>(OnTroveSoundTrackFail),
            ForThisLoad<float>(progress => OnDownloadSongProgress(percentLoadMidi + percentLoadMp3 * progress)), ForThisLoad<DownloadInfo>(OnTroveSoundTrackSuccess));
    }

    private void PrepareTroveSoundTrackOffline()
    {
        BeginTroveSound();
        OnTroveSoundTrackSuccess(new DownloadInfo { localPath = pathLocalMp3Trove });
    }

    private void BeginTroveSound()
    {
        LogFirstRun("FN Tutorial Loaded Midi");
        BeginStep(2, "144");
        LogFile("get_mp3_start", Road);
    }

    private void OnTroveSoundTrackSuccess(DownloadInfo info)
    {
        EndStep();
        LogFile("get_mp3_success_trove", Delivered(info), "time_download", info.downloadedTime);
        Trove.GetAudioData(info.localPath, ForThisLoad<string>(error =>
        {
            LogV2.LogError($"Fail to get mp3 add GetAudioData, localPath = {info.localPath}error:{error}");
            FallBack();
        }), ForThisLoad<Clip, string>((clip, _) => LoadGame(notesData, clip)));
    }

    private void OnTroveSoundTrackFail(string error)
    {
        LogV2.LogWarning(error);
        LogFile("get_mp3_fail_trove", Kept, "time_download", StepSeconds);
        FallBack();
    }

    private void FallBack()
    {
        isFailTroveDownload = true;
        isOnTroveRoad = false;
        StopRoutines();
        Run(WaitForTimeOut());
        PrepareLevelData();
    }

    private static string Delivered(DownloadInfo info) => info.downloadedTime != 0 ? "online" : "local";

    /// <summary>Whether the service had kept the song's sound, as analytics name it.</summary>
    private string Kept =>
        Trove.GetCacheSongData().GetLocalFileNameBySongIdAndSlotId(Song.troveID, Trove.CurrentBGMSlotId, Trove.CurrentBGMContentId).Length == 0 ? "online" : "local";
}
