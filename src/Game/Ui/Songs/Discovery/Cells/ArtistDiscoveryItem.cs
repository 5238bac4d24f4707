using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>An artist, round, with the name below. A tap looks for all of their songs.</summary>
public sealed class ArtistDiscoveryItem : BaseDiscoveryItem<ConfigArtistDiscoveryItem>
{
    public const float Width = 220, NameHeight = 56;

    private Image picture = null!;
    private Label singerName = null!;

    protected internal override Vector2 NaturalSize => new(Width, Width + NameHeight);

    protected internal override void Lay()
    {
        var round = Box.AddBox("Round").Fill(0, NameHeight, 0, 0);
        round.With<Mask>(static mask => mask.Radius = 1000);
        picture = round.AddBox("Picture").Fill().AddArt("avatar/avatar_default");
        singerName = Box.AddBox("Name").FillBottom(NameHeight - 8).AddLine("", TypeScale.Small.Centred());
        Box.Tappable(OnArtistClicked);
    }

    public override void SetData(ConfigArtistDiscoveryItem data, LayoutDiscovery l, DiscoveryCateModel? model)
    {
        base.SetData(data, l, model);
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
