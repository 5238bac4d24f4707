using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Two albums above each other on a shelf; the last one may stand alone.</summary>
public sealed class DoubleAlbumDiscoveryItem : Part
{
    private const float Height = 172;

    private AlbumDiscoveryItem first = null!, second = null!;

    protected internal override Vector2 NaturalSize => new(620, 2 * Height + Space.BetweenRows);

    protected internal override void Lay()
    {
        first = Box.AddPart<AlbumDiscoveryItem>("First");
        first.Box.Place(Anchor.TopLeft, 0, 0, 620, Height);
        second = Box.AddPart<AlbumDiscoveryItem>("Second");
        second.Box.Place(Anchor.BottomLeft, 0, 0, 620, Height);
    }

    /// <param name="position">The place of the first, from 1.</param>
    public void SetData(ConfigSongPackItem upper, ConfigSongPackItem? lower, LayoutDiscovery l, DiscoveryCateModel? model, int position)
    {
        first.SetData(upper, l, model);
        first.SetTempPos(position);
        second.Node.IsOn = lower != null;
        if (lower == null) return;
        second.SetData(lower, l, model);
        second.SetTempPos(position + 1);
    }
}
