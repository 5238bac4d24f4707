using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Asks by what everybody is to be ranked.</summary>
public sealed class LeaderboardSortSelectionPopup : SVView
{
    private static readonly (LeaderboardSortCriteria Criteria, string Icon, string Text)[] choices =
    [
        (LeaderboardSortCriteria.StarCount, "star", "Rank.Sort.Stars"),
        (LeaderboardSortCriteria.CrownCount, "crown", "Rank.Sort.Crowns"),
        (LeaderboardSortCriteria.HighestScore, "chart", "Rank.Sort.Score"),
        (LeaderboardSortCriteria.UniqueSongCount, "music", "Rank.Sort.Songs"),
    ];

    private readonly List<Row> items = [];

    public override void OnSet(object? data)
    {
        for (var i = 0; i < items.Count; i++)
            items[i].Show(choices[i].Text, choices[i].Icon, isChosen: choices[i].Criteria == LeaderboardSortSelectionManager.CurrentSortCriteria);
    }

    private void Choose(LeaderboardSortCriteria criteria)
    {
        LeaderboardSortSelectionManager.CurrentSortCriteria = criteria;
        OnClose();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.LeaderboardSortSelectionPopup))]
    private static void Build(Node node) => node.Add<LeaderboardSortSelectionPopup>(view =>
    {
        var dialog = Dialog.Build(node, "Rank.Sort", view.OnClose);
        foreach (var choice in choices) view.items.Add(dialog.Content.AddPart<Row>().OnClick(() => view.Choose(choice.Criteria), hasArrow: false));
    });
}
