using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

public sealed partial class MergeSceneUI_3
{
    /// <summary>Beyond the screen's sides, and above what belongs to a panel.</summary>
    private const float SideMark = 1300, TopMark = 1500;

    /// <summary>From left to right; the kinds that are not built yet have no place.</summary>
    private static readonly (MergeSceneType Kind, string Constant, string Holder)[] panels =
    [
        (MergeSceneType.DISCOVERY, nameof(GameConsts.ResourcesPath.DISCOVERY_TAB_PREFAB), "DiscoveryGroup"),
        (MergeSceneType.ONLINE, nameof(GameConsts.ResourcesPath.ONLINE_TAB_PREFAB), ContentSceneController.ONLINE),
        (MergeSceneType.BATTLE_MODE, nameof(GameConsts.ResourcesPath.BATTLE_MODE_TAB_PREFAB), "BattleGroup"),
        (MergeSceneType.QUEST, nameof(GameConsts.ResourcesPath.QUEST_TAB_PREFAB), ContentSceneController.QUEST),
        (MergeSceneType.HOME, nameof(GameConsts.ResourcesPath.HOME_TAB_PREFAB), "HomeGroup"),
        (MergeSceneType.COSMETIC_SHOP, nameof(GameConsts.ResourcesPath.SHOP_TAB_PREFAB), ContentSceneController.SHOP),
        (MergeSceneType.LEADERBOARD, nameof(GameConsts.ResourcesPath.LEADERBOARD_TAB_PREFAB), "LeaderboardGroup"),
        (MergeSceneType.BADGE, nameof(GameConsts.ResourcesPath.BADGE_TAB_PREFAB), "BadgeGroup"),
        (MergeSceneType.PROFILE, nameof(GameConsts.ResourcesPath.PROFILE_TAB_PREFAB), ContentSceneController.PROFILE),
    ];

    private SongLoadingCover loadingCover = null!;

    [SceneTemplate(nameof(Scenes.MergeSceneUI_3))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<MergeSceneUI_3>(scene);
        var menu = root.Get<MergeSceneUI_3>()!;
        var page = Page.Build(root).Calm();
        var canvas = page.Box;
        menu.UICanvasGroup = canvas.With<CanvasGroupController>();
        menu.controlContentScene = canvas.AddBox("Panels").Fill().With<ContentSceneController>(switcher =>
        {
            switcher.Center = Mark("CenterPos", 0, 0);
            switcher.Left = Mark("LeftPos", -SideMark, 0);
            switcher.Right = Mark("RightPos", SideMark, 0);
            switcher.Top = Mark("TopPos", 0, TopMark);
            switcher.Bot = Mark("BottomPos", 0, -TopMark);
            foreach (var (kind, constant, name) in panels)
            {
                if (PrefabLoader.PathOf(constant) is { } path && Templates.Has(path)) switcher.listScene.Add(Hold(switcher.Node, kind, constant, name));
            }
        });
        menu.controlLayout = MainMenuFoot.Build(canvas.Node).With<LayoutController>(it => it.animBot = it.Node.Get<MenuAnimItem>());
        canvas.With<PopupSessionController>();
        canvas.With<OnboardBadgeHome>();
        menu.loadingCover = canvas.AddBox("Loading").Fill().With<SongLoadingCover>();

        Node Mark(string name, float x, float y) => canvas.AddBox(name).PlaceMiddle(Anchor.Middle, x, y, 0, 0).Node;
    }

    private static LayoutSceneType Hold(Node panels, MergeSceneType kind, string constant, string name)
    {
        var holder = panels.AddBox(name).Fill();
        var loader = holder.With<PrefabLoader>(it => it.PrefabPathName = constant);
        return holder.With<LayoutSceneType>(it => (it.mySceneType, it.loader) = (kind, loader));
    }
}
