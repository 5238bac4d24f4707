using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Social;

/// <summary>The challenges as a screen of their own.</summary>
public sealed class ChallengeListView : SVView
{
    public const string Name = "ChallengeListUI";

    public static void Open() => SV_Root.Instance.LoadScreen(Name);

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<ChallengeListView>(view => ChallengeList.Build(Page.Build(node, "Challenge.Title", view.OnClose)));
}
