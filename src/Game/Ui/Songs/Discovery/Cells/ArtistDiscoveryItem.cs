using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>An artist, round, with the name below. A tap looks for all of their songs.</summary>
public sealed class ArtistDiscoveryItem : BaseDiscoveryItem<ConfigArtistDiscoveryItem>
{
    public const float Width = 220, NameHeight = 92;

    private Box round = null!;
    private Image picture = null!;
    private Label singerName = null!;

    protected internal override Vector2 NaturalSize => new(Width, Width + NameHeight);

    protected internal override void Lay()
    {
        round = Box.AddBox("Round");
        round.With<Mask>(static mask => mask.Radius = 1000);
        picture = round.AddBox("Picture").Fill().AddArt("avatar/avatar_default");
        // Composers have long names, and their last one is what players look for.
        singerName = Box.AddBox("Name").FillBottom(76, 12).AddWords("", TypeScale.Small.Centred() with { Rise = TextRise.Top, LineSpacing = 0.9f });
        singerName.Overflow = TextOverflow.Shorten;
        Box.Tappable(OnArtistClicked);
    }

    public override void SetData(ConfigArtistDiscoveryItem data, LayoutDiscovery l, DiscoveryCateModel? model)
    {
        base.SetData(data, l, model);
        // The cells of the grid are wider than those of a shelf.
        var side = Math.Min(Box.Width, Box.Height - NameHeight);
        round.Place(Anchor.Top, 0, 0, side, side);
        picture.ShowPicture(data.square_cover, "avatar/avatar_default");
        singerName.Say(Words.NameOf("Artist", data.name));
    }

    public void OnArtistClicked()
    {
        if (_data == null) return;
        AnalyticsHelper.Instance.LogNormalAnalytic("discover_artist_click", "artistid", _data.id);
        _layout.ShowSearchResult(_data.name);
    }
}
