using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Artists beside each other, as one row of a longer list.</summary>
public sealed class SuggestionArtistDiscovery : Part
{
    private List<ConfigArtistDiscoveryItem> artists = [];
    private LayoutDiscovery layout = null!;
    private RecyclingList list = null!;

    protected internal override Vector2 NaturalSize => new(1000, ArtistDiscoveryItem.Width + ArtistDiscoveryItem.NameHeight);

    protected internal override void Lay()
    {
        var shelf = Box.AddBox("Shelf").Fill(-Space.Page, 0, -Space.Page, 0);
        shelf.With<ScrollView>(static view => (view.Horizontal, view.Vertical) = (true, false));
        list = shelf.With<RecyclingList>(static it => (it.Spacing, it.Padding) = (new Vector2(Space.BetweenCards, 0), new Border(Space.Page, 0, Space.Page, 0)));
        list.Kind = new RowKind(ArtistDiscoveryItem.Width, static cell => cell.Box().BecomePart<ArtistDiscoveryItem>(), (cell, index) =>
        {
            var item = cell.Get<ArtistDiscoveryItem>()!;
            item.SetData(artists[index], layout, layout.artistModel);
            item.SetTempPos(index + 1);
        });
    }

    public void InitListArtistForSearch(List<ConfigArtistDiscoveryItem> found, LayoutDiscovery l)
    {
        (artists, layout) = (found, l);
        list.Count = found.Count;
        list.JumpTo(0);
    }
}
