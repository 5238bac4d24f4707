using Game.Kit;
using Game.Music;
using Game.Profile;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Ui.Songs;

// Listening to a song, and playing it.
public partial class SongCardUGUI
{
    private static readonly MessageBusType[] previewKinds =
        [MessageBusType.OnPlayPreview, MessageBusType.OnStopPreview, MessageBusType.FailToLoadPreview, MessageBusType.OnProgressPreview];

    private bool isPreviewing;

    /// <summary>The song goes into the game with its source and its place in the list.</summary>
    public virtual void OnSongPlay()
    {
        if (model == null || GlobalService.Instance.CheckConditionPlaySongWithJapan()) return;
        OnSongPlayClicked?.Invoke(this, model);
        SongStart.Play(model, from, tempPos);
    }

    public virtual void OnBtnPreviewPlay()
    {
        if (!GlobalService.Instance.isSkipCheckPointOnboarding) PlaySongPreviewManager.Instance.PlayPreview(model);
    }

    public virtual void OnBtnPreviewPause()
    {
        if (GlobalService.Instance.isSkipCheckPointOnboarding) return;
        PlaySongPreviewManager.Instance.StopPreview();
        CheckPreviewStatus();
    }

    private void OnTap()
    {
        if (!isLock) OnSongPlay();
        else if (model!.levelUnlock == ByVideo) OnBtnLockAds();
    }

    private void TogglePreview()
    {
        if (isPreviewing) OnBtnPreviewPause();
        else OnBtnPreviewPlay();
    }

    private void OnPreviewChanged(Message message) => CheckPreviewStatus();

    private void CheckPreviewStatus()
    {
        if (model == null) return;
        isPreviewing = PlaySongPreviewManager.Instance.IsSongPlaying(model);
        previewSign.ShowIcon(isPreviewing ? "pause" : "sound");
        row.Box.Get<Image>()!.Colour = isPreviewing ? colorBGPreviewSong : Tint.White;
    }
}
