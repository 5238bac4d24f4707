using System.Text.Json.Nodes;
using Game.Config;

namespace Game.Online;

/// <summary>The song of a battle room, with all that the others need to play it.</summary>
public sealed class DataSongInfor : IBaseMessage, IBaseResponse, IBaseRequest
{
    public int songId;

    /// <summary>The content service's name of the song.</summary>
    public string? troveId;

    public string? songName, author, midFile, mp3File, previewFile;
    public int forceUseS3;
    public float speedBegin, speedIncreaseAfterOneLoop;
    public string? songTrackClip, songTrackSpeed;
    public float beginDistanceBySecond;

    /// <summary>The theme.</summary>
    public string? actionPhase;

    /// <summary>1 for yes.</summary>
    public int isChangePitch;

    public string? musicMidi;
    public float noteVal;

    private int result;

    public int result_code { get => result; set => result = value; }

    public int type { get; set; }

    public static DataSongInfor From(ConfigSongDataItem song) => new()
    {
        songId = song.id, troveId = song.troveID, songName = song.songName, author = song.singerName, midFile = song.urlNoteData, mp3File = song.urlAudioFile,
        previewFile = song.urlPreview, forceUseS3 = song.forceLinkS3, speedBegin = song.gameSpeedBegin, speedIncreaseAfterOneLoop = song.gameSpeedIncrease,
        songTrackClip = song.str_SongClip, songTrackSpeed = song.str_SongSpeed, beginDistanceBySecond = song.beginDistanceBySecond, actionPhase = song.ActionPhase,
        isChangePitch = song.isChangePitch ? 1 : 0, musicMidi = song.musicaliztionMidi, noteVal = song.noteTimeUnit,
    };

    /// <summary>The song as the game plays it.</summary>
    public ConfigSongDataItem ToSong() => new()
    {
        id = songId, troveID = troveId ?? "", songName = songName ?? "", singerName = author ?? "", urlNoteData = midFile ?? "", urlAudioFile = mp3File ?? "",
        urlPreview = previewFile ?? "", forceLinkS3 = forceUseS3, gameSpeedBegin = speedBegin, gameSpeedIncrease = speedIncreaseAfterOneLoop,
        str_SongClip = songTrackClip ?? "", str_SongSpeed = songTrackSpeed ?? "", beginDistanceBySecond = beginDistanceBySecond, ActionPhase = actionPhase ?? "",
        isChangePitch = isChangePitch == 1, musicaliztionMidi = musicMidi ?? "", noteTimeUnit = noteVal,
    };

    /// <summary>All of it, the empty fields too: it takes the place of the song before.</summary>
    public JsonObject ToJsonObject() => new()
    {
        ["songId"] = songId, ["troveId"] = troveId, ["songName"] = songName, ["author"] = author, ["midFile"] = midFile, ["mp3File"] = mp3File,
        ["previewFile"] = previewFile, ["forceUseS3"] = forceUseS3, ["speedBegin"] = speedBegin, ["speedIncreaseAfterOneLoop"] = speedIncreaseAfterOneLoop,
        ["songTrackClip"] = songTrackClip, ["songTrackSpeed"] = songTrackSpeed, ["beginDistanceBySecond"] = beginDistanceBySecond, ["actionPhase"] = actionPhase,
        ["isChangePitch"] = isChangePitch, ["musicMidi"] = musicMidi, ["noteVal"] = noteVal,
    };

    public void AppendJsonObject(JsonObject? json)
    {
        if (json == null) return;
        json.Read("result_code", ref result);
        json.Read("songId", ref songId);
        json.Read("troveId", ref troveId);
        json.Read("songName", ref songName);
        json.Read("author", ref author);
        json.Read("midFile", ref midFile);
        json.Read("mp3File", ref mp3File);
        json.Read("previewFile", ref previewFile);
        json.Read("forceUseS3", ref forceUseS3);
        json.Read("speedBegin", ref speedBegin);
        json.Read("speedIncreaseAfterOneLoop", ref speedIncreaseAfterOneLoop);
        json.Read("songTrackClip", ref songTrackClip);
        json.Read("songTrackSpeed", ref songTrackSpeed);
        json.Read("beginDistanceBySecond", ref beginDistanceBySecond);
        json.Read("actionPhase", ref actionPhase);
        json.Read("isChangePitch", ref isChangePitch);
        json.Read("musicMidi", ref musicMidi);
        json.Read("noteVal", ref noteVal);
    }
}
