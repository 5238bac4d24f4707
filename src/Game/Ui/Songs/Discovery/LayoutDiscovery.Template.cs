using Game.Config;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

public sealed partial class LayoutDiscovery
{
    [Template(GameConsts.ResourcesPath.DISCOVERY_TAB_PREFAB)]
    private static void Build(Node panel)
    {
        var room = MenuPanel.Build(panel, MergeSceneType.DISCOVERY).Room;
        room.With<LayoutDiscovery>(layout =>
        {
            layout.bigScrollGroup = AddPage("Rows");
            layout.bigScroll = layout.bigScrollGroup.Box().With<ScrollView>().Box().With<DiscoveryScrollview>(rows => rows._layout = layout);
            layout.bigScroll.Box().With<PageKeys>(keys => keys.IsHeard = () => layout.isShown && !IsCovered);
            layout.bigScrollGroup.Box().AddSoftTop();
            layout.gridGroup = AddPage("Grid");
            layout.gridList = layout.gridGroup.Box().With<GridListDiscovery>(grid => grid.Lay(layout, layout.HideGrid));
            layout.songGroup = AddPage("Songs");
            layout.songList = layout.songGroup.Box().With<SongListDiscovery>(songs => songs.Lay(layout, layout.HideSongList));
            foreach (var view in (ScrollView[])[layout.bigScroll.Scroll, layout.gridList.loopList.Scroll, layout.songList.loopList.Scroll]) layout.FollowScrolling(view);
            layout.gridGroup.Node.IsOn = layout.songGroup.Node.IsOn = false;
            if (!Templates.Has(DiscoverySearch.Template)) return;
            layout.searchLayout = Templates.Create(DiscoverySearch.Template, room.Node).Get<DiscoverySearch>()!;
            layout.searchLayout.layoutDiscovery = layout;
        });

        Group AddPage(string name) => room.AddBox(name).Fill(0, 0, 0, DiscoverySearch.Height).With<Group>();
    }
}
