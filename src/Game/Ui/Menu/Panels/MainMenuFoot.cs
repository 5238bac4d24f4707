using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>The tabs at the foot of the main menu: one for each panel that is there, and none at all while home is the only one.</summary>
public static class MainMenuFoot
{
    /// <summary>From left to right; home is in the middle once all are there.</summary>
    private static readonly (MergeSceneType Kind, string Template, string Icon, string Name)[] tabs =
    [
        (MergeSceneType.DISCOVERY, GameConsts.ResourcesPath.DISCOVERY_TAB_PREFAB, "discover", "Tab.Discover"),
        (MergeSceneType.ONLINE, GameConsts.ResourcesPath.ONLINE_TAB_PREFAB, "swords", "Tab.Battle"),
        (MergeSceneType.HOME, GameConsts.ResourcesPath.HOME_TAB_PREFAB, "map", "Tab.Home"),
        (MergeSceneType.BADGE, GameConsts.ResourcesPath.BADGE_TAB_PREFAB, "crown", "Tab.Badges"),
        (MergeSceneType.PROFILE, GameConsts.ResourcesPath.PROFILE_TAB_PREFAB, "user", "Tab.Profile"),
    ];

    private static IEnumerable<(MergeSceneType Kind, string Template, string Icon, string Name)> Built => tabs.Where(static tab => Templates.Has(tab.Template));

    /// <summary>What panels keep free.</summary>
    public static float Height => Built.Count() > 1 ? TabBar.Height : 0;

    internal static bool HasTab(MergeSceneType kind) => Array.Exists(tabs, tab => tab.Kind == kind);

    public static Box Build(Node canvas)
    {
        var foot = canvas.AddBox("Tabs").FillBottom(TabBar.Height);
        foot.AddArt("ui/tab-bar").IsTarget = true;
        var light = foot.AddBox("Light").PlaceMiddle(Anchor.Middle, 0, -TabBar.Height / 2 + 62, 200, 124);
        light.AddArt("ui/tab-light");
        light.With<TabLight>();
        var bar = light.With<ScaleAnimBar>();
        var row = foot.AddBox("Row").Fill();
        row.With<HorizontalLayout>(static line => (line.Width, line.Height) = (LayoutSize.Fill, LayoutSize.Fill));
        foreach (var (kind, _, icon, name) in Built)
        {
            var tab = row.AddPart<BotBtnItem>("Tab" + kind).Show(kind, icon, name);
            tab.ActiveBar = bar;
            if (kind == MergeSceneType.DISCOVERY) tab.Box.With<DiscoveryBotBtnItem>();
        }
        foot.With<MenuAnimItem>(static it => it.Away = -TabBar.Height - 20);
        foot.Node.IsOn = Height > 0;
        return foot;
    }
}
