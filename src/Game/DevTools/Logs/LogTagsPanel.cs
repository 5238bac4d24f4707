namespace Game.DevTools;

/// <summary>Which features print to the log. A switch counts at once; saved, it also counts at the next start.</summary>
public sealed class LogTagsPanel : ToolPanel
{
    private readonly List<string> tags = LogV2Type.GetAllValueFields();

    public override string Title => "Log tags";

    public override void Draw(Gui gui)
    {
        gui.Columns(2);
        foreach (var tag in tags)
        {
            var isOn = LogV2.IsEnabled(tag);
            if (gui.Toggle(tag, ref isOn)) LogV2.Enable(tag, isOn);
        }
        gui.Foot();
        if (!gui.Button("Save")) return;
        LogV2.SaveTagHashToPreferences();
        GMPanel.Instance.Back();
    }
}
