using Game.Music;

namespace Game.LiveOps;

/// <summary>Lets the player hear a song where he is.</summary>
public sealed class APlaySongPreview : BaseAction<APlaySongPreviewData>
{
    protected override void Execute(APlaySongPreviewData? data, Action onSuccess, Action onFail)
    {
        if (APlaySong.SongOf(data?.songId) is not { } song)
        {
            onFail();
            return;
        }
        PlaySongPreviewManager.Instance.PlayPreview(song);
        onSuccess();
    }

    protected override string Description() => "ap";
}
