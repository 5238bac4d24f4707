using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Onboarding;

/// <summary>More games of the same makers.</summary>
public sealed class CrossPromotionPopup : SVView
{
    private Page page = null!;

    public override void OnSet(object? data) => InitListItemCross();

    public void InitListItemCross()
    {
        var games = Promotion.All;
        page.List.Kind = PartBoxes.Rows<ItemCrossPromotion>((card, i) => card.Init(games[i]));
        page.List.Count = games.Count;
    }

    [Template(InfoPrefabs.path + nameof(CrossPromotionPopup))]
    private static void Build(Node node) => node.Add<CrossPromotionPopup>(popup => popup.page = Page.Build(node, "Settings.MoreGames", popup.OnClose));
}
