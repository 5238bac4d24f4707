using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Three challenges, from the first steps to mastery.</summary>
public sealed class ChallengeListView : SVView
{
    public const string Name = "ChallengeListUI";

    private readonly List<ChallengeItemView_UI> listItemData = [];

    public static void Open() => SV_Root.Instance.LoadScreen(Name);

    protected override void Enabled()
    {
        base.Enabled();
        ChallengeScores.Changed += Refresh;
        Refresh();
        ChallengeScores.Load();
    }

    protected override void Disabled()
    {
        base.Disabled();
        ChallengeScores.Changed -= Refresh;
    }

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<ChallengeListView>(view =>
    {
        var page = Page.Build(node, "Challenge.Title", view.OnClose);
        foreach (var name in ChallengeScores.Names) view.listItemData.Add(page.Content.AddPart<ChallengeItemView_UI>(name));
    });

    private void Refresh()
    {
        for (var i = 0; i < listItemData.Count; i++) listItemData[i].Show(ChallengeScores.Names[i]);
    }
}
