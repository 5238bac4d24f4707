using Game.App;
using Game.Config;
using Game.Kit;
using Game.Music;
using Game.Ui.Menu;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>The badges' tab: a row for each family.</summary>
public sealed class UGUI_Badge : Component, IPanel
{
    private List<BADGE_TYPE> datas = [];
    private Page page = null!;

    public void OnPanelShown()
    {
        RefreshDataItem();
        MenuMusic.Instance.TogglePlayBGBadgeTab(true);
    }

    public void OnPanelHidden() => MenuMusic.Instance.TogglePlayBGBadgeTab(false);

    public void RefreshDataItem()
    {
        datas = ConfigManager.Instance.configBadge?.GetAllTypeBadge() ?? [];
        page.List.Count = datas.Count;
    }

    public void ShowBadgeInfoPopup(ConfigBadgeItem row) => SV_Root.Instance.LoadPopup(BadgeInfoPopup.Name, row);

    private void ShowFamily(BadgeGroupItemGUI row, int index) =>
        row.SetData(ConfigManager.Instance.configBadge!.GetAllBadgeItemByType(datas[index]), ShowBadgeInfoPopup);

    [Template(GameConsts.ResourcesPath.BADGE_TAB_PREFAB)]
    private static void Build(Node panel) => panel.Add<UGUI_Badge>(badges =>
    {
        badges.page = MenuPanel.Build(panel, MergeSceneType.BADGE, "Tab.Badges");
        badges.page.List.Kind = PartBoxes.Rows<BadgeGroupItemGUI>(badges.ShowFamily);
    });
}
