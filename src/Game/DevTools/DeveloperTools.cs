using Game.Config;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Opens the ways to the developer tools. No player sees any of them, and what testers left for this start takes effect.</summary>
public static class DeveloperTools
{
    public static void Start()
    {
        SettingSceneMerge.PlayRowsLaid -= AddHiddenAccess;
        SettingSceneMerge.PlayRowsLaid += AddHiddenAccess;
        if ((ABTestManager.DeveloperFeatures || GameSettingInitial.bDevMode) && SceneTree.Find<GMOpenFlow>() == null)
            SceneTree.KeptScene.Add("DeveloperKeys").Add<GMOpenFlow>(static flow => flow.useGesture = true);
        GMApprovalProcess.Start();
        GMLocalization.Start();
        LogFile.Start();
        WebConsole.Start();
        if (Preferences.GetInt(ConsoleWindow.ShowOnStartKey) == 1) ConsoleWindow.Instance.ShowReporter();
    }

    /// <summary>The heading of the settings takes the taps, and the corner beside it those for approvals.</summary>
    private static void AddHiddenAccess(Box rows)
    {
        if (rows.Node.GetAbove<Page>() is not { HasHeader: true } page) return;
        AddPlace<GMOpenFlow>(page.Header.Box.AddBox("Heading").Fill(200, 0, 200, 0));
        AddPlace<GMApprovalProcessFlow>(page.Header.Box.AddBox("Corner").FillRight(160));
    }

    private static void AddPlace<T>(Box place) where T : HiddenAccess, new()
    {
        var flow = place.Node.Add<T>();
        place.With<Image>(static area => area.Colour = Tint.Clear);
        place.With<Button>(static button => (button.GivesWay, button.Sound) = (false, "")).OnClick(() => flow.OnButtonClick(0));
    }
}
