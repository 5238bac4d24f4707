using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>The first line of every panel's template: makes its page between the menu's bars. How a panel is added: <see cref="ContentSceneController"/>.</summary>
public static class MenuPanel
{
    public static Page Build(Node panel, MergeSceneType kind, Words title = default)
    {
        var page = Page.BuildPanel(panel, title, Header.Height, MainMenuFoot.Height);
        Mark(panel, kind);
        return page;
    }

    /// <summary>For a panel that fills the whole screen with something else than a page.</summary>
    public static void Mark(Node panel, MergeSceneType kind)
    {
        panel.Box().Fill();
        var slide = panel.Add<AnimHorizontal>(it => it.tabType = kind);
        panel.Add<ObjectScenePrefab>(it => (it.mySceneType, it.myAnimHorizontal) = (kind, slide));
    }
}
