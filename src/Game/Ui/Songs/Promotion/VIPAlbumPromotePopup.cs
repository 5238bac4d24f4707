/*
 * Presents the album named in PromoteData. Build lays out the dialog before there is data; OnSet
 * then looks the album up in the catalogue and shows the link rows that have a usable address.
 * Both ways out report and close, but only the one to the album marks it as shown and runs the
 * callback that navigates there. QUELLBROOK sends events of its own besides the general ones.
 */
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Device;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Recommends an album: its cover, the way to it, and where else it can be seen and heard.</summary>
public sealed class VIPAlbumPromotePopup : SVView
{
    private Dialog dialog = null!;
    private Image cover = null!;
    private Row youtube = null!, spotify = null!;
    /// <summary>
    /// Null if the popup was opened with something else; it then reports nothing and leads nowhere.
    /// </summary>
    private PromoteData? promoteData;

    private bool IsQuellbrook => promoteData?.albumId == PromoteAlbumHelper.QUELLBROOK;

    public override void OnSet(object? data)
    {
        promoteData = data as PromoteData;
        var album = ConfigManager.Instance.configSongPack?.GetPackById(promoteData?.albumId ?? "");
        // An album that the catalogue lacks gets the general heading in place of its name.
        dialog.Say(Words.Plain(album?.ShownDescription), album == null ? "Albums" : Words.Plain(album.ShownName));
        cover.ShowCover(album?.coverimage);
        youtube.Node.IsOn = Browser.IsWebAddress(promoteData?.config?.youtubeUrl);
        spotify.Node.IsOn = Browser.IsWebAddress(promoteData?.config?.spotifyUrl);
        Log("show");
        if (IsQuellbrook)
            AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("popup_quellbrook_show", "condition_ss", promoteData!.songStart.ToString(), "condition_lv", promoteData.level.ToString());
    }

    public void OnCloseClicked()
    {
        // SetShowAlbum is not called on this way out, so closing alone does not keep
        // AlbumPromotion from offering the album again.
        Log("close");
        if (IsQuellbrook) AnalyticsHelper.Instance.LogNormalAnalytic("popup_quellbrook_close");
        OnClose();
    }

    public void OnDiscoverClicked()
    {
        // Closed before the data is checked, so the popup goes even without any, and before
        // OnDiscover moves the menu.
        OnClose();
        if (promoteData is not { } shown) return;
        // AlbumPromotion.Show passes over the album from now on.
        PromoteAlbumHelper.SetShowAlbum(shown.albumId);
        Log("click");
        if (IsQuellbrook) AnalyticsHelper.Instance.LogNormalAnalytic("popup_quellbrook_click");
        shown.OnDiscover?.Invoke();
    }

    private void OpenPage(string? address, string placement)
    {
        if (IsQuellbrook) AnalyticsHelper.Instance.LogNormalAnalytic("popup_quellbrook_url_click", "placement", placement);
        Browser.Open(address);
    }

    private void Log(string what)
    {
        // The ending completes the event's name: "show" gives popup_promote_album_show.
        if (promoteData != null) AnalyticsHelper.Instance.LogNormalAnalytic("popup_promote_album_" + what, "album_id", promoteData.albumId);
    }

    [Template(InfoPrefabs.path + nameof(Scenes.VIPAlbumPromotePopup))]
    private static void Build(Node node) => node.Add<VIPAlbumPromotePopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "Albums", popup.OnCloseClicked);
        popup.cover = popup.dialog.AddCover(360);
        // The address is read at the tap, because promoteData is still null while this is built.
        popup.youtube = popup.dialog.Content.AddPart<Row>("Video").Show("Album.Video", "video").OnClick(() => popup.OpenPage(popup.promoteData?.config?.youtubeUrl, "youtube"));
        popup.spotify = popup.dialog.Content.AddPart<Row>("Music").Show("Album.Music", "headphones").OnClick(() => popup.OpenPage(popup.promoteData?.config?.spotifyUrl, "spotify"));
        popup.dialog.Answer("Album.Discover", popup.OnDiscoverClicked, ButtonLook.Primary);
    });
}
