using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>The settings as a page of their own, over whatever the player was looking at.</summary>
public sealed class SettingsView : SVView
{
    public const string Name = "SettingsView";

    public static void Open() => SV_Root.Instance.LoadScreen(Name);

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<SettingsView>(view =>
        node.Add<SettingSceneMerge>(panel => panel.Lay(Page.Build(node, "Settings.Title", view.OnClose))));
}
