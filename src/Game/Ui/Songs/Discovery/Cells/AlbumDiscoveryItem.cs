using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>An album: its cover above its name in a grid, beside it where the cell is wider than high.</summary>
public sealed class AlbumDiscoveryItem : BaseDiscoveryItem<ConfigSongPackItem>
{
    private const float Inset = 16, TitleHeight = 44, TextHeight = 38;

    private Image cover = null!;
    private Label songName = null!, authorName = null!;

    protected internal override Vector2 NaturalSize => new(620, 172);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        cover = Box.AddBox("Cover").AddCover(null);
        songName = Box.AddBox("Name").AddLine("", TypeScale.Text.Bold());
        authorName = Box.AddBox("About").AddLine("", TypeScale.Small, Palette.QuietText);
        Box.Tappable(() => OnAlbumClicked(0));
    }

    public override void SetData(ConfigSongPackItem data, LayoutDiscovery l, DiscoveryCateModel? model)
    {
        base.SetData(data, l, model);
        cover.ShowCover(data.coverimage);
        songName.Say(Words.Plain(data.ShownName));
        authorName.Say(Words.Plain(data.ShownDescription));
        Arrange(Box.Size);
    }

    /// <param name="pos">The song to begin with.</param>
    public void OnAlbumClicked(int pos)
    {
        if (_data == null) return;
        _layout.ShowAlbum(_data, pos, _model, skipAnim: false);
        Log("album_click", withParty: true);
    }

    protected override void LogSongImpression()
    {
        if (!GlobalService.Instance.isInRewardScreen) Log("album_impression", withParty: false);
    }

    private void Arrange(Vector2 size)
    {
        var frame = cover.Box.Node.Parent!.Box();
        var isWide = size.X > size.Y;
        Box.Get<Image>()!.Colour = isWide ? Tint.White : Tint.Clear;
        if (isWide)
        {
            var side = size.Y - 2 * Inset;
            frame.Place(Anchor.Left, Inset, 0, side, side);
            // Two lines hold what an album is about, in any language.
            authorName.Style = authorName.Style with { Wrap = true, LineSpacing = 0.95f };
            var about = authorName.PreferredSize.X > size.X - side - 40 - Space.InCard ? 2 * TextHeight : TextHeight;
            var top = (size.Y - TitleHeight - about) / 2;
            songName.Box.FillTop(TitleHeight, top, side + 40, Space.InCard);
            authorName.Box.FillTop(about, top + TitleHeight, side + 40, Space.InCard);
            return;
        }
        frame.FillTop(size.X);
        songName.Box.FillTop(TitleHeight, size.X + 6, 4, 0);
        authorName.Box.FillTop(TextHeight, size.X + TitleHeight + 2, 4, 0);
    }

    private void Log(string name, bool withParty)
    {
        var count = AnalyticsHelper.GetAccumulatedCount(name) + 1;
        AnalyticsHelper.SetAccummulatedCount(name, count);
        var values = new Dictionary<string, object?>
        {
            ["type"] = _data!.id < LayoutDiscovery.FirstPartyAlbum ? "manual" : "party",
            ["location"] = GlobalService.Instance.discoverySeeAllClicked ? "see_all" : "discover",
            ["album_id"] = string.IsNullOrWhiteSpace(_data.TrovePlaylistId) ? _data.id.ToString() : _data.TrovePlaylistId,
        };
        if (withParty) values["party_id"] = _data.party_id;
        values["accumulated_count"] = count;
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(name, values);
    }
}
