/*
 * Moves whole panels through one shared AnimControllerUGUI. Prepare gives each panel an
 * AnimHorizontal with its resting places and hands the tabs to the controller, which Place and
 * Slide then drive. Drop goes past the controller and moves a single panel up or down.
 */
using Game.Config;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>The tabbed menu before the present one. Its panels move as a whole.</summary>
public sealed class MergeSceneUGUI : OlderMenu
{
    private AnimControllerUGUI? animControllerUGUI;

    /// <summary>Battles open over whatever tab there is.</summary>
    public void OpenOnlineMenuForce() => OpenSide(MergeSceneType.ONLINE);

    protected override void Place(MergeSceneType tab) => animControllerUGUI!.SetDefault(tab);

    protected override void Slide(MergeSceneType from, MergeSceneType to) => animControllerUGUI!.OnChangeScene(to);

    protected override void Prepare(ObjecSceneType panel)
    {
        // Created with the first panel, so Place and Slide need a Prepare before them.
        animControllerUGUI ??= Node.Add<AnimControllerUGUI>();
        var mover = panel.Node.Add<AnimHorizontal>(it =>
        {
            (it.tabType, it.baseUpdown) = (panel.type, [panel.Node]);
            (it.centerPos, it.leftPos, it.rightPos, it.topPos, it.bottomPos) = (Center, Left, Right, Top, Bottom);
            it.SetTarget(panel.Node);
        });
        // This test comes first because ONLINE can be a tab or a side screen. Rise pushes a side
        // only after preparing it, so for the first one the parent's name has to decide.
        if (IsSideOpen || panel.Node.Parent!.Name == "Sides") mover.SetDefaltPos(down: true);
        else if (panel.type == MergeSceneType.SONGLIST) animControllerUGUI.SetAnimSong2(mover);
        else if (panel.type == MergeSceneType.SOCIAL) animControllerUGUI.SetAnimSocial(mover);
        else if (panel.type == MergeSceneType.ONLINE) animControllerUGUI.SetAnimOnline(mover);
        else animControllerUGUI.SetAnimSearch(mover);
    }

    protected override void Drop(ObjecSceneType panel, bool isDown) => panel.Get<AnimHorizontal>()!.SwitchDown(isDown);

    [SceneTemplate(nameof(Scenes.MergeSceneUI_1))]
    private static void Build(Node scene) => Build<MergeSceneUGUI>(scene);
}
