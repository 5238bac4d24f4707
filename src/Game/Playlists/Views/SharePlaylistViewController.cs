using System.Text;
using Game.Kit;
using Game.Profile;
using Game.Services;
using Stage.Device;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>Shows what to send to a friend so that they get a playlist, and copies it.</summary>
public sealed class SharePlaylistViewController : BaseViewController
{
    private const float CoverSize = 420;

    private Playlist model = null!;
    private Label link = null!;

    public static void Create(Playlist model, Action? onClosed = null) => StackViewController.Instance.Create<SharePlaylistViewController>(new() { ["model"] = model }, onClosed);

    protected override void OnInitialized()
    {
        if (Options.GetValueOrDefault("model") is not Playlist shared)
        {
            base.Back();
            return;
        }
        model = shared;
        Page.Calm().Header.Show("Playlist.Share");
        Page.Room.AddBox("Cover").PlaceMiddle(Anchor.Top, 0, -CoverSize / 2 - 60, CoverSize, CoverSize).AddCover(PlaylistManager.PictureOf(model));
        Page.Room.AddBox("Name").FillTop(72, CoverSize + 92, Space.Page, Space.Page).AddLine(Words.Plain(model.name), TypeScale.Title.Centred());
        Page.Room.AddBox("Advice").FillTop(100, CoverSize + 176, 140, 140).AddWords("Playlist.Share.Advice", TypeScale.Text.Centred(), Palette.QuietText);
        var field = Page.Room.AddBox("Link").FillTop(112, CoverSize + 320, Space.Page, Space.Page);
        field.AddArt("ui/field");
        link = field.AddBox("Text").Fill(36, 0, 36, 0).AddLine("", TypeScale.Text, Palette.QuietText);
        Page.AddAnswer("Playlist.Share.Copy", ButtonCopyToClipboard_OnClick);
        FindLink();
    }

    /// <summary>The whole playlist fits in a text; where friends share a server, an id does as well.</summary>
    private void FindLink()
    {
        var text = PlaylistManager.Instance.ExportPlaylist(model.id);
        link.Say(Words.Plain(text));
        if (!OwnServer.IsShared) return;
        FirebaseStorageService.UploadPlaylist(model.id, Encoding.ASCII.GetBytes(text), isThere =>
        {
            if (isThere && !IsDestroyed) link.Say(Words.Plain(SharedPlaylist.Link(model.id)));
        });
    }

    private void ButtonCopyToClipboard_OnClick()
    {
        Clipboard.Text = link.Text;
        Toast.Show("Playlist.Copied", "share");
        PlaylistEventTracking.LogCopyLinkSuccess(model.name);
    }
}
