using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Keeps the player's own row at the foot of a ranking while its place in the list is out of sight.</summary>
public sealed class OwnRank : Component
{
    private RecyclingList list = null!;
    private int index;
    private RankRow row = null!;

    /// <param name="list">The ranking.</param>
    /// <param name="page">Where the list lies.</param>
    public static OwnRank Build(RecyclingList list, Box page) => page.AddBox("OwnRank").FillBottom(RankRow.Height, 24, Space.Page, Space.Page).Node.Add<OwnRank>(own =>
    {
        own.list = list;
        var face = own.Box().AddBox("Ground").Fill(-12);
        face.AddArt("ui/panel").IsTarget = true;
        own.row = face.AddBox("Row").BecomePart<RankRow>();
        own.row.Box.Fill(12);
    });

    /// <summary>The row to fill; it shows when the index is not in sight. Below 0 the player has no row in the list.</summary>
    public RankRow Show(int ownIndex)
    {
        index = ownIndex;
        return row;
    }

    protected override void LateUpdate()
    {
        var (first, last) = list.Seen;
        row.Box.Above!.Node.IsOn = index < first || index > last;
    }
}
