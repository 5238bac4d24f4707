/*
 * Lists the season's reward bands as cards, or just the one band it is handed. It reads the
 * promotions that APIRankingController holds and requests nothing itself, so before a season has
 * been fetched it shows the text for none.
 */
using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Online;

/// <summary>Tells which ranks win what at the end of the season.</summary>
public sealed class BattleRankingSeasonRulePopup : SVView
{
    private Dialog dialog = null!;

    /// <param name="data">One <see cref="PromotionText"/> to show alone, or nothing.</param>
    public override void OnSet(object? data)
    {
        // Copied first, because destroying a child may change the list that is being walked.
        foreach (var old in dialog.Content.Node.Children.ToArray()) old.Destroy();
        var ranking = APIRankingController.Instance;
        dialog.Say(ranking.promotions.Count > 0 ? "Season.Rules.Text" : "Season.Rules.None", "Season.Rules");
        foreach (var band in data is PromotionText one ? [one] : ranking.promotions)
        {
            var card = dialog.Content.AddPart<PrizeBand>();
            // The width must be set before Show, which works out the card's height from it.
            card.Box.Width = Dialog.Width - 2 * Space.InPanel;
            card.Show(band);
        }
    }

    public override void OnClose()
    {
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.BATTLERANKING_INFO_CLOSE);
        base.OnClose();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.BattleRankingSeasonRulePopup))]
    private static void Build(Node node) => node.Add<BattleRankingSeasonRulePopup>(popup => popup.dialog = Dialog.Build(node, "Season.Rules", popup.OnKeyBack));
}
