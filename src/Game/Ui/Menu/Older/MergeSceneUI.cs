/*
 * Moves its panels through the AnimSwichTabControll that Prepare puts on each. Place shows a tab
 * at once, Slide sends the old tab out while the new one comes in, and Drop sinks or lifts a panel
 * when side screens open and close. Open enters the menu by its name, after closing the popups.
 */
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Ui.Songs;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>The oldest tabbed menu. Its panels move piece by piece.</summary>
public sealed class MergeSceneUI : OlderMenu
{
    /// <summary>It has no id among the screens, only a name.</summary>
    public const string Name = nameof(MergeSceneUI);

    public static void Open()
    {
        SV_Root.Instance.CloseAllPopup();
        MessageBus.Annouce(MessageBusType.OnChangeScene, Scenes.MergeSceneUI_1);
        SSSceneManager.Instance?.Screen(Name, MergeSceneType.SONGLIST);
    }

    protected override void Place(MergeSceneType tab)
    {
        foreach (var kind in (MergeSceneType[])[MergeSceneType.SONGLIST, MergeSceneType.SOCIAL, MergeSceneType.ONLINE, MergeSceneType.SEARCH])
            if (GetTabByType(kind) is { } panel) panel.Node.IsOn = kind == tab;
    }

    protected override void Slide(MergeSceneType from, MergeSceneType to)
    {
        var (old, next) = (Mover(from), Mover(to));
        next.Node.IsOn = true;
        // The order of the enum's values gives the direction: towards a higher value the old tab
        // leaves to the left (-1) and the new one enters from the right (1). The old one is turned
        // off only when its last piece has arrived.
        old.SwichAnim(to > from ? -1 : 1, isArriving: false, () => old.Node.IsOn = false);
        next.SwichAnim(to > from ? 1 : -1, isArriving: true);
    }

    protected override void Prepare(ObjecSceneType panel)
    {
        var mover = panel.Node.Add<AnimSwichTabControll>(it => it.tabtype = panel.type);
        // A side screen starts below, with its resting places recorded, because SwichAnimUP lifts
        // the pieces back to those places.
        if (panel.Node.Parent!.Name == "Sides") mover.HideBelow();
    }

    protected override void Drop(ObjecSceneType panel, bool isDown)
    {
        var mover = panel.Get<AnimSwichTabControll>()!;
        if (isDown) mover.SwichAnimDown();
        else mover.SwichAnimUP();
    }

    protected override void FillSongs(Page page) => SongListViewFillter.Build(page);

    /// <summary>Back from the other lists to all songs, before it leads out.</summary>
    public override void OnKeyBack()
    {
        // The tests run from left to right, so the filter is reset only on the song list with no
        // side screen or popup open. If the reset reports true, the key press is used up.
        if (OpenPanel != MergeSceneType.SONGLIST || IsSideOpen || SceneManager.Instance.HasPopup() || Node.GetBelow<SongListViewFillter>()?.SetDefaultTab() != true) base.OnKeyBack();
    }

    [SceneTemplate(Name)]
    private static void Build(Node scene) => Build<MergeSceneUI>(scene);

    private AnimSwichTabControll Mover(MergeSceneType tab) => GetTabByType(tab)!.Get<AnimSwichTabControll>()!;
}
