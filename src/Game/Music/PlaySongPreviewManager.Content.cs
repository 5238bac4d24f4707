using Game.Config;
using Game.Content;
using Stage.Device;
using Stage.Sound;

namespace Game.Music;

// Previews from the content service, or offline from what it delivered before. The song's own address stands in for it.
public sealed partial class PlaySongPreviewManager
{
    private void LoadTroveAndPlayPreview(ConfigSongDataItem song, Action<ConfigSongDataItem, Clip?> cbLoadComplete, Action<ConfigSongDataItem?> cbLoadFail)
    {
        var content = TroveHelper.Instance;
        if (Reachability.IsOnline)
            content.DownloadPreviewMp3(song.troveID, "", LoadInstead, static _ => { }, file => Decode(file.localPath));
        else
            Decode(LocalPath(song));

        void Decode(string path) => content.GetAudioData(path, LoadInstead, (clip, _) =>
        {
            if (IsValidForPreviewPlaying())
            {
                Forget();
                cbLoadFail(null);
            }
            else if (IsSongPlaying(song))
            {
                cbLoadComplete(song, clip);
            }
        });

        void LoadInstead(string error)
        {
            LogV2.Log("error = " + error);
            if (IsSongPlaying(song))
                LoadAndPlayPreview(song, cbLoadComplete, cbLoadFail);
        }
    }

    private static string LocalPath(ConfigSongDataItem song)
    {
        var name = TroveHelper.Instance.GetCacheSongData().GetLocalFileNameBySongIdAndSlotId(song.troveID, TroveHelper.Instance.CurrentPreviewSlotId, "");
        return name.Length == 0 ? "" : FileUtilities.GetWritablePath(name);
    }
}
