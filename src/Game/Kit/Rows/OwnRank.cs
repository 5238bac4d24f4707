using System.Numerics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Keeps the player's own row at the foot of a ranking while its place in the list is out of sight.</summary>
public sealed class OwnRank : Component
{
    private const float Gap = 24, FadeHeight = 44;

    private RecyclingList list = null!;
    private int index;
    private RankRow row = null!;

    /// <param name="list">The ranking.</param>
    /// <param name="page">Where the list lies.</param>
    public static OwnRank Build(RecyclingList list, Box page) => page.AddBox("OwnRank").FillBottom(RankRow.Height + 2 * Gap).Node.Add<OwnRank>(own =>
    {
        own.list = list;
        // The last rows can be scrolled out from under it.
        list.Padding = list.Padding with { Bottom = RankRow.Height + 2 * Gap + FadeHeight };
        var ground = own.Box().AddBox("Ground").Fill();
        ground.AddPlain(Palette.NightBlue).IsTarget = true;
        // The list goes softly behind it.
        var fade = ground.AddBox("Fade").Fill(0, RankRow.Height + 2 * Gap, 0, -FadeHeight);
        fade.AddArt("ui/fade", Palette.NightBlue);
        fade.Node.LocalScale = new Vector2(1, -1);
        own.row = ground.AddBox("Row").BecomePart<RankRow>();
        own.row.Box.FillBottom(RankRow.Height, Gap, Space.Page, Space.Page);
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
