using Game.App;
using Game.Config;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>The way into kid mode and out of it in the settings.</summary>
internal sealed class KidModeRow : Component
{
    internal static void AddTo(Box settings)
    {
        if (ABTestManager.Instance.IsABTestKidMode) settings.AddPart<Row>("KidMode").OnClick(Switch).Node.Add<KidModeRow>();
    }

    protected override void Enabled()
    {
        var isOn = ABTestManager.Instance.IsInKidMode;
        Node.Get<Row>()!.Show(isOn ? "Kid.Leave" : "Kid.Enter", isOn ? "unlock" : "heart-full", second: isOn ? default(Words) : "Kid.Enter.Help");
    }

    /// <summary>The other mode begins at the map.</summary>
    private static void Switch()
    {
        SV_Root.Instance.Close(SettingsView.Name);
        KidModeController.OnToggleValueChanged();
    }
}
