using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>The player decides whether the line where tiles are hit stands where the game puts it, or at a height of their own.</summary>
public sealed partial class PerfectAreaSettingPopup : SVView
{
    private Row adaptable = null!, @fixed = null!, setPerfectAreaPositionBtn = null!;

    private static bool IsFixed => Preferences.GetInt(ProfileKeys.FixedPerfectLine) == 1;

    internal static void Start()
    {
        SettingSceneMerge.PlayRowsLaid -= AddTo;
        SettingSceneMerge.PlayRowsLaid += AddTo;
    }

    public override void OnSet(object? data)
    {
        perfectAreaArrangerRect.Node.IsOn = false;
        Refresh();
    }

    /// <summary>One of the two is always on, so a tap on either chooses the other state.</summary>
    public void OnToggle(bool toFixed)
    {
        Preferences.SetInt(ProfileKeys.FixedPerfectLine, toFixed ? 1 : 0);
        PerfectAreaEventTracking.LogPerfectZoneMode(toFixed ? PerfectAreaEventTracking.Mode.fix : PerfectAreaEventTracking.Mode.adaptive);
        Refresh();
    }

    public override void OnKeyBack()
    {
        if (perfectAreaArrangerRect.Node.IsOn) ButtonDone_OnClick();
        else OnClose();
    }

    /// <summary>A song that waits below goes on with the line in its new place.</summary>
    public override void OnClose()
    {
        base.OnClose();
        Preferences.FlushAside();
        if (GamePlayCore.GetInstance(false) == null || SceneTree.Find<GamePlaySceneController>() is not { } song) return;
        ChangeSyncLineBaseOnTouch.SetPerfectAreaPosition();
        song.setLaneDefault(null);
    }

    private static void AddTo(Box settings) => settings.AddPart<Row>("PerfectLine").Show("Line.Title", "minus", second: "Line.Help")
        .OnClick(static () => SV_Root.Instance.LoadScreen(nameof(PerfectAreaSettingPopup)));

    private void Refresh()
    {
        adaptable.Show("Line.Usual", second: "Line.Usual.Help", isChosen: !IsFixed).Switch(!IsFixed, _ => OnToggle(!IsFixed));
        @fixed.Show("Line.Own", second: "Line.Own.Help", isChosen: IsFixed).Switch(IsFixed, _ => OnToggle(!IsFixed));
        setPerfectAreaPositionBtn.Node.IsOn = IsFixed;
    }

    [Template(InfoPrefabs.path + nameof(PerfectAreaSettingPopup))]
    private static void Build(Node node) => node.Add<PerfectAreaSettingPopup>(view =>
    {
        var list = Page.Build(node, "Line.Title", view.OnClose).Content;
        view.adaptable = list.AddPart<Row>("Adaptable");
        view.@fixed = list.AddPart<Row>("Fixed");
        view.setPerfectAreaPositionBtn = list.AddPart<Row>("Position").Show("Line.Set", "edit").OnClick(view.ButtonSetPosition_OnClick);
        view.LayArranger(node.AddBox("Arranger").Fill());
    });
}
