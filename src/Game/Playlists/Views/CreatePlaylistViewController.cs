using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Device;
using Stage.Drawing;
using Stage.Platform;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>Names a new playlist and picks its picture, or gives another one a new name.</summary>
public sealed class CreatePlaylistViewController : BaseViewController
{
    private const int PicturesInRow = 4;
    private const float PictureSize = 226;

    private readonly List<Image> rings = [];
    private TextField writing = null!;
    private string playlistId = "", before = "";
    private int iconIndex;

    /// <summary>Something was created or renamed.</summary>
    public bool hasUpdate { get; private set; }

    /// <summary>The playlist that was created.</summary>
    public string CreatedId { get; private set; } = "";

    private static PlaylistManager Manager => PlaylistManager.Instance;

    private bool IsRename => playlistId.Length > 0;

    /// <param name="playlistId">The one to rename; empty for a new one.</param>
    /// <param name="songId">The song that a new one is made for, or empty. The opener adds it.</param>
    public static void Create(string playlistId = "", string songId = "", string songName = "", Action<CreatePlaylistViewController>? onClosed = null)
    {
        var view = StackViewController.Instance.Create<CreatePlaylistViewController>(new() { ["playlistId"] = playlistId, ["songId"] = songId, ["songName"] = songName });
        view.OnClosed += () => onClosed?.Invoke(view);
    }

    public override void OnAnimationEnded(bool isMoveIn)
    {
        if (!isMoveIn) return;
        writing.Focus();
        writing.Select(0, writing.Text.Length);
    }

    public void ButtonDone_OnClick()
    {
        var name = writing.Text.Trim();
        if (BadWordFilterService.IsContainsBadWords(name))
        {
            Refuse("325", "1237", name, isName: true);
            return;
        }
        if (IsRename) Rename(name);
        else Make(name);
    }

    protected override void OnInitialized()
    {
        playlistId = Option("playlistId");
        before = Manager.GetPlaylistById(playlistId)?.name ?? "";
        Page.Header.Show(IsRename ? "Playlist.Rename" : "1391");
        var entry = Page.Content.AddBox("Name");
        entry.Height = 112;
        entry.AddArt("ui/field").IsTarget = true;
        writing = entry.With<TextField>(static text =>
        {
            (text.Style, text.Colour) = (TypeScale.Title with { Wrap = false, Rich = false }, Palette.Text);
            (text.Padding, text.MaxLength) = (new Border(36, 12, 36, 12), PlaylistManager.LongestName);
        });
        writing.Text = IsRename ? before : $"{Localization.Get("My Playlists")} #{Manager.Count}";
        writing.KeyFilter = happened =>
        {
            if (happened is not { Key: Key.Escape, Phase: KeyPhase.Down }) return false;
            Back();
            return true;
        };
        writing.Submitted += _ => ButtonDone_OnClick();
        if (!IsRename)
        {
            ShowPictures();
            Page.Content.AddPart<Row>().Show("Playlist.Paste", "download", second: "Playlist.Paste.Help").OnClick(Paste);
        }
        Page.AddAnswer(IsRename ? "Playlist.Rename.Done" : "Playlist.Create", ButtonDone_OnClick);
    }

    /// <summary>A friend's playlist, copied from their message.</summary>
    private void Paste()
    {
        SharedPlaylist.Read(Clipboard.Text, shared =>
        {
            if (IsDestroyed) return;
            if (shared == null)
            {
                SceneManager.Instance.Tell("Playlist.Paste", "Playlist.Paste.None");
                return;
            }
            Back();
            SavePlaylistViewController.Create(shared);
        });
    }

    private void ShowPictures()
    {
        Page.Content.AddPart<Section>().Show("Playlist.Picture");
        for (var first = 0; first < PlaylistManager.Icons.Count; first += PicturesInRow)
        {
            var line = Page.Content.AddColumns(PictureSize);
            for (var i = first; i < first + PicturesInRow; i++)
            {
                var place = line.AddBox("Picture");
                if (i >= PlaylistManager.Icons.Count) continue;
                var index = i;
                place.AddBox("Cover").Fill(8).AddCover(PlaylistManager.Icons[i].iconUrl);
                rings.Add(place.AddBox("Chosen").Fill().AddArt("ui/round-line", Palette.Aqua));
                place.Tappable(() => Icon_OnToggle(index));
            }
        }
        Icon_OnToggle(0);
    }

    private void Icon_OnToggle(int index)
    {
        iconIndex = index;
        for (var i = 0; i < rings.Count; i++) rings[i].Node.IsOn = i == index;
    }

    private void Rename(string name)
    {
        if (!Manager.RenamePlaylist(playlistId, name, out var error))
        {
            Refuse("325", error, name, PlaylistManager.IsAboutName(error));
            return;
        }
        PlaylistEventTracking.LogRenamePlaylistSuccess(before, name);
        hasUpdate = true;
        Back();
    }

    private void Make(string name)
    {
        if (!Manager.AddPlaylist(name, [], iconIndex, "", out var error, out var id))
        {
            Refuse("325", error, name, PlaylistManager.IsAboutName(error));
            return;
        }
        (CreatedId, hasUpdate) = (id, true);
        Toast.Show(Words.Of("playlist.create.success", name), "check");
        PlaylistEventTracking.LogCreatePlaylistSuccess(Option("songName"), name, 0, GlobalService.Instance.createPlaylistLocation);
        PlaylistEventTracking.LogAddPopupShown();
        Back();
        if (Option("songId").Length == 0) PlaylistViewController.Create(id, "createPlaylist");
    }

    private void Refuse(Words title, Words reason, string name, bool isName)
    {
        SceneManager.Instance.Tell(title, reason);
        if (!isName) return;
        if (IsRename) PlaylistEventTracking.LogRenamePlaylistInvalid(before, name);
        else PlaylistEventTracking.LogCreatePlaylistInvalid(Option("songName"), name, iconIndex);
    }
}
