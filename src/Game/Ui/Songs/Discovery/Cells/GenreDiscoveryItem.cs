using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A genre as a banner with its name.</summary>
public sealed class GenreDiscoveryItem : BaseDiscoveryItem<GenreConfigInfo>
{
    private Image picture = null!;
    private Label genreName = null!;

    protected internal override Vector2 NaturalSize => new(440, 200);

    /// <summary>Some genres are named by a key, others by their own word.</summary>
    public static Words NameOf(GenreConfigInfo genre) => string.IsNullOrWhiteSpace(genre.name) ? Words.Plain(genre.genre) : genre.name;

    protected internal override void Lay()
    {
        Box.With<Mask>(static mask => mask.Radius = Palette.Radius);
        picture = Box.AddBox("Picture").Fill().AddArt("genres/pop-wide");
        picture.Mode = ImageMode.Simple;
        var shade = Box.AddBox("Shade").FillBottom(130);
        shade.AddArt("ui/fade", Palette.NightBlue.WithAlpha(0.8f));
        shade.Node.LocalScale = new Vector2(1, -1);
        shade.Pivot = Anchor.Middle;
        genreName = Box.AddBox("Name").FillBottom(76, 4, 24, 24).AddLine("", TypeScale.Text.Bold());
        Box.Tappable(OnGenreClicked);
    }

    public override void SetData(GenreConfigInfo data, LayoutDiscovery l, DiscoveryCateModel? model)
    {
        base.SetData(data, l, model);
        picture.ShowPicture(data.iconrectPath, "genres/pop-wide");
        genreName.Say(NameOf(data));
    }

    public void OnGenreClicked()
    {
        if (_data == null) return;
        AnalyticsHelper.Instance.LogNormalAnalytic("discover_genre_click", "genreid", _data.genre);
        _layout.ShowGenre(_data, tempPos, _model, skipAnim: false);
    }
}
