/*
 * Keeps the card of the room's song in step with the room. CheckCurrentSong reads the song from
 * Room and draws it, at the caller's wish or when the room reports a change. The owner's tap opens
 * the song popup, whose callback draws the choice at once and then sends it to the room; anybody
 * else gets a message instead. Drawing goes through Show, which sets songModel first because the
 * cover and the preview icon depend on it.
 */
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Music;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>The song of the room: everybody sees and hears it, and the host changes it.</summary>
public sealed class SongItemChoose : ClientHandler
{
    private const float CoverSide = 212, TextLeft = 2 * Space.InCard + CoverSide, BesideHear = 180;

    private Label titleText = null!, authorText = null!, hint = null!;
    private Image cover = null!, playIcon = null!;
    private Node hear = null!;
    /// <summary>
    /// Written when the host picks a song in the popup, and not touched by updates from the room.
    /// </summary>
    private int posSong = -1;

    /// <summary>Null for none.</summary>
    public ConfigSongDataItem? songModel { get; private set; }

    public static SongItemChoose Build(Box page) => page.AddBox("Song").With<SongItemChoose>(item =>
    {
        var card = item.Box();
        card.AddArt("ui/card-selected");
        card.Tappable(item.OnBtnChooseSongClick);
        item.cover = card.AddBox("Cover").PlaceMiddle(Anchor.Left, Space.InCard + CoverSide / 2, 0, CoverSide, CoverSide).AddCover(null);
        item.titleText = card.AddBox("Title").FillTop(64, 40, TextLeft, BesideHear).AddLine("", TypeScale.Title);
        item.authorText = card.AddBox("Artist").AddLine("", TypeScale.Text, Palette.Ice);
        item.hint = card.AddBox("Hint").FillTop(44, 172, TextLeft, BesideHear).AddLine("", TypeScale.Small.Bold(), Palette.Aqua);
        var disc = card.AddBox("Hear").PlaceMiddle(Anchor.Right, -100, 0, 112, 112);
        disc.AddRoundButton("headphones", item.OnBtnPreview);
        (item.hear, item.playIcon) = (disc.Node, disc.Node.Find("Icon")!.Get<Image>()!);
    });

    /// <summary>Shows what the room plays.</summary>
    public void CheckCurrentSong()
    {
        hint.Say(IsOwner() ? "Battle.Song.Change" : "Battle.Song.Host");
        // No room, a room without a song and a song that Find does not know all look alike here:
        // the card shows none.
        Show(Room?.songData is { } told ? BattleSongs.Find(told) : null);
    }

    /// <summary>Where in the list the host found it, from 1; -1 for none.</summary>
    public int CheckPosSong() => songModel == null ? -1 : posSong;

    public void OnBtnChooseSongClick()
    {
        if (IsOwner()) OpenSelectOnlineSongPopup();
        else BattleMessage.Show("506");
    }

    public void OpenSelectOnlineSongPopup()
    {
        // Ends what this card plays before the popup opens, where rows start previews through the
        // same manager.
        OnBtnPreviewPause();
        SceneManager.Instance.OpenPopup(Scenes.OnlineSelectSongPopup, new OnlineSelectSongPopup.PopupData((song, pos) =>
        {
            // The others hear of it through the server, as this card does.
            posSong = pos;
            // Drawn straight away, so the host need not wait for the room's update, which later
            // draws the card again from Room.
            Show(song);
            ChooseSong(DataSongInfor.From(song));
        }, Room?.list_player_view));
    }

    public void OnBtnPreviewPause()
    {
        PlaySongPreviewManager.Instance.StopPreview();
        // The icon is set here as well, without waiting for a preview message.
        ShowPreview();
    }

    protected override void Enabled()
    {
        base.Enabled();
        foreach (var kind in OnlineSongItem.PreviewNews) this.Hear(kind, OnPreview);
    }

    /// <summary>
    /// The song handed in is not used: the card reads Room.songData, which must already hold the
    /// new one when this runs.
    /// </summary>
    protected override void OnRoomUpdateSongInfo(DataSongInfor song) => CheckCurrentSong();

    private void Show(ConfigSongDataItem? song)
    {
        songModel = song;
        hear.IsOn = song != null;
        // A plain string is a text key to be looked up, while a song's name has to go through
        // Words.Plain to be shown as it stands.
        titleText.Say(song == null ? "1072" : Words.Plain(song.songName));
        // Without a song there is nothing to hear beside it.
        authorText.Box.FillTop(48, 108, TextLeft, song == null ? Space.InCard : BesideHear);
        authorText.Say(song == null ? "Battle.Song.None" : song.ShownSinger);
        // The cover may come late, and is taken only if the card still holds this very song
        // object.
        if (song == null) cover.ShowCover(null);
        else cover.ShowCover(song, () => songModel == song);
        ShowPreview();
    }

    private void OnBtnPreview()
    {
        if (songModel is not { } song) return;
        PlaySongPreviewManager.Instance.TogglePreview(song);
        ShowPreview();
    }

    private void OnPreview(Message message) => ShowPreview();

    /// <summary>
    /// With no song the icon falls back to the headphones, so this may be called at any point after
    /// the parts are built.
    /// </summary>
    private void ShowPreview() => playIcon.ShowPreview(songModel);
}
