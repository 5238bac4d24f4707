using Game.Kit;
using Game.LiveOps;
using Stage.Device;

namespace Game.DevTools;

/// <summary>Runs an action document, and shows what was asked of the action system in this run.</summary>
public sealed class GM_ActionLogs : ToolPanel
{
    private string input = "";

    public override string Title => "Actions";

    public override void Draw(Gui gui)
    {
        gui.Field("""{"type":"NAVIGATE","param":{"path":"DISCOVERY"}}""", ref input, 3);
        gui.Columns(2);
        if (gui.Button("Run") && input.Length > 0)
        {
            GMPanel.Instance.ShowGM(false);
            ActionSystem.ExecuteAction(input, onFail: static () => Toast.Show(Words.Plain("It failed; the log may say why.")));
        }
        if (gui.Button("Copy log")) Clipboard.Text = ActionSystemLogs.CurrentLogs;
        gui.Columns(1);
        gui.Text(ActionSystemLogs.CurrentLogs);
    }
}
