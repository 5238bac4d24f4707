using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A row of the discovery screen: a heading, which may lead to everything of its kind, and a shelf that scrolls to the side.</summary>
public abstract class BaseDiscoveryScrollview : DiscoveryRow
{
    /// <summary>Rows with no more cells than that show them all.</summary>
    private const int FewCells = 3;

    private const float TitleGap = 4, Foot = 46;

    private Section title = null!;

    /// <summary>The shelf.</summary>
    public RecyclingList loopList { get; private set; } = null!;

    /// <summary>The width and height of a cell.</summary>
    protected abstract Vector2 CellSize { get; }

    protected internal override Vector2 NaturalSize => new(1080, Section.Height + TitleGap + CellSize.Y + Foot);

    private protected string Title => title.Node.Find("Title")!.Get<Label>()!.Text;

    protected internal override void Lay()
    {
        title = Box.AddPart<Section>();
        title.Box.FillTop(Section.Height, 0, Space.Page, Space.Page);
        var shelf = Box.AddBox("Shelf").Fill(0, Foot, 0, Section.Height + TitleGap);
        shelf.With<ScrollView>(static view => (view.Horizontal, view.Vertical) = (true, false));
        loopList = shelf.With<RecyclingList>(static list =>
            (list.Spacing, list.Padding) = (new Vector2(Space.BetweenCards, 0), new Border(Space.Page, 0, Space.Page, 0)));
        loopList.Kind = Cells();
    }

    public override void InitData(DiscoveryCateModel data, LayoutDiscovery l)
    {
        title.Show(data.localized, OnSeeAllClicked);
        base.InitData(data, l);
    }

    /// <summary>Opens everything of the row. Those that follow report it first.</summary>
    public virtual void OnSeeAllClicked()
    {
        ScenePopupTracking.StoreCurrentPopup("see_all " + _data.name);
        GlobalService.Instance.discoverySeeAllClicked = true;
        GlobalService.Instance.SetDiscoverySubLoc(_data, "", 0);
        const string name = "see_all_click";
        var count = AnalyticsHelper.GetAccumulatedCount(name) + 1;
        AnalyticsHelper.SetAccummulatedCount(name, count);
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(name,
            "location", ((E_DISCOVERY)_data.id).ToString().ToLowerInvariant(), "accumulated_count", count);
    }

    protected abstract RowKind Cells();

    private protected RowKind Cells<T>(Action<T, int> show) where T : Part, new() =>
        new(CellSize.X, static cell => cell.Box().BecomePart<T>(), (cell, index) => show(cell.Get<T>()!, index));

    /// <param name="cells">On the shelf.</param>
    /// <param name="entries">Things in them.</param>
    private protected void ShowCells(int cells, int entries)
    {
        loopList.Count = cells;
        title.Node.Find("SeeAll")?.IsOn = entries > FewCells;
    }
}
