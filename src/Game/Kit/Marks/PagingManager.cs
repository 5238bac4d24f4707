using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Tells how far the player is through a few pages, with a dot a page or a line that fills.</summary>
public sealed class PagingManager : Component
{
    private const float Gap = 20;

    private readonly List<PagingIndicator> listIndicator = [];
    private Progress? progress;
    private int numPage;

    public PagingType pagingType { get; private set; }

    public static PagingManager Build(Box place, PagingType type) => place.Node.Add<PagingManager>(paging =>
    {
        paging.pagingType = type;
        if (type == PagingType.Line) paging.progress = place.AddPart<Progress>();
    });

    public void SetUp(int num)
    {
        numPage = num;
        if (pagingType == PagingType.Line) return;
        while (listIndicator.Count < num) listIndicator.Add(PagingIndicator.Build(Node.AddBox("Dot")));
        for (var i = 0; i < listIndicator.Count; i++)
        {
            listIndicator[i].Node.IsOn = i < num;
            listIndicator[i].Node.Box().PlaceMiddle(Anchor.Middle, (i - (num - 1) / 2f) * (PagingIndicator.Size + Gap), 0, PagingIndicator.Size, PagingIndicator.Size);
        }
    }

    /// <param name="index">Below 0 or past the last page hides the line.</param>
    public void ShowIndicator(int index)
    {
        for (var i = 0; i < listIndicator.Count; i++) listIndicator[i].SetSelected(i == index);
        if (progress == null) return;
        progress.Node.IsOn = index >= 0 && index < numPage;
        if (progress.Node.IsOn) progress.Show(index + 1, numPage);
    }
}
