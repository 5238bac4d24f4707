/*
 * Drives the main menu through a SceneRig, which opens scenes, presses nodes and lets time pass.
 * The tests cover the sliding tabs, the search button, navigation requests and the coin counter.
 * Except where early requests are the subject, they start from Open, which returns the menu once
 * home is visible and half a second has passed. The badge tab's panel is replaced by a small one
 * made in the constructor, so Dispose has to put the registered templates back.
 */
using Game.App;
using Game.Config;
using Game.Core;
using Game.Profile;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Ui;

public sealed class MainMenuTests : IDisposable
{
    private const string Panel = GameConsts.ResourcesPath.BADGE_TAB_PREFAB;

    private readonly SceneRig rig = new();

    /// <summary>
    /// Gives the badge tab a panel of known, simple content, registered under the path of the badge
    /// tab's prefab.
    /// </summary>
    public MainMenuTests() => Templates.Register(Panel, static node =>
    {
        MenuPanel.Build(node, MergeSceneType.BADGE, Words.Plain("Badges"));
        node.AddBox("Lower").Fill(0, 0, 0, 900);
    });

    public void Dispose()
    {
        rig.Dispose();
        Templates.Remove(Panel);
        // Templates is static, so without removing the test panel and restoring the assembly's own
        // templates, other tests would still find this one.
        Templates.Restore(typeof(GameServices).Assembly);
    }

    [Fact]
    public void A_tab_slides_its_panel_in_piece_by_piece_and_back_leads_to_the_map()
    {
        var menu = Open();
        Shown().ShouldBe([MergeSceneType.HOME]);
        rig.Press(menu.Node, "TabBADGE");
        rig.Until(() => menu.controlContentScene.CurrentSceneType == MergeSceneType.BADGE, "the panel", 1);
        var slide = SceneTree.FindAll<AnimHorizontal>().Single(static it => it.tabType == MergeSceneType.BADGE);
        // Sorted from the highest Y to the lowest, the order in which the pieces are expected to
        // arrive.
        var pieces = slide.Node.Children.OrderByDescending(static piece => piece.Position.Y).ToList();
        var rest = slide.centerPos!.Position.X;

        // The first piece arrives after a quarter of a second, each lower one a little later.
        rig.Seconds(0.2);
        slide.activeInScene.ShouldBeFalse();
        // Each piece must be nearer to its resting place than the next lower one, which shows that
        // they move one after another and not as a block.
        pieces.Zip(pieces.Skip(1)).ShouldAllBe(pair => Math.Abs(pair.First.Position.X - rest) < Math.Abs(pair.Second.Position.X - rest));
        // The wait grows by 0.03 seconds per piece. With four pieces it is 0.22, so the slide must
        // be over 0.42 seconds after the panel was reported.
        rig.Seconds(0.05 + 0.03 * pieces.Count + 0.05);
        slide.activeInScene.ShouldBeTrue();
        pieces.ShouldAllBe(piece => Math.Abs(piece.Position.X - rest) < 0.01f);
        Shown().ShouldBe([MergeSceneType.BADGE]);

        menu.OnKeyBack();
        rig.Seconds(0.6);
        Shown().ShouldBe([MergeSceneType.HOME]);
        menu.OnKeyBack();
        rig.Seconds(0.5);
        SV_Root.Instance.HavePopup().ShouldBeTrue("leaving the game is asked for");
    }

    [Fact]
    public void The_tab_of_discovery_opens_the_search_once_its_panel_is_there()
    {
        var menu = Open();
        rig.Press(menu.Node, "TabDISCOVERY");
        rig.Until(static () => SceneTree.Find<LayoutDiscovery>(hidden: false) != null, "discovery");
        rig.Seconds(1);
        SceneTree.Find<LayoutDiscovery>()!.isShowSearch.ShouldBeFalse();
        rig.Press(menu.Node, "SearchBtn");
        rig.Seconds(0.5);
        SceneTree.Find<LayoutDiscovery>()!.isShowSearch.ShouldBeTrue();
    }

    [Fact]
    public void Of_two_early_requests_the_later_one_runs()
    {
        var heard = new List<string>();
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.HOME);
        rig.Until(static () => SceneTree.Find<MergeSceneUI_3>() != null, "the menu");
        var menu = SceneTree.Find<MergeSceneUI_3>()!;
        // The requests are only early if the content is not yet set up. This check keeps the test
        // from passing for another reason.
        menu.controlContentScene.isInit.ShouldBeFalse();
        menu.Navigate(Request(MergeSceneType.BADGE, "first"));
        menu.Navigate(Request(MergeSceneType.BADGE, "second"));
        rig.Seconds(1.5);
        // The first request is dropped without a call: neither its success nor its failure is
        // heard.
        heard.ShouldBe(["second"]);
        // A request with a path nobody built fails at once, with no time passing in between, and
        // leaves the open tab as it was.
        menu.Navigate(Request(MergeSceneType.BATTLE_MODE, "not built", "PATH"));
        heard[^1].ShouldBe("not built failed");
        menu.controlContentScene.CurrentSceneType.ShouldBe(MergeSceneType.BADGE);

        NavigateData Request(MergeSceneType kind, string name, params string[] paths) =>
            new() { mergeScene = kind, paths = paths, onSuccess = () => heard.Add(name), onFail = () => heard.Add(name + " failed") };
    }

    [Fact]
    public void Coins_count_to_their_new_number()
    {
        // Set before the menu opens, so that the counter starts at 100.
        PlayerDataService.Instance.GetPlayerData().Coin = 100;
        SceneManager.Instance.LoadMenuFirst();
        Open();
        var coins = SceneTree.Find<CoinTopbar>()!;
        var number = coins.Node.FindBelow("Number")!.Get<Label>()!;
        number.Text.ShouldBe("100");
        MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.CoinChanged, new ChangedData(100, 150)));
        // The value jumps at once and only the text counts: still 100 after 0.18 seconds, in
        // between after 0.48, and 150 after 1.28.
        coins.CurrentValue.ShouldBe(150);
        rig.Seconds(0.18);
        number.Text.ShouldBe("100");
        rig.Seconds(0.3);
        int.Parse(number.Text).ShouldBeInRange(101, 149);
        rig.Seconds(0.8);
        number.Text.ShouldBe("150");
    }

    /// <summary>
    /// The types of the panels that are visible now; hidden ones are left out.
    /// </summary>
    private static MergeSceneType[] Shown() => [.. SceneTree.FindAll<ObjectScenePrefab>(hidden: false).Select(static panel => panel.mySceneType)];

    private MergeSceneUI_3 Open()
    {
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.HOME);
        rig.Until(() => SceneTree.Find<UGUI_Home>(hidden: false) != null, "home");
        rig.Seconds(0.5);
        return SceneTree.Find<MergeSceneUI_3>()!;
    }
}
