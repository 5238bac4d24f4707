/*
 * Draws an album as a row of the song list and passes taps on. Lay builds the parts; SetUp fills
 * them and can run again with another album, so it sets each changing part anew. Opening flips a
 * flag on the album itself and calls changed, whereupon the list rebuilds its rows from that flag.
 * Buying and trying are left to SongPackSale.
 */
using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>An album in the older list. A tap shows or hides its songs below it; a closed one can be bought, or tried at its cover.</summary>
public sealed class SongPackUGUI : ItemInSongList
{
    private Image cover = null!, fold = null!;
    private Label lblTitle = null!, lblDecription = null!, lblCountSong = null!;
    private PriceButton price = null!;
    private Box btnTrial = null!;
    private Action changed = null!;

    /// <summary>
    /// Null until SetUp has run; the tap handlers rely on it being set.
    /// </summary>
    public ConfigSongPackItem? DataPack { get; private set; }

    protected internal override Vector2 NaturalSize => new(1000, SongRow.Height);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        var frame = Box.AddBox("Cover").PlaceMiddle(Anchor.Left, 95, 0, 138, 138);
        cover = frame.AddCover(null);
        lblTitle = Box.AddBox("Title").FillTop(52, 26, 192, 350).AddLine("", TypeScale.Text.Bold());
        lblDecription = Box.AddBox("About").FillTop(42, 78, 192, 350).AddLine("", TypeScale.Small, Palette.QuietText);
        lblCountSong = Box.AddBox("Count").FillTop(40, 120, 192, 350).AddLine("", TypeScale.Small, Palette.Aqua);
        fold = Box.AddBox("Fold").PlaceMiddle(Anchor.Right, -62, 0, 48, 48).AddArt("icons/down", Palette.QuietText);
        price = Box.AddPart<PriceButton>().Small();
        price.At(Anchor.Right, -216, 0);
        Box.Tappable(ExpendClick);
        btnTrial = frame.AddBox("Try").PlaceMiddle(Anchor.Middle, 0, 0, 72, 72);
        btnTrial.AddRoundButton("play", PlayTrial, "disc-primary");
    }

    /// <param name="onChanged">Its songs come or go, or it became the player's.</param>
    public void SetUp(ConfigSongPackItem data, Action onChanged)
    {
        (DataPack, changed) = (data, onChanged);
        var isFavourites = data.id == ConfigSongPackItem.FavouritesPack;
        // An album with a TrovePlaylistId shows its trialimage; a null or blank one leads to
        // coverimage.
        cover.ShowCover(string.IsNullOrWhiteSpace(data.TrovePlaylistId) ? data.coverimage : data.trialimage);
        lblTitle.Say(isFavourites ? "262" : Words.Plain(data.ShownName));
        lblDecription.Say(isFavourites ? default : Words.Plain(data.ShownDescription));
        lblCountSong.Say(Words.Count("Playlist.Songs", data.SongIDs.Count));
        fold.ShowIcon(data.state ? "up" : "down", Palette.QuietText);
        var isLocked = CheckLock(data);
        // CheckLock also holds for unbought albums of type NONE, which have no diamond price: they
        // stay locked without a price button.
        price.Node.IsOn = isLocked && data.TypeP == TypesPack.DIAMOND;
        if (price.Node.IsOn) price.Show("items/diamond", data.priceDiamond, PlayerDataService.Instance.GetRuby(), buyPack, buyPack);
        // The last condition keeps the button from doing nothing, because SongPackSale.Try returns
        // at once when no song of the album is closed.
        btnTrial.Node.IsOn = isLocked && data.trialTime > 0 && SongPackSale.ClosedSongs(data).Any();
    }

    /// <summary>Only free albums and those that were bought are open.</summary>
    public static bool CheckLock(ConfigSongPackItem pack) => pack.TypeP is TypesPack.DIAMOND or TypesPack.NONE && !ConfigSongPack.SongPackBought(pack.id.ToString());

    public void ExpendClick()
    {
        // Flipped before changed runs, since SongListRows.OfAlbums reads it to decide whether the
        // songs follow the album.
        DataPack!.state = !DataPack.state;
        changed();
    }

    private void PlayTrial()
    {
        SongPackSale.Try(DataPack!, "songlist");
        AnalyticsHelper.Instance.LogNormalAnalytic("Freetrial_pack_start", "SongpackID", DataPack!.id.ToString());
    }

    private void buyPack()
    {
        // Buy is true only if the album has just become the player's, so a refused purchase leaves
        // the rows alone. The report below goes out either way and counts taps, not sales.
        if (SongPackSale.Buy(DataPack!, "songlist")) changed();
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("promote_album_click", "for", "purchase", "album", DataPack!.albumName);
    }
}
