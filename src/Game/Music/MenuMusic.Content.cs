using Game.Config;
using Game.Content;
using Stage;

namespace Game.Music;

// Music that the content service delivered as files.
public sealed partial class MenuMusic
{
    public void OnTroveSoundTrackSuccess(DownloadInfo info) => PrepareTroveAudio(info.localPath, abtestSongClipBg, shouldPlay: true);

    public void OnTroveIntroSuccess(DownloadInfo info) => PrepareTroveAudio(info.localPath, abtestSongClipBg, shouldPlay: false);

    public void OnTroveSoundTrackFail(string error) => Log.Error("sound", "xxx preview mp3 fail: " + error);

    /// <summary>Loads a file as the music of that song, if it is still the one awaited then.</summary>
    public void PrepareTroveAudio(string path, ConfigSongDataItem? song, bool shouldPlay) => TroveHelper.Instance.GetAudioData(path, _ =>
    {
        StopBG(isStop: true, fade: false);
        abtestClip = null;
        abtestWantLoading = null;
    }, (clip, _) =>
    {
        if (song != abtestWantLoading)
        {
            Log.Error("sound", "trying to load complete another song: " + song?.songName);
            return;
        }

        if (song is not null)
            clip.Name = song.songName;

        introSong = abtestClip = clip;
        if (shouldPlay)
            PlayBGWithSong(clip);
    });
}
