using System.Numerics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>One large picture of kid mode that opens its songs: the last played ones, the favourites, or a pack.</summary>
public sealed class KidDiscoveryScrollview : DiscoveryRow
{
    private const float Height = 300, Gap = 16;

    private Image picture = null!;
    private Label title = null!;

    public override bool HasCells => Songs().Any();

    protected internal override Vector2 NaturalSize => new(1080, Height + Gap);

    private E_DISCOVERY Kind => (E_DISCOVERY)_data.id;

    /// <summary>None for the rows that are no pack.</summary>
    private ConfigSongPackItem? Pack => Kind is E_DISCOVERY.KID_RECENTLY or E_DISCOVERY.KID_FAVORITE ? null : ConfigManager.Instance.configSongPack?.GetPackById(_data.packid);

    protected internal override void Lay()
    {
        var card = Box.AddBox("Card").Fill(Space.Page, Gap, Space.Page, 0);
        card.With<Mask>(static mask => mask.Radius = Palette.Radius);
        picture = card.AddBox("Picture").PlaceMiddle(Anchor.Middle, 0, 0, 1000, 1000 * 340f / 640).AddArt("playlists/music-wide");
        var shade = card.AddBox("Shade").FillBottom(150);
        shade.AddArt("ui/fade", Palette.NightBlue.WithAlpha(0.85f));
        (shade.Node.LocalScale, shade.Pivot) = (new Vector2(1, -1), Anchor.Middle);
        // The right side belongs to the picture.
        title = card.AddBox("Name").Fill(36, 22, 430, 22).AddWords("", TypeScale.Title with { Rise = TextRise.Bottom });
        card.Tappable(OnPlaylistClicked);
    }

    public override void Refresh()
    {
        picture.Sprite = Art.Sprite(PictureOf(Kind));
        title.Say(_data.localized);
    }

    public void OnPlaylistClicked()
    {
        KidPlaylists.LogDiscoverPlaylistClick(Kind);
        List<ConfigSongDataItem> songs = [.. Songs()];
        var pack = Pack;
        GlobalService.Instance.SetDiscoverySubLoc(_data, pack?.albumName ?? title.Text, 0);
        PlayerDataService.Instance.DiscoverySection = _data.name;
        var type = Kind switch { E_DISCOVERY.KID_RECENTLY => SongListDiscovery.Recent, E_DISCOVERY.KID_FAVORITE => SongListDiscovery.Favourites, _ => SongListDiscovery.Album };
        _layout.ShowSongList(title.Text, pack == null ? 0 : PlayerDataService.Instance.NumPlayedByAlbum(pack.id), pack == null ? 0 : songs.Count, songs, default, type, skipAnim: false, "");
    }

    private IEnumerable<ConfigSongDataItem> Songs() => Kind switch
    {
        E_DISCOVERY.KID_RECENTLY => SongDiscoveryScrollview.Played(),
        E_DISCOVERY.KID_FAVORITE => SongDiscoveryScrollview.Favourites(),
        _ => Pack?.ChildSongItems ?? [],
    };

    private static string PictureOf(E_DISCOVERY kind) => "playlists/" + kind switch
    {
        E_DISCOVERY.KID_FAVORITE => "heart",
        E_DISCOVERY.KID_FUN => "star",
        E_DISCOVERY.KID_WORLD => "headphones",
        E_DISCOVERY.KID_ROAD => "lightning",
        E_DISCOVERY.KID_PARTY => "fire",
        E_DISCOVERY.KID_PLAYGROUND => "gift",
        E_DISCOVERY.KID_POP or E_DISCOVERY.KID_INSTRUMENTAL => "crown",
        _ => "music",
    } + "-wide";
}
