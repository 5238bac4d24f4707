/*
 * Lists prizes under two tabs, one for stars and one for ranks, from the tables that Tournaments
 * has loaded. Opening the popup or choosing a tab runs ChangeTab, which rebuilds the rows.
 */
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;

namespace Game.Online;

/// <summary>Explains the tournament, and what it gives for ranks and for stars.</summary>
public sealed class TournamentInfoPopup : SVView
{
    private const int Rules = 0;

    private Dialog dialog = null!;
    private Segments tabs = null!;

    public override void OnSet(object? data) => ChangeTab(tabs.Chosen);

    public void ChangeTab(int tab)
    {
        dialog.Say(tab == Rules ? "Tour.Rules" : default(Words));
        // The tabs sit in the same content as the rows and must outlive the change.
        foreach (var row in dialog.Content.Node.Children.Where(row => row != tabs.Node).ToArray()) row.Destroy();
        if (tab == Rules)
        {
            foreach (var prize in Tournaments.personalRewards) Add("stars/star", Words.Plain(prize.totalStar), prize.reward);
            return;
        }
        var first = 1;
        foreach (var tier in Tournaments.rewards)
        {
            // A tier names only its last rank, so its first follows from the tier before: tiers
            // ending at 1, 3 and 10 read 1, 2–3 and 4–10. This needs tiers in rising order.
            Add(HomeTournamentItem.BadgeOf(first), Words.Plain(first == tier.rank ? $"{first}" : $"{first}–{tier.rank}"), tier.reward);
            first = tier.rank + 1;
        }

        void Add(string art, Words what, QuestReward[] rewards) => dialog.Content.AddPart<PrizeRow>().Show(art, what, rewards);
    }

    [Template(InfoPrefabs.path + nameof(Scenes.TournamentInfoPopup))]
    private static void Build(Node node) => node.Add<TournamentInfoPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "Tour.Title", popup.OnKeyBack);
        popup.tabs = popup.dialog.Content.AddPart<Segments>().Show(popup.ChangeTab, "Tour.Tab.Stars", "Tour.Tab.Ranks");
    });
}
