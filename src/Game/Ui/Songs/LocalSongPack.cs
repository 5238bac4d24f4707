using Game.Analytics;
using Game.App;
using Game.Charts.OwnMusic;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>The cell of the song list under which the player's own songs stand, and from which more are fetched.</summary>
/// <remarks>What it keeps is in LocalSongPack.Data.cs.</remarks>
public partial class LocalSongPack : Component
{
    public Label songNumberText = null!;
    /// <summary>Folded or unfolded.</summary>
    public VisualState expandVS = null!;
    public LocalSongPackData? data;

    /// <summary>The songs below it have come into sight or gone.</summary>
    public Action? OnExpandChanged;

    public void Setup(LocalSongPackData? dataPack)
    {
        data = dataPack;
        RefreshUI();
    }

    public void RefreshUI()
    {
        if (data == null) return;
        songNumberText.Text = data.songDataItems.Count > 0 ? data.songDataItems.Count.ToString() : "";
        expandVS.Node.IsOn = data.songDataItems.Count > 0;
        expandVS.SetState(data.isExpanded ? 1 : 0);
    }

    public void OnExpandClick()
    {
        if (data is not { songDataItems.Count: > 0 }) return;
        data.isExpanded = !data.isExpanded;
        OnExpandChanged?.Invoke();
        expandVS.SetState(data.isExpanded ? 1 : 0);
    }

    public void OnImportBtnClicked() => Import();

    /// <summary>Lets the player look for songs among their files.</summary>
    public static void Import()
    {
        if (!CheckPermission()) return;
        AnalyticsHelper.Instance.LogNormalAnalytic("UploadLocalContent_upload_click");
        SV_Root.Instance.LoadPopup(nameof(FileBrowsePopup));
    }

    /// <summary>Whether the game may read the player's files. If not yet, it says why it wants to; the player then taps again.</summary>
    public static bool CheckPermission()
    {
        if (FileBrowser.CheckPermission() == Permission.Granted) return true;
        SceneManager.Instance.OpenPopup(Scenes.MessagePopup, new MessagePopupData
        {
            type = MessagePopupType.Confirm,
            title = Localization.Get("267"),
            content = $"{Localization.Get("268")}\n\n{Localization.Get("269")}",
            OnConfirm = static () =>
            {
                FileBrowser.RequestPermission();
                AnalyticsHelper.Instance.LogNormalAnalytic("UploadLocalContent_permission_confirm");
            },
            OnClose = static () => AnalyticsHelper.Instance.LogNormalAnalytic("UploadLocalContent_permission_close"),
        });
        return false;
    }

    protected override void Enabled() => this.Hear(MessageBusType.LocalSongDataChanged, OnSongsChanged);

    private void OnSongsChanged(Message message) => Setup(LocalSong.LocalSongPackData);
}
