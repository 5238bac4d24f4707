using Game.App;
using Game.Config;
using Game.Content;
using Game.Kit;
using Game.Music;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>What the game itself knows of the songs of battles: the server tells nothing of their covers.</summary>
public static class BattleSongs
{
    /// <summary>The songs that a room may choose from and that its screens know.</summary>
    public static ConfigSongData? Table => ABTestManager.Instance.ABTestNextEvolution.isUsingCustomMatch ? ConfigManager.Instance.configSongData : ConfigManager.Instance.configOnlineSong;

    /// <summary>The song of a room, for its screens; null when nobody here knows it.</summary>
    public static ConfigSongDataItem? Find(DataSongInfor told) =>
        told.songId < 1 ? string.IsNullOrEmpty(told.troveId) ? null : WithCover(told.ToSong()) : Table?.GetSongDataItemById(told.songId);

    /// <summary>The song as the room plays it: alike for everybody in it.</summary>
    public static ConfigSongDataItem ToPlay(DataSongInfor? told)
    {
        var song = told?.ToSong() ?? new ConfigSongDataItem();
        song.types_Str = "";
        return WithCover(song);
    }

    /// <summary>Shows its cover, or that of its genre for as long as there is no better one.</summary>
    /// <param name="isWanted">The picture may come late.</param>
    public static void ShowCover(this Image image, ConfigSongDataItem song, Func<bool> isWanted)
    {
        if (song.coverUrl.Length == 0) song.CheckValidSongCover(song.genre);
        image.ShowCover(song.coverUrl);
        if (song.coverUrl.Length > 0 || !TroveHelper.UseVDK || song.troveID.Length == 0) return;
        TroveHelper.Instance.DownloadSongImage(song.troveID, "", null, null, file =>
        {
            if (file.bytes is not { Length: > 0 } bytes || Picture.TryDecode(bytes) is not { } picture) return;
            var sprite = ImageFactory.TryGetSprite(Path.GetFileName(file.localPath), picture);
            if (image.IsAlive() && isWanted()) image.Sprite = sprite;
        });
    }

    /// <summary>Shows on a button what a tap does: lets the song be heard, or ends that.</summary>
    public static void ShowPreview(this Image sign, ConfigSongDataItem? song) =>
        sign.ShowIcon(song != null && PlaySongPreviewManager.Instance.IsSongPlaying(song) ? "pause" : "headphones");

    private static ConfigSongDataItem WithCover(ConfigSongDataItem song)
    {
        var tables = ConfigManager.Instance;
        var known = song.id > 0 ? tables.configSongData?.GetSongDataItemById(song.id) ?? tables.configOnlineSong?.GetSongDataItemById(song.id) : null;
        (song.coverUrl, song.squareCover, song.genre) = (known?.coverUrl ?? "", known?.squareCover ?? "", known?.genre ?? "");
        if (known != null) KeepOwnFiles(song, known);
        return song;
    }

    /// <summary>A host may name any address. What would be kept in the place of the player's own files comes from where those do.</summary>
    private static void KeepOwnFiles(ConfigSongDataItem song, ConfigSongDataItem known)
    {
        if (song.GetNoteDataName() == known.GetNoteDataName()) (song.urlNoteData, song.musicaliztionMidi) = (known.urlNoteData, known.musicaliztionMidi);
        if (song.GetAudioFileName() == known.GetAudioFileName()) song.urlAudioFile = known.urlAudioFile;
        if (song.GetAudioPreviewFileName() == known.GetAudioPreviewFileName()) song.urlPreview = known.urlPreview;
    }
}
