using Game.Config;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>What there is to do today: the day's quest and the missions on one page, the word hunt on the other.</summary>
public sealed class UGUI_Quest : Component, IPanel, INavigable
{
    private Box quests = null!, hunt = null!;
    private Segments? tabs;

    private static bool HasWordHunt => ABTestManager.Instance.ABTestWordHunt.enabled;

    public void OnPanelShown()
    {
        WordHuntEventTracking.LogBottomClickMissionTab();
        OnToggleTab(tabs?.Chosen ?? 0);
        QuestInfoPopup.Greet();
    }

    /// <summary>Nothing lies deeper in this panel.</summary>
    public void Navigate(NavigateData data) => data.onFail?.Invoke();

    public void OnToggleTab(int index)
    {
        quests.Node.IsOn = index == 0;
        hunt.Node.IsOn = index == 1;
        if (index == 0) quests.Get<QuestList>()!.Refresh();
        else hunt.Get<WordHuntRewardDisplay>()!.Visit();
    }

    [Template(GameConsts.ResourcesPath.QUEST_TAB_PREFAB)]
    private static void Build(Node panel) => panel.Add<UGUI_Quest>(screen =>
    {
        var page = MenuPanel.Build(panel, MergeSceneType.QUEST, "Quests.Title");
        if (HasWordHunt)
        {
            screen.tabs = page.AddHead<Segments>().Show(index =>
            {
                screen.OnToggleTab(index);
                page.GoToStart();
            }, "Quests.Tab", "WordHunt.Tab");
        }
        screen.quests = page.Content.AddStack(Space.BetweenRows, "Quests");
        screen.quests.With<QuestList>();
        screen.hunt = page.Content.AddStack(Space.BetweenCards, "WordHunt");
        screen.hunt.With<WordHuntRewardDisplay>();
        screen.hunt.Node.IsOn = false;
    });
}
