using Game.Kit;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Three challenges, from the first steps to mastery, with the newest scores.</summary>
public sealed class ChallengeList : Component
{
    private readonly List<ChallengeItemView_UI> listItemData = [];

    /// <summary>Fills a page with it.</summary>
    public static void Build(Page page) => page.Node.Add<ChallengeList>(list =>
    {
        foreach (var name in ChallengeScores.Names) list.listItemData.Add(page.Content.AddPart<ChallengeItemView_UI>(name));
    });

    protected override void Enabled()
    {
        ChallengeScores.Changed += Refresh;
        Refresh();
        ChallengeScores.Load();
    }

    protected override void Disabled() => ChallengeScores.Changed -= Refresh;

    private void Refresh()
    {
        for (var i = 0; i < listItemData.Count; i++) listItemData[i].Show(ChallengeScores.Names[i]);
    }
}
